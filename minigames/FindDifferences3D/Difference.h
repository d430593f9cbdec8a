#pragma once

#include "engine/tasks/Event.h"
#include "ui/elements/Element.h"

namespace Tarmora::FindDifferences3D
{

// A place where the two fields differ: in each of them there is one with the same number.
class Difference final : public Ambrell::UI::Element
{
public:
    // Tapped for the first time.
    Engine::Event<int> Click;

    bool Locked = false;

    int Id() const { return _id; }
    // Where the stamp goes.
    const Engine::Ref<Engine::SceneObject>& StampParent() const { return _stampParent; }

    void Complete() { _isCompleted = true; }
    void PauseOrResumeGamePlay(bool isPause) { _isPause = isPause; }

    static void Describe(Engine::Fields<Difference>& fields);

private:
    void OnPointerPressed() override;

    int _id = 0;
    Engine::Ref<Engine::SceneObject> _stampParent;
    bool _isCompleted = false;
    bool _isPause = false;
};

} // namespace Tarmora::FindDifferences3D
