// Ice cream: smooth on top, and rough below _BottomPoint, where the "low" pictures show. Heights and pictures are
// reckoned from the mesh's own places, the pictures lying in its x and z. It needs all four.
#property color _Color = 1 1 1 1
#property color _EmissionColor = 0 0 0 1
#property float _BottomPoint = 0
#property texture _MainTex
#property texture _BumpMap
#property texture _LowTex
#property texture _LowBumpMap
#include "Scene.glsl"
#include "Light.glsl"

BETWEEN vec3 World;
BETWEEN vec3 Facing;
BETWEEN vec3 Own;
BETWEEN vec3 AlongX;
BETWEEN vec3 AlongZ;
BETWEEN vec2 Finish; // roughness, emission
BETWEEN_FLAT vec3 Glow; // linear
BETWEEN vec2 Uv;

#ifdef VERTEX

void main()
{
    World = WorldPosition();
    gl_Position = ToScreen(World);
    Facing = WorldNormal(Normal.xyz);
    Own = Position;
    AlongX = WorldDirection(vec3(1.0, 0.0, 0.0));
    AlongZ = WorldDirection(vec3(0.0, 0.0, 1.0));
    Finish = Surface.xy;
    Glow = ToLinear(_EmissionColor.rgb);
    Uv = Position.xz * _MainTexTiling.xy + _MainTexTiling.zw;
}

#else

// From smooth to rough, in the mesh's own units.
const float Transition = 0.012;

vec3 Seen(sampler2D picture, vec4 tiling) { return texture(picture, Own.xz * tiling.xy + tiling.zw).rgb; }

void main()
{
    float low = 1.0 - smoothstep(_BottomPoint - Transition, _BottomPoint, Own.y);
    vec3 base = ToLinear(mix(texture(_MainTex, Uv).rgb, Seen(_LowTex, _LowTexTiling), low));
    vec2 bump = mix(Seen(_BumpMap, _BumpMapTiling), Seen(_LowBumpMap, _LowBumpMapTiling), low).xy * 2.0 - 1.0;
    vec3 normal = normalize(normalize(Facing) + bump.x * AlongX + bump.y * AlongZ);
    vec3 light = Lit(base, normal, World, Finish.x) + Finish.y * base + Glow;
    Result = vec4(ToSrgb(light), 1.0);
}

#endif
