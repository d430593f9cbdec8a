#pragma once

#include "engine/graphics/Background.h"
#include "engine/objects/Component.h"
#include "engine/objects/Layers.h"
#include "engine/objects/Ray.h"
#include "engine/objects/Vectors.h"

#include <span>

namespace Engine
{

// Shows the world from where its object stands, looking along +z. Points on the screen are pixels from the
// bottom-left; their z is the distance in front of the camera.
// What a camera shows is composed for a screen of 9:16: a narrower one shows more above and below, a wider one more at
// the sides.
class Camera final : public Component
{
public:
    // Those that are switched on, the topmost first.
    static std::span<Camera* const> All();
    // The one marked as main in the active scene, else in any loaded one. Perhaps none.
    static Ref<Camera> Main();

    // Cameras of a greater depth draw over the others.
    float Depth() const { return _depth; }
    void SetDepth(float depth);
    // What it shows.
    LayerMask Layers() const { return _layers; }
    void SetLayers(LayerMask layers) { _layers = layers; }
    void SetMain(bool isMain) { _isMain = isMain; }

    bool IsOrthographic() const { return _isOrthographic; }
    void SetOrthographic(bool isOrthographic) { _isOrthographic = isOrthographic; }
    // Half the height that it shows when it is orthographic.
    float Size() const { return _size; }
    void SetSize(float size) { _size = size; }
    // Degrees from the lower edge to the upper one when it is not.
    float FieldOfView() const { return _fieldOfView; }
    void SetFieldOfView(float degrees) { _fieldOfView = degrees; }
    float Near() const { return _near; }
    float Far() const { return _far; }

    // What lies behind everything, if it is the lowest camera of the active scene.
    const Engine::Background& Background() const { return _background; }
    void SetBackground(const Engine::Background& background) { _background = background; }
    const Color& BackgroundColor() const { return _background.Top; }
    void SetBackgroundColor(const Color& color) { _background = {color, color}; }
    // It shows things in a mild daylight that turns with it and throws no shadows, whatever sun shines.
    bool HasOwnLight() const { return _hasOwnLight; }

    // Measures for a picture of this size from now on; (0, 0) goes back to the screen.
    void SetResolution(Vector2 pixels) { _resolution = pixels; }
    Vector2 Resolution() const;
    // Width by height.
    float Aspect() const;
    // The rectangle that an orthographic camera shows, around the camera, in units of the world.
    Rectangle Extents() const;
    float UnitsPerPixel() const;

    // At distance 0 an orthographic camera gives the point in its own plane, any other its own place.
    Vector3 ToWorld(const Vector3& screenPoint) const;
    Vector3 ToScreen(const Vector3& worldPoint) const;
    // The same with (0, 0) for the lower left corner and (1, 1) for the upper right one. What lies behind a
    // perspective camera comes out mirrored.
    Vector3 ToViewport(const Vector3& worldPoint) const;
    // Begins at the near plane.
    Ray RayThrough(Vector2 screenPoint) const;
    Ray ViewportRay(Vector2 viewportPoint) const;

    // For drawing: from the world to the camera's space, and from there to -1 to 1.
    Matrix WorldToCamera() const;
    Matrix Projection() const;

    static void Describe(Fields<Camera>& fields);

private:
    void OnEnabled() override;
    void OnDisabled() override;

    // Half of what is shown: of an orthographic camera anywhere, of any other at distance 1.
    glm::dvec2 HalfView() const;

    float _depth = 0;
    LayerMask _layers = LayerMask::Everything();
    bool _isMain = false;
    bool _isOrthographic = false;
    bool _hasOwnLight = false;
    float _size = 19.2f;
    float _fieldOfView = 60;
    float _near = 0.3f;
    float _far = 1000;
    Engine::Background _background;
    Vector2 _resolution{0, 0};
};

} // namespace Engine
