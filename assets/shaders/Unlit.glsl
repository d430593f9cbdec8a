// Pictures, lines, particles: texture x vertex colour x colour.
#include "Flat.glsl"

#ifndef VERTEX

void main()
{
    Result = Tint;
#ifdef HAS_MainTex
    Result *= texture(_MainTex, Uv);
#endif
}

#endif
