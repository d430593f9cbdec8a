// Everything that stands in the light. Vertices bring colour, roughness and emission.
#property color _Color = 1 1 1 1
#property color _EmissionColor = 0 0 0 1
#property texture _MainTex
#property texture _BumpMap
#include "Scene.glsl"
#include "Light.glsl"

BETWEEN vec3 World;
BETWEEN vec3 Facing;
BETWEEN HALF vec4 Base; // linear
BETWEEN vec2 Finish; // roughness, emission
BETWEEN_FLAT HALF vec3 Glow; // linear
BETWEEN vec2 Uv;
#ifdef HAS_BumpMap
BETWEEN vec4 Along; // the direction of u on the surface
BETWEEN vec2 BumpUv;
#endif

#ifdef VERTEX

void main()
{
    World = WorldPosition();
    gl_Position = ToScreen(World);
    Facing = WorldNormal(Normal.xyz);
    vec4 color = VertexColor * _Color;
    Base = vec4(ToLinear(clamp(color.rgb, 0.0, 1.0)), color.a);
    Finish = Surface.xy;
    Glow = ToLinear(_EmissionColor.rgb);
    Uv = MainUv();
#ifdef HAS_BumpMap
    Along = vec4(WorldDirection(Tangent.xyz), Tangent.w);
    BumpUv = Uv0 * _BumpMapTiling.xy + _BumpMapTiling.zw;
#endif
}

#else

void main()
{
    HALF vec4 base = Base;
#ifdef HAS_MainTex
    HALF vec4 texel = texture(_MainTex, Uv);
    base *= vec4(ToLinear(texel.rgb / max(texel.a, 0.004)), texel.a);
#endif
    vec3 normal = normalize(Facing);
#ifdef HAS_BumpMap
    vec3 bump = texture(_BumpMap, BumpUv).xyz * 2.0 - 1.0;
    normal = normalize(bump.x * Along.xyz + bump.y * Along.w * cross(Along.xyz, normal) + bump.z * normal);
#endif
    HALF vec3 light = Lit(base.rgb, normal, World, Finish.x) + Finish.y * base.rgb + Glow;
    Result = vec4(ToSrgb(light) * base.a, base.a);
}

#endif
