// Depth as the sun sees it.
#include "Scene.glsl"

#ifdef VERTEX

void main()
{
    gl_Position = ToScreen(WorldPosition());
    gl_Position.z = max(gl_Position.z, -1.0); // things between the map and the sun still count
}

#else

void main() {}

#endif
