// Meat in the colours of its vertices, which browns as _Blend goes from 0 to 1.
#property color _Color = 1 1 1 1
#property color _EmissionColor = 0 0 0 1
#property float _Blend = 0
#include "Scene.glsl"
#include "Light.glsl"

BETWEEN vec3 World;
BETWEEN vec3 Facing;
BETWEEN vec3 Base; // linear
BETWEEN vec2 Finish; // roughness, emission
BETWEEN_FLAT vec3 Glow; // linear

#ifdef VERTEX

const vec3 Browned = vec3(0.7, 0.58, 0.5);

void main()
{
    World = WorldPosition();
    gl_Position = ToScreen(World);
    Facing = WorldNormal(Normal.xyz);
    Base = ToLinear(VertexColor.rgb * _Color.rgb * mix(vec3(1.0), Browned, _Blend));
    Finish = Surface.xy;
    Glow = ToLinear(_EmissionColor.rgb);
}

#else

void main()
{
    vec3 light = Lit(Base, normalize(Facing), World, Finish.x) + Finish.y * Base + Glow;
    Result = vec4(ToSrgb(light), 1.0);
}

#endif
