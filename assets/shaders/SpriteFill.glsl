// A sprite of which only the lower part is shown: _Fill is its share of the height.
#property float _Fill = 1
#include "Flat.glsl"

#ifndef VERTEX

void main()
{
    if (Uv.y > _Fill)
        discard;
    Result = Tint;
#ifdef HAS_MainTex
    Result *= texture(_MainTex, Uv);
#endif
}

#endif
