#pragma once

#include "engine/platform/Input.h"
#include "tests/ui/UiWorld.h"
#include "ui/input/InputManager.h"
#include "ui/lists/HorizontalListView.h"
#include "ui/lists/VerticalListView.h"

#include <utility>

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

// A list on the page layer, 10 x 10 units around the middle of the screen, a finger, and rows to recycle.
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

    static Engine::Vector2 PixelAt(Engine::Vector2 place) { return Engine::Vector2(540, 960) + place * 50.0f; }

    static void Press(Engine::Vector2 place)
    {
        Engine::InputFeed::TouchBegan(1, PixelAt(place));
        Engine::Frame::Run();
    }
    static void Drag(Engine::Vector2 place)
    {
        Engine::InputFeed::TouchMoved(1, PixelAt(place));
        Engine::Frame::Run();
    }
    static void Lift(Engine::Vector2 place)
    {
        Engine::InputFeed::TouchEnded(1, PixelAt(place));
        Engine::Frame::Run();
    }

private:
    Engine::Ref<Engine::SceneObject> _template;
};

} // namespace Ambrell::UI
