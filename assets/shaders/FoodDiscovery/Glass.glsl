// Thin glass: clear where it faces the eye, white at its edges, and with a glint that stays when it turns. What glows
// of the mesh is solid.
#property color _Color = 1 1 1 1
#include "Scene.glsl"

BETWEEN vec3 World;
BETWEEN vec3 Facing;
BETWEEN HALF vec4 Tint;
BETWEEN HALF float Solid;

#ifdef VERTEX

void main()
{
    World = WorldPosition();
    gl_Position = ToScreen(World);
    Facing = WorldNormal(Normal.xyz);
    Tint = VertexColor * _Color;
    Solid = Surface.y;
}

#else

void main()
{
    vec3 normal = normalize(Facing);
    HALF float edge = 1.0 - abs(dot(normal, normalize(Eye.xyz - World)));
    HALF float glint = smoothstep(0.975, 0.985, dot(normal, vec3(-0.5, -0.2, 0.843)));
    HALF float alpha = max(mix(Tint.a, 0.9, max(edge * edge * edge, glint)), Solid);
    Result = vec4(Tint.rgb * alpha, alpha);
}

#endif
