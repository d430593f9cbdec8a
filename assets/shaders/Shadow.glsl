// Depth as the sun sees it; with _HasFloor at 0, without the floors of a mesh.
#property float _HasFloor = 1
#include "Scene.glsl"

#ifdef VERTEX

void main()
{
    gl_Position = ToScreen(WorldPosition());
    gl_Position.z = max(gl_Position.z, -1.0); // things between the map and the sun still count
    if (Surface.w > _HasFloor)
        gl_Position = vec4(0.0, 0.0, 2.0, 1.0); // nowhere
}

#else

void main() {}

#endif
