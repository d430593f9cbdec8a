// The glass of the x-ray window: faint scan lines, a glow that grows towards the frame, and corners round the part that
// finds things.
#include "Flat.glsl"

#ifndef VERTEX

void main()
{
    vec2 place = abs(Uv * 2.0 - 1.0);
    float lines = 0.5 + 0.5 * sin(Uv.y * 150.0);
    vec2 edge = pow(place, vec2(6.0));
    vec2 off = abs(place - vec2(0.78));
    float corner = step(max(place.x, place.y), 0.795) * step(min(off.x, off.y), 0.015) * step(0.58, min(place.x, place.y));
    Result = Tint * (0.07 * lines + 0.3 * (edge.x + edge.y) + 0.6 * corner);
}

#endif
