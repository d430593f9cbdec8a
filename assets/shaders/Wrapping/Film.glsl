// Glossy film: on a roll, as the strip, and as a shell round an item. A shell shows only where its mask, _Splat, has
// been painted by Brush.glsl; film without a mask is whole. The print is as high as the band.
#property color _Color = 1 1 1 1
#property texture _MainTex
#property texture _BumpMap
#property texture _Splat
#property float _Displacement = 0
#property float _Repeats = 2
#property float _Shift = 0
#property float _Bumpiness = 0.35
#property float _Gloss = 0.5
#property float _Metal = 0
// The strip hangs between two points in the world. The w of _Start is its height, and 0 for all other film; that of
// _End is the place in the print there.
#property vector _Start = 0 0 0 0
#property vector _StartUp = 0 1 0 0
#property vector _End = 0 0 0 0
#property vector _EndUp = 0 1 0 0
#include "Scene.glsl"
#include "Light.glsl"

BETWEEN vec3 World;
BETWEEN vec3 Facing;
BETWEEN vec4 Tint;
BETWEEN vec2 Uv;
BETWEEN vec2 Along; // in repeats of the print, and of the wrinkles

#ifdef VERTEX

void main()
{
    Facing = WorldNormal(Normal.xyz);
    World = WorldPosition() + Facing * _Displacement;
    Along = vec2(Uv0.x * _Repeats + _Shift);
    if (_Start.w > 0.0) {
        vec3 way = _Start.xyz - _End.xyz;
        vec3 up = mix(_EndUp.xyz, _StartUp.xyz, Uv0.x);
        vec3 taut = _End.xyz + way * Uv0.x + up * (Uv0.y - 0.5) * _Start.w;
        World = mix(taut, World, 0.3 * Uv0.x * (1.0 - Uv0.x));
        Facing = cross(up, way) + vec3(0.0, 0.0, -1e-6);
        Along = vec2(_End.w + Uv0.x * length(way) / _Start.w, Uv0.x * _BumpMapTiling.x + _BumpMapTiling.z);
    }
    gl_Position = ToScreen(World);
    Tint = _Color;
    Uv = Uv0;
}

#else

float Peak(float x, float width) { return exp(-x * x / (width * width)); }

void main()
{
    // As the mask has them: how many layers lie here, the place across the topmost band, its edges, and the cover.
    vec4 band = vec4(0.5, Uv.y, smoothstep(0.455, 0.475, abs(Uv.y - 0.5)), 1.0);
    vec2 stepX = vec2(dFdx(Along.x), dFdx(Uv.y)), stepY = vec2(dFdy(Along.x), dFdy(Uv.y));
#ifdef HAS_Splat
    band = texture(_Splat, vec2(Uv.x, clamp(Uv.y, 0.002, 0.998)));
    band.b = max(band.b, smoothstep(0.486, 0.496, abs(Uv.y - 0.5)));
    band.a = smoothstep(0.35, 0.65, band.a);
    if (band.a == 0.0)
        discard;
#endif
    float across = clamp(band.g, 0.01, 0.99);
    vec4 print = vec4(0.3);
    vec2 lean = vec2(0.0);
#ifdef HAS_MainTex
    print = textureGrad(_MainTex, vec2(Along.x, across), stepX, stepY);
#endif
#ifdef HAS_BumpMap
    lean = textureGrad(_BumpMap, vec2(Along.y, across), stepX, stepY).xy * 2.0 - 1.0;
#endif

    vec3 toEye = normalize(Eye.xyz - World);
    vec3 normal = normalize(Facing);
    normal *= dot(normal, toEye) < -0.05 ? -1.0 : 1.0;
    // Film runs level, so the direction of u follows from the normal.
    vec3 tangent = normalize(cross(normal, vec3(0.0, 1.0, 0.0)) + 1e-5);
    vec3 bumped = normalize(normal + _Bumpiness * (lean.x * tangent + lean.y * cross(tangent, normal)));

    // Two tall lamps are mirrored in it. Their place depends on the point too, so that they sweep over a flat side.
    float mirror = dot(bumped, normalize(cross(vec3(0.0, 1.0, 0.0), -toEye)));
    mirror += 0.9 * World.x * (1.0 - smoothstep(0.3, 0.7, abs(World.x))) * (1.0 - smoothstep(0.5, 0.8, abs(World.z)));
    mirror += 0.5 * (bumped.y - normal.y) + 0.25 * (across - 0.5);
    float shine = Peak(mirror + 0.42, 0.13) + 0.5 * Peak(mirror - 0.55, 0.08) + 0.25 * Peak(mirror + 0.3, 0.45);
    float grazing = pow(1.0 - abs(dot(normal, toEye)), 3.0);
    float white = _Gloss * (shine + 0.6 * grazing + 0.35 * max(lean.y, 0.0)) + mix(0.8, 0.45, print.a) * band.b;

    vec3 base = ToLinear(print.rgb / max(print.a, 0.004) * Tint.rgb);
    base *= 1.0 + _Metal * (0.45 * cos(5.0 * mirror + 2.1) - 0.1);
    vec3 color = ToSrgb(Lit(base, bumped, World, 0.25) + 0.12 * base);
    // Clear film grows milkier with every layer.
    float alpha = 1.0 - pow(1.001 - print.a, 0.7 + 1.5 * band.r);
    Result = mix(vec4(color * alpha, alpha), vec4(1.0), clamp(white, 0.0, 0.85)) * band.a * Tint.a;
}

#endif
