// In place of a look that is missing or broken: plain grey.
#include "Scene.glsl"

#ifdef VERTEX
void main() { gl_Position = ToScreen(WorldPosition()); }
#else
void main() { Result = vec4(0.59, 0.61, 0.66, 1.0); }
#endif
