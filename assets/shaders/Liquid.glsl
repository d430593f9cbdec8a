// A drink in an upright glass. The mesh is the glass's hollow, open at the top, and is drawn from both sides. It is cut
// at a height of its own space: _TopPoint.y and _GravityDirection.w added up. _Color is its body, _Color2 its surface,
// which is shown lighter; with _SurfaceLevel.w at 1 it has a ring of foam.
#property color _Color = 1 1 1 1
#property color _Color2 = 1 1 1 1
#property vector _TopPoint = 0 0 0 0
#property vector _GravityDirection = 0 -1 0 0
#property vector _SurfaceLevel = 0 0 0 0
#include "Scene.glsl"
#include "Light.glsl"

BETWEEN vec3 World;
BETWEEN vec3 Facing;
BETWEEN_FLAT vec3 Body; // linear
BETWEEN_FLAT vec3 Middle; // of the surface, in the world
BETWEEN_FLAT float Size; // of the mesh's unit, in the world

#ifdef VERTEX

void main()
{
    World = WorldPosition();
    gl_Position = ToScreen(World);
    Facing = WorldNormal(Normal.xyz);
    Body = ToLinear(_Color.rgb);
    Middle = ToWorld(vec3(0.0, _TopPoint.y + _GravityDirection.w, 0.0));
    Size = distance(ToWorld(vec3(1.0, 0.0, 0.0)), ToWorld(vec3(0.0)));
}

#else

void main()
{
    if (World.y > Middle.y)
        discard;
    vec3 base = Body, normal = normalize(Facing), point = World;
    // Who sees the inside of the far wall looks through the surface: that is drawn in its place.
    if (!gl_FrontFacing) {
        point = mix(Eye.xyz, World, (Eye.y - Middle.y) / (Eye.y - World.y));
        normal = vec3(0.0, 1.0, 0.0);
        float foam = _SurfaceLevel.w * smoothstep(0.08, 0.11, distance(point, Middle) / Size);
        base = ToLinear(mix(_Color2.rgb, vec3(1.0), 0.18 + 0.65 * foam));
    }
    vec4 screen = ViewProjection * vec4(point, 1.0);
    gl_FragDepth = screen.z / screen.w * 0.5 + 0.5;
    Result = vec4(ToSrgb(Lit(base, normal, point, 0.3) + 0.12 * base), 1.0);
}

#endif
