// A sprite without its colours: its dark parts are _Shade, its light ones white.
#property color _Shade = 0.5 0.62 0.72 1
#include "Flat.glsl"

#ifndef VERTEX

void main()
{
    Result = Tint;
#ifdef HAS_MainTex
    vec4 picture = texture(_MainTex, Uv);
    float light = dot(picture.rgb, vec3(0.3, 0.5, 0.2)) / max(picture.a, 0.001);
    Result *= vec4(mix(_Shade.rgb, vec3(1.0), light), 1.0) * picture.a;
#endif
}

#endif
