#pragma once

#include "ui/widgets/BaseSlider.h"

namespace Ambrell::UI
{

class ListView;

// Shows which part of a list is in view, and scrolls it. It stands on a child of the list's object, as large as its
// collider, and is there only while there is something to scroll. A vertical one begins below: turned round, it suits a
// list that begins at the top.
class ScrollBar final : public BaseSlider, public IParentControlDetectionBlocker
{
public:
    Engine::Vector2 Size() const override { return Collider()->Size(); }

private:
    void OnCreated() override;
    void OnUpdate() override;
    void OnListChanged();

    // The handle's middle never comes nearer to an end than half its length.
    Engine::Vector2 ActiveSize() const override { return Handle ? Size() - Handle->Size() : Size(); }
    float ValueOnChange(float value) override;

    Engine::Ref<ListView> _listView;
    float _oldNormalisedPosition = 0;
};

} // namespace Ambrell::UI
