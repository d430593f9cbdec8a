#pragma once

#include "ui/lists/ListView.h"

#include <cmath>
#include <glm/geometric.hpp>

namespace Ambrell::UI
{

// A list whose elements stand one after the other along one axis. Every place and length in here counts along it, from
// the first element to the last, and from the middle of the window.
class LinearListView : public ListView
{
public:
    using ListView::Add;
    using ListView::Insert;

    void Add(const Engine::Ref<ListElement>& element) override;
    void Insert(int index, const Engine::Ref<ListElement>& element) override;
    void Remove(int index) override;
    void Show(int index, AnchorPosition anchorPosition) override;

    bool LimitReached() const override { return StartLimitReached() || EndLimitReached(); }
    float ContentLength() const override { return ContentEnd() - ContentStart(); }
    float ContainerNormalizedPosition() const override;

    // Between which the container rests, by its local position on the axis. Equal if everything fits into the window.
    float ContainerMinPosition() const;
    float ContainerMaxPosition() const;

protected:
    explicit LinearListView(Engine::Vector2 direction) : _direction(direction) {}

    void MoveContainer(float normalizedPosition) override;
    Engine::Vector3 DeltaTouchPositionHandle(const Engine::Vector3& deltaTouchPosition) const override;
    Engine::Vector3 PositionHandle(const Engine::Vector3& newPosition) const override;
    void UpdateFloatingElementPosition() override;

    // Inside the container; 0 in an empty list.
    float ContentStart() const;
    float ContentEnd() const;
    bool StartLimitReached() const;
    bool EndLimitReached() const;
    // Between which the middle of the floating element stays, in the world.
    float FloatingStart() const;
    float FloatingEnd() const;

    // An indent is no more than half the window.
    float ClampIndent(float indent) const;

private:
    // What stays free between the window's ends and the content's.
    virtual float StartIndent() const = 0;
    virtual float EndIndent() const = 0;

    float Along(const Engine::Vector3& way) const { return glm::dot(Engine::Vector2(way), _direction); }
    // The same way with another length along the axis.
    Engine::Vector3 WithAlong(const Engine::Vector3& way, float length) const;

    float HalfWindow() const { return std::abs(Along(Engine::Vector3(Size(), 0))) / 2; }
    float LengthOf(const ListElement& element) const { return std::abs(Along(Engine::Vector3(element.Size(), 0))); }
    float HalfFloating() const { return FloatingElement ? LengthOf(*FloatingElement) / 2 : 0; }
    // The place in the row, also of the floating element, wherever that is.
    float PlaceOf(const ListElement& element) const;
    float RestAtStart() const;
    float RestAtEnd() const;

    void PutAfter(const Engine::Ref<ListElement>& previous, ListElement& element);
    void NoteDepth(const ListElement& element);
    // Moves all elements from that one on.
    void Shift(int first, float way);

    Engine::Vector2 _direction;
};

} // namespace Ambrell::UI
