// The background: one triangle over the whole picture.
#property color Top = 0 0 0 1
#property color Bottom = 0 0 0 1
#include "Scene.glsl"

BETWEEN float Height;

#ifdef VERTEX

void main()
{
    vec2 corner = vec2(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0);
    Height = corner.y * 0.5 + 0.5;
    gl_Position = vec4(corner, 1.0, 1.0);
}

#else

void main() { Result = vec4(ToSrgb(mix(ToLinear(Bottom.rgb), ToLinear(Top.rgb), Height)), 1.0); }

#endif
