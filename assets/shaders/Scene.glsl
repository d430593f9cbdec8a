// What every look shares. A look is a file that
// - names the values that it can be given: "#property color _Tint = 1 1 1 1"; also float, vector and texture,
// - includes this file, or Flat.glsl, which already has all but the pixels,
// - defines main() twice, for its vertices under #ifdef VERTEX and for its pixels. Where a texture is set, HAS_MainTex
//   is defined, or HAS and whatever its name is.
// Colours bear HALF precision, which phones reckon with twice as fast; places and directions don't.
// A file in Materials/ names a look and its values. Colours are sRGB; what a look puts out is multiplied by its alpha.

layout(std140) uniform Frame
{
    mat4 ViewProjection;
    mat4 ToShadow;       // from the world to pixels of the shadow map
    vec4 Eye;            // where the camera is; w = 1 when it sees in perspective
    vec4 Forward;
    vec4 ToSun;
    vec4 Sun;
    vec4 FromAbove;
    vec4 FromBelow;
    vec4 Shadow;         // a map pixel's width in the world, where shadows begin to fade, 1 / the way until they end
};

#ifdef VERTEX

#define BETWEEN out
#define BETWEEN_FLAT flat out

layout(location = 0) in vec3 Position;
layout(location = 1) in vec4 VertexColor;
layout(location = 2) in vec4 Normal;
layout(location = 3) in vec4 Surface; // roughness, emission, joint, floor
layout(location = 4) in vec2 Uv0;
layout(location = 5) in vec2 Uv1;
layout(location = 6) in vec2 Uv2;
layout(location = 7) in vec2 Uv3;
layout(location = 8) in vec4 Tangent;

// For each drawn thing its colour, the tiling of its main texture, and three rows of a matrix for each joint.
layout(std140) uniform Instances { vec4 Data[1024]; };
uniform int Stride;

#define _Color Data[gl_InstanceID * Stride]
#define _MainTexTiling Data[gl_InstanceID * Stride + 1]

int JointRows() { return gl_InstanceID * Stride + 2 + 3 * int(Surface.z * 255.0 + 0.5); }

vec3 ToWorld(vec3 point)
{
    int row = JointRows();
    vec4 local = vec4(point, 1.0);
    return vec3(dot(Data[row], local), dot(Data[row + 1], local), dot(Data[row + 2], local));
}

vec3 WorldPosition() { return ToWorld(Position); }

// Right under every scale, mirrored and flat ones too.
vec3 WorldNormal(vec3 normal)
{
    int row = JointRows();
    vec3 x = Data[row].xyz, y = Data[row + 1].xyz, z = Data[row + 2].xyz;
    vec3 turned = vec3(dot(cross(y, z), normal), dot(cross(z, x), normal), dot(cross(x, y), normal));
    turned *= dot(x, cross(y, z)) < 0.0 ? -1.0 : 1.0;
    return turned * inversesqrt(max(dot(turned, turned), 1e-30));
}

vec3 WorldDirection(vec3 direction)
{
    int row = JointRows();
    vec3 turned = vec3(dot(Data[row].xyz, direction), dot(Data[row + 1].xyz, direction), dot(Data[row + 2].xyz, direction));
    return turned * inversesqrt(max(dot(turned, turned), 1e-30));
}

vec4 ToScreen(vec3 world) { return ViewProjection * vec4(world, 1.0); }

vec2 MainUv() { return Uv0 * _MainTexTiling.xy + _MainTexTiling.zw; }

#else

#define BETWEEN in
#define BETWEEN_FLAT flat in

layout(location = 0) out vec4 Result;

#endif

// Both are off by a third of one of 255 levels at most, and need no powers.
HALF vec3 ToLinear(HALF vec3 color)
{
    HALF vec3 curve = ((0.32939 * color + 0.65788) * color + 0.013625) * color + 0.0015906;
    return mix(curve, color / 12.92, lessThanEqual(color, vec3(0.04045)));
}

HALF vec3 ToSrgb(HALF vec3 color)
{
    color = clamp(color, 0.0, 1.0);
    HALF vec3 root = sqrt(color);
    HALF vec3 curve = 0.832616 * root + 0.299063 * sqrt(root) - 0.05492 * color - 0.07711;
    return mix(curve, color * 12.92, lessThanEqual(color, vec3(0.0031308)));
}
