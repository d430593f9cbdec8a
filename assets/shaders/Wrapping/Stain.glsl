// Jam that spreads as _Value goes from 0 to 1: in drips down a sleeve, or as a puddle from the middle of a square.
// The colour's alpha fades it.
#property color _Color = 0.52 0.22 0.72 1
#property float _Value = 0
#property float _IsPuddle = 0
#property float _Displacement = 0
#include "Scene.glsl"
#include "Light.glsl"

BETWEEN vec3 World;
BETWEEN vec3 Facing;
BETWEEN vec4 Base;
BETWEEN vec2 Uv;

#ifdef VERTEX

void main()
{
    Facing = WorldNormal(Normal.xyz);
    World = WorldPosition() + Facing * _Displacement;
    gl_Position = ToScreen(World);
    Base = vec4(ToLinear(_Color.rgb), _Color.a);
    Uv = Uv0;
}

#else

// How far the jam reaches beyond this point; less than 0 where there is none. It is down the sleeve at half the value,
// and only then comes out on the floor.
float Depth()
{
    if (_IsPuddle > 0.5) {
        vec2 out_ = 2.0 * Uv - 1.0;
        float turn = atan(out_.y, out_.x);
        float spread = sqrt(max(2.0 * _Value - 1.0, 0.0));
        return spread * (0.8 + 0.1 * sin(5.0 * turn) + 0.07 * sin(8.0 * turn + 1.0)) - length(out_);
    }
    float turn = 6.2832 * Uv.x;
    float drips = smoothstep(-0.4, 1.0, sin(13.0 * turn)) * (0.6 + 0.4 * sin(5.0 * turn + 1.0));
    return min(2.0 * _Value, 1.0) * (0.3 + 0.1 * sin(3.0 * turn) + 0.7 * drips) - (1.0 - Uv.y) - 0.01;
}

void main()
{
    float depth = Depth();
    float alpha = Base.a * clamp(depth / max(fwidth(depth), 1e-5), 0.0, 1.0);
    // A lighter line inside its edge makes it look thick.
    float glint = smoothstep(0.012, 0.022, depth) * (1.0 - smoothstep(0.03, 0.045, depth));
    Result = vec4(ToSrgb(Lit(Base.rgb + 0.1 * glint, normalize(Facing), World, 0.25)), 1.0) * alpha;
}

#endif
