// Adds a soft oval of colour to a paint mask: _Size is half its width, _BrushSize half its height.
#property texture _MainTex
#property color _Color = 1 0 0 1
#property vector _Coordinate = 0 0 0 0
#property float _Size = 0.05
#property float _BrushSize = 0.2
#property float _Strength = 1
#include "Scene.glsl"

BETWEEN vec2 Uv;
BETWEEN vec4 Tint;

#ifdef VERTEX

void main()
{
    gl_Position = ToScreen(WorldPosition());
    Uv = Uv0;
    Tint = _Color;
}

#else

void main()
{
    vec2 off = vec2(fract(Uv.x - _Coordinate.x + 0.5) - 0.5, Uv.y - _Coordinate.y) / vec2(_Size, _BrushSize);
    Result = min(texture(_MainTex, Uv) + Tint * _Strength * (1.0 - smoothstep(0.7, 1.0, length(off))), 1.0);
}

#endif
