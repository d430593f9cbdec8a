#pragma once

#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

#include <utility>

namespace Ambrell::UI
{

class ListView;

// A row of a list. Lists take it from the recycler and give it back.
class ListElement : public Element, public virtual IRecyclable
{
public:
    // The one that holds it, or held it last.
    Engine::Ref<UI::ListView> ListView;

    // That of everything drawn on it, or the one that was given to it, which grows with its scale.
    Engine::Vector2 Size() const override;
    // From now on it has this size.
    void SetSize(Engine::Vector2 size) override;

    static void Describe(Engine::Fields<ListElement>& fields);

private:
    Engine::Vector2 _size{0, 0};
    bool _useAutoSize = true;
};

// A row that shows something.
template<class T>
class DataListElement : public ListElement
{
public:
    const T& Data() const { return _data; }
    // Floating: it is about to become the list's floating element.
    void SetData(T data, bool asFloating)
    {
        _data = std::move(data);
        OnSetData(_data, asFloating);
    }

protected:
    virtual void OnSetData(const T& data, bool asFloating) = 0;

private:
    T _data{};
};

} // namespace Ambrell::UI
