/*
 * Keeps a queue of ticket stacks under one container and slides that container towards -z, adding
 * a stack each time it has gone Diff further. Init has to run first: it fills the queue, without
 * which OnUpdate does nothing, and gives the blade the stack whose reports are counted. A tap
 * starts the blade's fall and rise, during which the belt stands still. The stack under the blade
 * then reports the cut through CuttingOver, and accurate ones fill the progress bar until
 * Completed is raised.
 */
#include "minigames/TicketsCutting/GameController.h"

#include "core/modes/BaseGameMode.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::TicketsCutting
{

using namespace Engine;

namespace
{

// Two stacks wait, one is under the blade, one has been let go.
constexpr std::size_t MaxPacks = 4;
// The belt's way from one drop to the next, at the least.
constexpr float WayBetweenDrops = 0.09f;
// They part a spent stack from the next one.
constexpr Vector3 PackOffset{0, 0, 0.002f}, ContainerOffset{0, 0, 0.001f};

} // namespace

void GameController::Describe(Fields<GameController>& fields)
{
    fields.Add<&GameController::_blade, &GameController::_ticketsContainer, &GameController::_topPanel,
               &GameController::_tickets, &GameController::_emojiController, &GameController::_inputHandler,
               &GameController::_speed>();
}

void GameController::Init(const Option& option)
{
    _amount = option.CuttingAmount;
    _ticketTexture = option.TicketTexture();

    // The blade needs a stack before ChangeCurrentPack first runs, as that unsubscribes from the
    // blade's current one.
    CreateTicketsPack();
    GiveToBlade(*_ticketsQueue.front());
    CreateTicketsPack();
    _emojiController->Init();
    _nextClick = ContainerZ();
    _nextSpawn = ContainerZ() - Diff;
    ShowProgressBar();
    _inputHandler->Down.Add<&GameController::InputHandlerOnDown>(*this);
}

float GameController::ContainerZ() const { return _ticketsContainer->LocalPosition().z; }

void GameController::ShowProgressBar()
{
    _smilesProgressBar = SmilesProgressBar::HangOn(*_topPanel, {0, 1, 0});
    _smilesProgressBar->Init(1, false);
    _smilesProgressBar->ChangeMaxValue(1);
    _smilesProgressBar->Show(true);
}

void GameController::OnUpdate()
{
    if (BaseGameMode::Pause || _ticketsQueue.empty())
        return;
    if (!_isMoving)
        _ticketsContainer->SetLocalPositionZ(ContainerZ() - _speed * static_cast<float>(Clock::FrameTime()));
    if (ContainerZ() < _nextSpawn) {
        // Counted from the last mark, not from the container, or every stack would come a little later.
        _nextSpawn -= Diff;
        CreateTicketsPack();
    }
}

// Stacks are placed by their number inside the moving container: the first at 0, the second at
// 0.625, the third at 1.25. From the fourth on, each new stack also moves the blade on to the next
// one; from the fifth on, the oldest is destroyed before that.
void GameController::CreateTicketsPack()
{
    Tickets& pack = Copy(*_tickets, _ticketsContainer);
    pack.Object().SetLocalPosition(0, 0, static_cast<float>(_coefficient++) * Diff);
    pack.Init(_ticketTexture);
    _ticketsQueue.emplace_back(pack);

    if (_ticketsQueue.size() > MaxPacks) {
        if (const Ref<Tickets>& oldest = _ticketsQueue.front())
            Destroy(oldest->Object());
        _ticketsQueue.pop_front();
    }
    if (_ticketsQueue.size() == MaxPacks)
        ChangeCurrentPack();
}

// On entry the blade's stack is the front of the queue, and the next one takes over. Unsubscribing
// comes first, so a stack that was let go no longer counts. The spent stack goes back 0.002 within
// the container, and the container itself forward by 0.001.
void GameController::ChangeCurrentPack()
{
    _blade->CurrentPack->CuttingOver.Remove<&GameController::CurrentPackOnCuttingOver>(*this);
    Tickets& spent = *_ticketsQueue[0];
    spent.LetGo();
    spent.Object().SetLocalPosition(spent.Object().LocalPosition() - PackOffset);
    _ticketsContainer->SetLocalPosition(_ticketsContainer->LocalPosition() + ContainerOffset);
    GiveToBlade(*_ticketsQueue[1]);
}

void GameController::GiveToBlade(Tickets& pack)
{
    _blade->CurrentPack = pack;
    pack.CuttingOver.Add<&GameController::CurrentPackOnCuttingOver>(*this);
}

void GameController::InputHandlerOnDown()
{
    // The first tap needs no way to be covered, since Init sets the mark to where the container
    // stands. Later ones wait until the belt has gone 0.09 on from where it stood when the blade
    // was up again.
    if (_isMoving || ContainerZ() > _nextClick || !_isLoaded)
        return;
    _isMoving = true;
    _bladeSequence = Sequence()
                         .Append(MoveLocalY(_blade->Object(), EndY, 0.5f))
                         .Append(MoveLocalY(_blade->Object(), StartY, 0.3f))
                         .OnCompleted(*this, &GameController::OnBladeRaised);
}

void GameController::OnBladeRaised()
{
    _isMoving = false;
    _nextClick = ContainerZ() - WayBetweenDrops;
}

Task<> GameController::CurrentPackOnCuttingOver(bool isPositive)
{
    if (!isPositive) {
        _emojiController->ShowNegative();
        co_return;
    }
    // The winning cut shows no face. With an amount of 3, the bar goes to 1/3, 2/3 and 1, and the
    // win waits until it has filled.
    if (++_positiveCount < _amount)
        _emojiController->ShowPositive();
    const float share = static_cast<float>(_positiveCount) / static_cast<float>(_amount);
    co_await _smilesProgressBar->SetAnimationValue(share, 0.35f, Ease::Linear);
    if (_positiveCount >= _amount)
        Complete();
}

void GameController::Complete()
{
    // Accurate cuts after the win come here too, but Completed is raised once.
    if (std::exchange(_isCompleted, true))
        return;
    _smilesProgressBar->Hide(true, Ease::OutQuad);
    Completed();
}

} // namespace Tarmora::TicketsCutting
