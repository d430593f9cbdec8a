// Letters: coverage x vertex colour x colour. They are drawn large and shown small, so each pixel looks at four places.
#include "Flat.glsl"

#ifndef VERTEX

void main()
{
    Result = Tint;
#ifdef HAS_MainTex
    vec2 x = dFdx(Uv), y = dFdy(Uv);
    vec2 one = 0.125 * x + 0.375 * y, other = 0.375 * x - 0.125 * y;
    Result *= 0.25 * (texture(_MainTex, Uv + one) + texture(_MainTex, Uv - one) + texture(_MainTex, Uv + other) +
                      texture(_MainTex, Uv - other));
#endif
}

#endif
