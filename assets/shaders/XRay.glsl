// Bones and things under x-rays: one colour, dim where they face the eye and bright at the rim.
#property color _Color = 1 1 1 1
#include "Scene.glsl"

BETWEEN vec3 World;
BETWEEN vec3 Facing;
BETWEEN_FLAT vec3 Tint;

#ifdef VERTEX

void main()
{
    World = WorldPosition();
    gl_Position = ToScreen(World);
    Facing = WorldNormal(Normal.xyz);
    Tint = _Color.rgb;
}

#else

void main()
{
    vec3 normal = normalize(Facing);
    float rim = 1.0 - abs(dot(normal, normalize(Eye.xyz - World)));
    // A little light from above tells the parts of a thing apart.
    vec3 body = Tint * (0.72 + 0.2 * normal.y + 0.55 * rim);
    // A pure red would be too dark against the ink.
    body += 0.2 * max(Tint.r - Tint.g, 0.0);
    Result = vec4(body + 0.55 * rim * rim * max(Tint.r, Tint.g), 1.0);
}

#endif
