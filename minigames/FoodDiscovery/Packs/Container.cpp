/*
 * Runs a meal whose cover has to be pulled off. MoveAnimation brings it up and then enables the
 * cover; the cover's Press stops the running animations, and its DragEnded starts the way back in
 * ReturnContainer.
 */
#include "minigames/FoodDiscovery/Packs/Container.h"

#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"
#include "minigames/FoodDiscovery/Packs/CoverContainer.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void Container::Init(SceneObject& parentOnCart, SceneObject& targetMove, SceneObject& parentOnTable, Ref<Dishes>)
{
    // The dishes are ignored here, and the base gets an empty reference.
    Food::Init(parentOnCart, targetMove, parentOnTable, {});
    _coverContainer = Object().Find<CoverContainer>();
    _coverContainer->Init();
    _coverContainer->Press.Add<&Container::KillAnimations>(*this);
    _coverContainer->DragEnded.Add<&Container::ReturnContainer>(*this);
}

Task<> Container::MoveAnimation()
{
    MoveSequence = Rise(0.12f)
                       .PushBack(0.3f)
                       .Append(MoveLocal(Object(), {0, 0, 0}, Duration))
                       .Join(ScaleTo(Object(), DefaultScale, 0.35f))
                       .Append(EndMoveBounce());
    co_await MoveSequence;
    PlayAnimationSelectedFood();
    _coverContainer->IdleAnimation();
    // Enabled last, so that the cover can't be pulled while the meal is still moving.
    _coverContainer->SetStateCollider(true);
}

Task<> Container::ReturnContainer()
{
    co_await ReturnFood(0.5f);
    // The meal takes presses again once it is back, not on the way.
    SetStateCollider(true);
}

} // namespace Tarmora::FoodDiscovery
