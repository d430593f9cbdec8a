// A printed sheet, or a piece of one. Only its top shows the print. Pieces are open at the cut: drawn without culling,
// their inside stands for the paper's edge there.
#property color _Color = 1 1 1 1
#property texture _MainTex
#property color _LightColor = 1 0 0 1
// The line of light under the blade: its z in the world, half its width, and the y above which it is seen.
#property vector _Light = 0 0 0 0
#include "Scene.glsl"
#include "Light.glsl"

BETWEEN vec3 World;
BETWEEN vec3 Facing;
BETWEEN vec3 Base; // linear
BETWEEN vec2 Uv;
BETWEEN float Printed;

#ifdef VERTEX

void main()
{
    // Sheets overlap by a hair, or the print would glint through the seams.
    World = ToWorld(Position - vec3(0.0, 0.0005 * step(Position.y, 0.0), 0.0));
    // The bottom comes nearer by almost the sheet's thickness, to hide the print of one that is pressed into it.
    gl_Position = ToScreen(World + normalize(Eye.xyz - World) * 0.0049 * step(Normal.y, -0.5));
    Facing = WorldNormal(Normal.xyz);
    Base = ToLinear(VertexColor.rgb * _Color.rgb);
    Uv = MainUv();
    Printed = step(0.5, Normal.y);
}

#else

void main()
{
    vec3 base = Base;
#ifdef HAS_MainTex
    base *= mix(vec3(1.0), ToLinear(texture(_MainTex, Uv).rgb), Printed);
#endif
    float blur = fwidth(World.z) * 0.5 + 1e-6;
    float line = smoothstep(-blur, blur, _Light.y - abs(World.z - _Light.x)) * step(_Light.z, World.y) * Printed;

    vec3 normal = normalize(Facing), place = World;
    if (dot(normal, Eye.xyz - World) < 0.0) {
        // Lit as if it stood just outside, or it would lie in its own sheet's shadow.
        normal = vec3(0.0, 0.0, -1.0);
        place.z -= 0.012;
    }
    vec3 light = Lit(base, normal, place, 0.8) + 0.1 * base;
    Result = vec4(mix(ToSrgb(light), _LightColor.rgb, line), 1.0);
}

#endif
