// What flat looks share: the colour of vertices x colour, and a place in the texture. A look adds main() for its pixels.
#joinable
#property texture _MainTex
#property color _Color = 1 1 1 1
#include "Scene.glsl"

BETWEEN HALF vec4 Tint;
BETWEEN vec2 Uv;

#ifdef VERTEX

void main()
{
    gl_Position = ToScreen(WorldPosition());
    Tint = VertexColor * _Color;
    Tint.rgb *= Tint.a;
    Uv = MainUv();
}

#endif
