// Adds one stamp of the roller to a splat map, with its middle at _BrushPos. The stamp is as many texels large as
// _Brush, times _BrushSize and _ScaleFactor: exactly the rectangle that the layer's grid counts.
#property texture _MainTex
#property texture _Brush
#property float _BrushSize = 1
#property vector _ScaleFactor = 1 1 1 0
#property vector _BrushPos = 0 0 0 0
#include "Scene.glsl"

BETWEEN vec2 Uv;

#ifdef VERTEX

void main()
{
    gl_Position = ToScreen(WorldPosition());
    Uv = Uv0;
}

#else

void main()
{
    vec2 size = _ScaleFactor.xy * _BrushSize * vec2(textureSize(_Brush, 0)) / vec2(textureSize(_MainTex, 0));
    vec2 inStamp = (Uv - _BrushPos.xy) / size + 0.5;
    Result = texture(_MainTex, Uv);
    if (inStamp == clamp(inStamp, 0.0, 1.0))
        Result = max(Result, textureLod(_Brush, inStamp, 0.0).a);
}

#endif
