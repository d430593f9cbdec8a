#pragma once

#include "tests/ui/UiWorld.h"
#include "ui/input/InputManager.h"
#include "ui/lists/HorizontalListView.h"
#include "ui/lists/VerticalListView.h"

namespace Ambrell::UI
{

// A row that shows a number. A recycled one has the size 1 x 2.
class Row : public DataListElement<int>
{
public:
    static inline int Floated = 0;

    Row() { SetSize({1, 2}); }

private:
    void OnSetData(const int&, bool asFloating) override { Floated += asFloating ? 1 : 0; }
};

// A list on the page layer, 10 x 10 units around the middle of the screen, and rows to recycle.
struct ListWorld : UiWorld
{
    ListWorld()
    {
        MakeCamera(LayerManager::Page());
        InputManager::Init();
        _template = Engine::SceneObject::CreateTemplate("Row");
        _template->Add<Row>();
        Set(Engine::Assets::Make<Recycler>(Recycler::ResourcePath), "_recyclables",
            std::vector<Recycler::Recyclable>{{1, _template}});
    }
    ~ListWorld() override { DestroyNow(_template); }

    template<class T>
    static T& MakeList(float space = 0)
    {
        T& list = MakeOn<T>(LayerManager::Page(), "List");
        list.Object().template Add<Engine::Collider2D>().SetSize({10, 10});
        list.Container = Engine::SceneObject::Create("Container", list.Object());
        Set(list, "Space", space);
        return list;
    }

private:
    Engine::Ref<Engine::SceneObject> _template;
};

} // namespace Ambrell::UI
