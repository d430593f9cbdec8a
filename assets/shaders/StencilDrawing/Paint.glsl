// Rolled paint in the light: _BottomColor where the red of _Splat says so, and elsewhere the mesh's own colours times
// _TopColor. With a mask, _BottomTex, only what is white in it is seen. A layer has one, a card has none.
#property color _TopColor = 1 1 1 1
#property color _BottomColor = 1 1 1 1
#property texture _BottomTex
#property texture _Splat
#include "Scene.glsl"
#include "Light.glsl"

BETWEEN vec3 World;
BETWEEN vec3 Facing;
BETWEEN vec4 Bare;
BETWEEN vec2 Uv;

#ifdef VERTEX

void main()
{
    World = WorldPosition();
    gl_Position = ToScreen(World);
    Facing = WorldNormal(Normal.xyz);
    Bare = VertexColor * _TopColor;
    Uv = Uv0;
}

#else

float Chance(vec2 cell) { return fract(sin(dot(cell, vec2(12.99, 78.23))) * 437.585); }

// The marks of the sleeve's fluff, 0 to 1.
float Fluff(vec2 place)
{
    vec2 cell = floor(place), share = smoothstep(0.0, 1.0, fract(place));
    return mix(mix(Chance(cell), Chance(cell + vec2(1, 0)), share.x),
               mix(Chance(cell + vec2(0, 1)), Chance(cell + 1.0), share.x), share.y);
}

void main()
{
    float fluff = Fluff(Uv * 90.0), paint = 0.0;
#ifdef HAS_Splat
    paint = smoothstep(0.0, 0.15, texture(_Splat, Uv).r - 0.1 - 0.7 * fluff);
#endif
    vec4 wet = vec4(_BottomColor.rgb * (0.985 + 0.03 * fluff), 1.0);
    vec4 base = mix(vec4(Bare.rgb * Bare.a, Bare.a), wet, paint);
    vec3 light = Lit(ToLinear(base.rgb / max(base.a, 0.004)), normalize(Facing), World, mix(0.55, 0.3, paint));
    Result = vec4(ToSrgb(light), 1.0) * base.a;
#ifdef HAS_BottomTex
    // A finer copy than the slant asks for keeps the edge sharp.
    Result *= texture(_BottomTex, Uv, -0.7).r;
#endif
}

#endif
