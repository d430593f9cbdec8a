#pragma once

#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

namespace Ambrell::UI
{

// An invisible wall in front of a layer's views: no touch reaches them, nor anything on a lower camera. It is lent by
// the recycler.
class Blocker final : public Element, public IRecyclable
{
public:
    // Covers everything that the layer's own camera shows.
    void Show(int layer);
    // Gives it back to the recycler.
    void Hide();

    static Engine::SceneObject& MakeTemplate();
};

} // namespace Ambrell::UI
