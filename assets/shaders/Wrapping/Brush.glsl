// Lays a piece of band over a paint mask, from one place in it to the next; u goes round the seam. The mask holds
// - red: how many layers lie there, a quarter for each,
// - green: the place across the topmost band, so that print and wrinkles climb with it,
// - blue: the bright edges of the bands,
// - alpha: whether there is film.
#property texture _MainTex
#property vector _From = 0 0 0 0
#property vector _Coordinate = 0 0 0 0
// Half the band's height.
#property float _BrushSize = 0.2
// How much of the edges below shows through.
#property float _SeeThrough = 0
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
    Result = texture(_MainTex, Uv);
    // The band reaches a little under the strip, whose end is straight where the item's side is not.
    const float Lead = 0.018;
    float way = fract(_Coordinate.x - _From.x), gone = fract(Uv.x - Lead - _From.x);
    // More than half a round is a step backwards.
    if (gone >= way || way > 0.5)
        return;

    const float Pixel = 1.0 / 256.0;
    float off = Uv.y - mix(_From.y, _Coordinate.y, gone / way);
    float inside = _BrushSize - abs(off);
    float cover = smoothstep(-Pixel, Pixel, inside);
    float across = clamp(0.5 + 0.5 * off / _BrushSize, 0.0, 1.0);
    float edge = 1.0 - smoothstep(0.03, 0.03 + 2.5 * Pixel / _BrushSize, inside / _BrushSize);

    Result.r += 0.25 * cover;
    Result.g = mix(Result.g, across, Result.a > 0.0 ? cover : 1.0);
    Result.b = mix(Result.b, max(edge, Result.b * _SeeThrough), Result.a > 0.0 ? cover : step(-2.0 * Pixel, inside));
    Result.a = max(Result.a, cover);
}

#endif
