#pragma once

#include "ui/input/TouchHandlers.h"

#include <cstddef>
#include <memory>
#include <string_view>
#include <vector>

namespace Ambrell::UI::Core
{

// Turns the pointer into calls on controls. Whoever takes part in a press is decided when the pointer goes down: the
// controls under it, and those above them in the tree that ask for it. They hear of that press until its end, once.
class InputPointHandler
{
public:
    // Handlers of that class serve the controls of a kind. On one control, kinds have their turn as they were added.
    template<class TControl, class THandler>
    void AddProcessor()
    {
        AddProcessor({Engine::TypeName<TControl>(),
                      [](IControl& control) { return dynamic_cast<TControl*>(&control) != nullptr; },
                      []() -> std::unique_ptr<ITouchHandler> { return std::make_unique<THandler>(); }});
    }
    void ClearProcessors();

    // A kind can be left out for a while. For its controls the present press ends without a word.
    template<class TControl>
    void ActiveProcessor(bool active)
    {
        SetActive(Engine::TypeName<TControl>(), active);
    }
    template<class TControl>
    bool IsActiveProcessor() const
    {
        return IsActive(Engine::TypeName<TControl>());
    }

    void DownHandling(const RawInputData& data);
    void PressedHandling(const RawInputData& data);
    void UpHandling(const RawInputData& data);

    // The press comes to nothing: those who can be cancelled hear of it, then everybody is released, and nobody
    // clicked.
    void Cancel();
    // The press ends without a word.
    void Clear();

    // Another one after every end.
    int Press() const { return _press; }

private:
    struct Processor
    {
        std::string_view Kind;
        bool (*Serves)(IControl& control);
        std::unique_ptr<ITouchHandler> (*Make)();
        bool IsActive = true;
        std::vector<std::unique_ptr<ITouchHandler>> Idle{}; // from earlier presses
    };
    struct Follower
    {
        Engine::Ref<IControl> Control;
        std::size_t Processor;
        std::unique_ptr<ITouchHandler> Handler;
    };

    void AddProcessor(Processor processor);
    void SetActive(std::string_view kind, bool active);
    bool IsActive(std::string_view kind) const;

    // False once the press has ended.
    bool Begin(const Engine::Ref<IControl>& control, const InputPoint& point);
    // The next one in turn leaves the press before it hears of the end: what it does then may end the press for all.
    void ReleaseFirst(const ControlSet& controls, const InputPoint& point);
    void Retire(Follower& follower);

    std::vector<Processor> _processors;
    std::vector<Follower> _followers;
    std::vector<Engine::Ref<IControl>> _cancelables;
    InputPoint _lastInputPoint;
    int _press = 0;
};

} // namespace Ambrell::UI::Core
