// Light in the air or on the floor: none where v is 0, the whole colour where it is 1.
#include "Flat.glsl"

#ifndef VERTEX

void main() { Result = Tint * Uv.y * Uv.y; }

#endif
