// A sprite of which only the lower part is shown: _Fill is its share of the height.
#joinable
#property texture _MainTex
#property color _Color = 1 1 1 1
#property float _Fill = 1
#include "Scene.glsl"

BETWEEN vec4 Tint;
BETWEEN vec2 Uv;

#ifdef VERTEX

void main()
{
    gl_Position = ToScreen(WorldPosition());
    Tint = VertexColor * _Color;
    Tint.rgb *= Tint.a;
    Uv = MainUv();
}

#else

void main()
{
    if (Uv.y > _Fill)
        discard;
    Result = Tint;
#ifdef HAS_MainTex
    Result *= texture(_MainTex, Uv);
#endif
}

#endif
