#pragma once

#include "engine/graphics/Renderer.h"
#include "engine/tweens/Tween.h"
#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

namespace Tarmora::BoardingThePlane
{

// Marks the tip of the line that is being drawn. It is lent by the recycler.
class Pencil final : public Ambrell::UI::Element, public Ambrell::UI::IReleasable
{
public:
    Engine::Color Color() const { return _renderer->ColorOf(Engine::Property::Color); }
    void SetColor(const Engine::Color& color) { _renderer->SetColor(Engine::Property::Color, color); }
    void Show() { DoFade(true); }
    void Hide() { DoFade(false); }
    Engine::Tween DoFade(bool isVisible);
    void Move(const Engine::Vector3& position) { SetPosition(position); }

    void OnReleased() override { SetColor({}); }

    static void Describe(Engine::Fields<Pencil>& fields);

private:
    void OnCreated() override { SetColor({}); }

    Engine::Ref<Engine::Renderer> _renderer;

    Engine::Tween _tween;
};

} // namespace Tarmora::BoardingThePlane
