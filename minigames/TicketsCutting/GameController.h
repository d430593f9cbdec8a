#pragma once

#include "core/kit/SmilesProgressBar.h"
#include "engine/objects/Scene.h"
#include "minigames/TicketsCutting/Blade.h"
#include "minigames/TicketsCutting/EmojiController.h"
#include "minigames/TicketsCutting/GameModeConfig.h"
#include "minigames/TicketsCutting/InputHandler.h"

#include <deque>

namespace Tarmora::TicketsCutting
{

// Runs the belt, drops the blade at a tap, and counts the accurate cuts. Belt and taps go on after the win.
class GameController final : public Engine::Component
{
public:
    // The heights of the blade's edge, raised and lowered.
    static constexpr float StartY = 0.134f, EndY = 0.016f;
    // From one stack to the next.
    static constexpr float Diff = 0.625f;

    Engine::Event<> Completed;

    // The belt runs from now on; taps count after OnLoaded.
    void Init(const Option& option);
    void OnLoaded() { _isLoaded = true; }
    void PauseGamePlay() { _bladeSequence.Pause(); }
    void ResumeGamePlay() { _bladeSequence.Play(); }
    // Ends what the level still awaits.
    void SkipLevel() { OwnScene()->EndTasks(); }

    static void Describe(Engine::Fields<GameController>& fields);

private:
    void OnUpdate() override;

    float ContainerZ() const;
    void ShowProgressBar();
    void CreateTicketsPack();
    void ChangeCurrentPack();
    void GiveToBlade(Tickets& pack);
    void InputHandlerOnDown();
    void OnBladeRaised();
    Engine::Task<> CurrentPackOnCuttingOver(bool isPositive);
    void Complete();

    Engine::Ref<Blade> _blade;
    // Carries the stacks towards -z.
    Engine::Ref<Engine::SceneObject> _ticketsContainer;
    Engine::Ref<Engine::SceneObject> _topPanel;
    Engine::Ref<Tickets> _tickets; // a template
    Engine::Ref<EmojiController> _emojiController;
    Engine::Ref<InputHandler> _inputHandler;
    float _speed = 0;

    std::deque<Engine::Ref<Tickets>> _ticketsQueue; // the oldest first
    // Where the container must have come to for the next tap to count, and for the next stack.
    float _nextClick = 0, _nextSpawn = 0;
    int _coefficient = 0; // stacks made so far
    int _positiveCount = 0;
    int _amount = 1;
    Engine::Tween _bladeSequence;
    Engine::Ref<SmilesProgressBar> _smilesProgressBar;
    std::shared_ptr<Engine::Texture> _ticketTexture;
    bool _isMoving = false; // the blade is; the belt stands still meanwhile
    bool _isCompleted = false;
    bool _isLoaded = false;
};

} // namespace Tarmora::TicketsCutting
