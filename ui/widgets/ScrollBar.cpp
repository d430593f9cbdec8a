/*
 * Ties a slider to the list on its parent, in both directions. Each frame takes over the list's
 * position if it has moved, while a finger's hold scrolls the list through ValueOnChange. When the
 * items change, an adaptive handle gets a new length.
 */
#include "ui/widgets/ScrollBar.h"

#include "engine/objects/Numbers.h"
#include "engine/platform/Log.h"
#include "ui/lists/ListView.h"

#include <algorithm>

namespace Ambrell::UI
{

void ScrollBar::OnCreated()
{
    if (const Engine::Ref<Engine::SceneObject> parent = Parent())
        _listView = parent->Get<ListView>();
    if (!_listView) {
        Engine::Log::Error("There is no list above the scroll bar " + Object().Path());
        // OnUpdate uses the list unchecked, so the bar mustn't run without one.
        return SetEnabled(false);
    }
    _listView->Items.Changed.Add<&ScrollBar::OnListChanged>(*this);
    OnListChanged();
}

void ScrollBar::OnListChanged()
{
    if (!Handle || !Handle->AdaptiveSize)
        return;
    const float length = Size()[Axis()], content = _listView->ContentLength();
    Object().SetActive(content > length);
    // A bar 4 long over content 16 long gives a quarter, and so a handle 1 long.
    const float share = content != 0 ? std::min(std::abs(length / content), 1.0f) : 1;
    Handle->UpdateSize(share * length, Axis());
    // The handle's new length has changed ActiveSize, so the same value now lies elsewhere.
    PlaceHandle(Value());
}

void ScrollBar::OnUpdate()
{
    const float position = _listView->ContainerNormalizedPosition();
    if (Engine::Approximately(position, _oldNormalisedPosition))
        return;
    _oldNormalisedPosition = position;
    SetValue(position);
}

float ScrollBar::ValueOnChange(float value)
{
    value = std::clamp(value, 0.0f, 1.0f);
    PlaceHandle(value);
    if (Handle)
        _listView->SetContainerNormalizedPosition(value);
    return value;
}

} // namespace Ambrell::UI
