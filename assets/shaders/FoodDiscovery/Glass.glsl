// Thin glass: clear where it faces the eye, and white at its edges. What glows of the mesh is solid.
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
    HALF float edge = 1.0 - abs(dot(normalize(Facing), normalize(Eye.xyz - World)));
    HALF float alpha = max(mix(Tint.a, 0.9, edge * edge * edge), Solid);
    Result = vec4(Tint.rgb * alpha, alpha);
}

#endif
