#pragma once

#include "core/kit/DrawData.h"
#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Task.h"

namespace Engine
{

class Camera;

} // namespace Engine

namespace Tarmora
{

namespace FoodDiscovery
{

class DoneButton;
class PremiumItem;

} // namespace FoodDiscovery

namespace WeightSuitcases
{

class TutorialHand;

} // namespace WeightSuitcases

class Character;
class DrawLine;
class SimpleInputManager;
class SmilesProgressBar;
class TapArea;

// What mini-games share, in one small game: draw a way over the pier, and the passenger takes it. Each way fills a part
// of the bar, the badge opens the rest of it, and the button starts anew. `./play --scene SampleKit` opens it.
class SampleKit final : public Engine::Component
{
public:
    static void Describe(Engine::Fields<SampleKit>& fields);

private:
    void OnStarted() override;
    void Begin();

    void OnDown(const Engine::Vector3& screenPoint);
    void OnDrag(const Engine::Vector3& screenPoint);
    Engine::Task<> OnUp();
    Engine::Task<> OnBadgeTapped();
    void OnProgress();
    void OnDone();
    Engine::Vector3 OnPier(const Engine::Vector3& screenPoint) const;

    Engine::Ref<Engine::Camera> _camera;
    Engine::Ref<SimpleInputManager> _pier;
    Engine::Ref<SmilesProgressBar> _bar;
    Engine::Ref<FoodDiscovery::PremiumItem> _badge;
    Engine::Ref<TapArea> _badgeArea;
    Engine::Ref<FoodDiscovery::DoneButton> _doneButton;
    Engine::Ref<WeightSuitcases::TutorialHand> _hand;
    DrawData _drawData;

    Engine::Ref<Character> _passenger;
    Engine::Ref<DrawLine> _line;
    int _ways = 0;
};

} // namespace Tarmora
