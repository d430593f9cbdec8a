// The colour of vertices x texture, inside a rectangle of the mesh's own space: _Clip is its least and its most x and y.
#property texture _MainTex
#property vector _Clip = 0 0 0 0

#include "Scene.glsl"

BETWEEN vec4 Tint;
BETWEEN vec2 Uv;
BETWEEN vec2 Point;

#ifdef VERTEX
void main()
{
    gl_Position = ToScreen(WorldPosition());
    Tint = vec4(VertexColor.rgb * VertexColor.a, VertexColor.a);
    Uv = Uv0;
    Point = Position.xy;
}
#else
void main()
{
    if (any(lessThan(Point, _Clip.xy)) || any(greaterThan(Point, _Clip.zw)))
        discard;
    Result = Tint;
#ifdef HAS_MainTex
    Result *= texture(_MainTex, Uv);
#endif
}
#endif
