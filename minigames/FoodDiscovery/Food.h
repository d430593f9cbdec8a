#pragma once

#include "core/kit/PremiumItem.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/TweenSequence.h"
#include "minigames/FoodDiscovery/FoodType.h"

#include <string_view>
#include <vector>

namespace Engine
{

class MeshRenderer;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

class Dishes;

enum class FoodState : int
{
    OnCart,
    OnTable
};

// What all foods share. A food rides on the trolley, hops onto the tray when it is pressed (a premium one after a
// video), and rises before the player's eyes when it is pressed again. Each kind adds the small game that follows, and
// ends it with ReturnFood, or with HideBackground and RemoveFood around a way back of its own.
class Food : public Engine::Component
{
public:
    // Of the places on the tray. The collider of a place is on once a food has set out for it; cockroaches look
    // for a way past it.
    static constexpr int PlaceLayer = 14;

    // It has landed on the tray.
    Engine::Event<Food&> OnClickFood;
    // True when its video starts; false when that has failed or the food has landed.
    Engine::Event<bool> IsLockedDoneButton;
    // It was pressed on the tray, and opens.
    Engine::Event<> FoodSelected;
    // It starts back to its place.
    Engine::Event<> FoodReturned;
    // It is finished. The level may be completed inside this call.
    Engine::Event<Food&> FoodRemoved;
    // A hand is to carry in the dish that this anchor belongs to.
    Engine::Event<Engine::SceneObject&> ShownGrappingHand;

    // It reacts to presses.
    bool IsReady = false;
    // The meal has begun: a food on the trolley stays there.
    bool IsStartGame = false;

    // Puts it into its slot of the trolley. It opens at `targetMove`. Only a soda and a packet are given dishes.
    virtual void Init(Engine::SceneObject& parentOnCart, Engine::SceneObject& targetMove,
                      Engine::SceneObject& parentOnTable, Engine::Ref<Dishes> dishes);
    virtual void PauseOrResumeGamePlay(bool isPause);

    // Shows the video badge and starts to wiggle, unless it has left the trolley.
    void ShowPremiumItem();
    // Pulses and glows, as an invitation to open it.
    void BounceLoop();
    void KillBounce() { BounceFoodSequence.Kill(); }
    void SetStateCollider(bool isEnabled);

    FoodDiscovery::FoodType FoodType() const { return _foodType; }
    FoodDiscovery::FoodState FoodState() const { return _foodState; }
    bool IsPremium() const { return _isPremium; }

    static void Describe(Engine::Fields<Food>& fields);

protected:
    static constexpr float Duration = 0.5f;
    static constexpr float BounceDuration = 0.12f;

    // How it wiggles on the trolley until it is chosen.
    virtual Engine::Tween PremiumFoodRotate();
    void OnPointerPressed() override;
    // The way from the tray to where it opens; it is a child of that place already.
    virtual Engine::Task<> MoveAnimation();
    // How it waits for the finger once it is there.
    virtual void PlayAnimationSelectedFood();

    // Ends the waiting animation: the player has begun to work on it.
    void KillAnimations();
    // Until HideBackground a sign shows the finger what to do. With a next thing to touch, it points down at that.
    void PointTheWay(const Engine::SceneObject* next = nullptr);
    // After a pause of so many seconds it hops back to its place, and is finished.
    Engine::Task<> ReturnFood(float interval);
    void HideBackground();
    void RemoveFood();
    void SetParametersGraspingHand(Engine::SceneObject& parent) { ShownGrappingHand(parent); }

    // How every opening begins: it rises by so much with a squash, and stops glowing. Append the rest.
    Engine::TweenSequence Rise(float height);
    // The usual rest: it takes that local pose and DefaultScale, and wobbles.
    Engine::Tween Settle(const Engine::Vector3& position, const Engine::Vector3& angles);
    // A squash from its present scale and back.
    Engine::Tween SelectBounce();
    // A wobble that ends at DefaultScale.
    Engine::Tween EndMoveBounce();
    void Bounce();
    // The glow comes, or goes.
    Engine::Tween BlinkMaterial(Engine::Ease ease, bool isStandardColor);

    // Takes DefaultScale from its present size in the world.
    void InitScales();
    // How far a wiggle turns it.
    Engine::Vector3 GetOffsetRotation() const;
    // The one on its own object, which takes the presses on the trolley and the tray.
    Engine::Collider& Collider() const;

    // Its angles in the world when it began to wait for the finger.
    Engine::Vector3 RotationInOpenFood{0, 0, 0};
    // The opening or the way back.
    Engine::Tween MoveSequence;
    // The wiggle, the pulse or the waiting animation.
    Engine::Tween BounceFoodSequence;
    // Its local scale while it is open.
    Engine::Vector3 DefaultScale{1, 1, 1};
    // Its place on the tray.
    Engine::Ref<Engine::SceneObject> DefaultParent;

private:
    void JumpOnTable();
    void OnLanded();
    Engine::Task<> OnAdClick();
    Engine::Task<> SelectFood();
    // The name of its video. Throws for a kind that can't be premium.
    std::string_view GetFoodName() const;
    void SetGlow(const Engine::Color& color);

    static constexpr Engine::Color NoGlow{0, 0, 0, 1};

    FoodDiscovery::FoodType _foodType{};
    Engine::Vector3 _punchScale{0, 0, 0}; // of the waiting animation
    float _scale = 1;                     // from its size on the trolley to DefaultScale
    bool _isPremium = false;
    Engine::Ref<PremiumItem> _premiumItem;
    // In its slot of the trolley.
    Engine::Vector3 _startPosition{0, 0, 0};
    Engine::Vector3 _startRotation{0, 0, 0};
    Engine::Vector3 _startScale{1, 1, 1};

    FoodDiscovery::FoodState _foodState = FoodDiscovery::FoodState::OnCart;
    Engine::Ref<Engine::SceneObject> _targetMove;
    Engine::Tween _jumpSequence;
    // For a food whose parts don't say what to do with them.
    Engine::Ref<Engine::SceneObject> _hint;
    Engine::Color _currentColor = NoGlow;
    std::vector<Engine::Ref<Engine::MeshRenderer>> _glowingRenderers;
};

} // namespace Tarmora::FoodDiscovery
