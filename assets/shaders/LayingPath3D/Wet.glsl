// Planks of one colour, with a wet highlight in SpecColor along their edges.
#property color _Color = 1 1 1 1
#property color SpecColor = 1 1 1 1
#include "Scene.glsl"
#include "Light.glsl"

BETWEEN vec3 World;
BETWEEN vec3 Facing;
BETWEEN_FLAT vec3 Base; // linear

#ifdef VERTEX

void main()
{
    World = WorldPosition();
    gl_Position = ToScreen(World);
    Facing = WorldNormal(Normal.xyz);
    Base = ToLinear(_Color.rgb);
}

#else

void main()
{
    vec3 normal = normalize(Facing);
    vec3 middle = normalize(ToSun.xyz + normalize(Eye.xyz - World));
    float glint = smoothstep(0.975, 0.995, dot(normal, middle));
    // The glow keeps a hanging tile bright, whichever way it faces.
    vec3 light = Lit(Base, normal, World, 0.25) + 0.14 * Base;
    Result = vec4(ToSrgb(mix(light, ToLinear(SpecColor.rgb), 0.45 * glint)), 1.0);
}

#endif
