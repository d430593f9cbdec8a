// Level water: _Shallow at the shore, _Deep from _Depths.y on along z, with a net of light in the shallows. From
// _Depths.z to .w it darkens to _Abyss, on which the teal buttons stand out. The net sways as the object drifts along
// x, and is the same again after 2 pi.
#property color _Shallow = 1 1 1 1
#property color _Deep = 1 1 1 1
#property color _Abyss = 1 1 1 1
#property vector _Depths = 0 1 2 3
#include "Scene.glsl"
#include "Light.glsl"

BETWEEN vec3 World;
BETWEEN_FLAT float Phase;

#ifdef VERTEX

void main()
{
    World = WorldPosition();
    gl_Position = ToScreen(World);
    Phase = ToWorld(vec3(0.0)).x;
}

#else

void main()
{
    vec2 place = World.xz * 0.62;
    place += 0.6 * sin(place.yx * 0.83 + Phase) + 0.25 * sin(place.yx * 1.9 - Phase + 1.0);
    float net = 1.0 - smoothstep(0.0, 0.3, abs(sin(place.x) + sin(place.y * 1.3 + place.x * 0.4)));
    float depth = 1.0 - exp(-2.2 * max(World.z + 1.5 * sin(World.x * 0.2) - _Depths.x, 0.0) / (_Depths.y - _Depths.x));
    vec3 base = mix(mix(_Shallow.rgb, _Deep.rgb, depth), _Abyss.rgb, smoothstep(_Depths.z, _Depths.w, World.z));
    base += net * mix(0.075, 0.01, depth);
    Result = vec4(ToSrgb(Lit(ToLinear(base), vec3(0.0, 1.0, 0.0), World, 0.9)), 1.0);
}

#endif
