#pragma once

#include "engine/graphics/Painter.h"
#include "engine/objects/Component.h"
#include "engine/objects/Fields.h"

namespace Engine
{

// The light of a scene: the sun shines along the object's +z, and the sky has a light of its own. The active scene's
// sun counts, else that of any loaded scene.
class Sun final : public Component
{
public:
    // What shines now; a mild day where there is no sun.
    static Daylight Present();

    // How far from the camera things throw shadows, whatever the scene; 0: nowhere.
    static float ShadowDistance();
    static void SetShadowDistance(float distance);

    static void Describe(Fields<Sun>& fields);

private:
    void OnEnabled() override;
    void OnDisabled() override;

    // Linear, not sRGB.
    Vector3 _strength = Daylight().Sun;
    Vector3 _fromAbove = Daylight().FromAbove;
    Vector3 _fromBelow = Daylight().FromBelow;
};

} // namespace Engine
