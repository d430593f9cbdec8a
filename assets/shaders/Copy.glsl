// A texture as it is.
#property texture _MainTex
#include "Scene.glsl"

BETWEEN vec2 Uv;

#ifdef VERTEX

void main()
{
    gl_Position = ToScreen(WorldPosition());
    Uv = MainUv();
}

#else

void main() { Result = texture(_MainTex, Uv); }

#endif
