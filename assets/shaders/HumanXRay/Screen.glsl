// The glass of the x-ray window: faint scan lines, and a glow that grows towards the frame.
#include "Flat.glsl"

#ifndef VERTEX

void main()
{
    float lines = 0.5 + 0.5 * sin(Uv.y * 150.0);
    vec2 edge = pow(abs(Uv * 2.0 - 1.0), vec2(7.0));
    Result = Tint * (0.07 * lines + 0.22 * (edge.x + edge.y));
}

#endif
