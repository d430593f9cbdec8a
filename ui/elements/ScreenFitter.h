#pragma once

#include "engine/objects/Component.h"

namespace Engine
{

class Camera;

} // namespace Engine

namespace Ambrell::UI
{

// Fits something to what its UI camera shows: when it is switched on, and whenever the screen has changed its size.
class ScreenFitter : public Engine::Component
{
private:
    virtual void Fit(const Engine::Camera& camera) = 0;

    void OnEnabled() override;
    void OnUpdate() override;

    int _screenWidth = 0;
    int _screenHeight = 0;
};

} // namespace Ambrell::UI
