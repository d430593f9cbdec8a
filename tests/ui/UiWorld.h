#pragma once

#include "base/EngineExtensions/ScreenUtility.h"
#include "base/Register.h"
#include "engine/graphics/Graphics.h"
#include "engine/graphics/Sprite.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/graphics/Texture.h"
#include "engine/objects/Assets.h"
#include "engine/objects/Static.h"
#include "engine/objects/Values.h"
#include "engine/platform/Input.h"
#include "engine/platform/Log.h"
#include "engine/platform/Screen.h"
#include "tests/LogTexts.h"
#include "tests/engine/physics/SmallWorld.h"
#include "ui/Register.h"
#include "ui/input/UICamera.h"
#include "ui/views/LayerManager.h"

#include <utility>

namespace Ambrell::UI
{

// What a test's own classes write down.
inline std::vector<std::string> diary;

// Since the last call.
inline std::vector<std::string> ReadDiary() { return std::exchange(diary, {}); }

// An empty world with the game's own settings, and the cameras that a test puts into it.
struct UiWorld : Engine::SmallWorld
{
    UiWorld()
    {
        Engine::Graphics::Register();
        RegisterBase();
        RegisterUi();
        Engine::Log::Take();
        ReadDiary();
    }
    ~UiWorld() override
    {
        Engine::Scene::UnloadAll();
        Engine::Frame::BeforeDrawing.Clear();
        Engine::ResetStatics();
        Engine::Assets::Reset();
    }

    // Stands at z = -100 on a layer, which is all that it shows: 21.6 x 38.4 units.
    static UICamera& MakeCamera(int layer, float depth = 0)
    {
        auto& camera = Make<Engine::Camera>("Camera", {0, 0, -100});
        camera.SetOrthographic(true);
        camera.SetDepth(depth);
        camera.SetLayers(Engine::LayerMask::Of(layer));
        return camera.Object().SetLayer(layer).Add<UICamera>();
    }

    template<class T>
    static T& MakeOn(int layer, const char* name, const Engine::Vector3& position = Engine::Vector3(0),
                     Engine::Ref<Engine::SceneObject> parent = {})
    {
        return Engine::SceneObject::Create(name, parent).SetLocalPosition(position).SetLayer(layer).template Add<T>();
    }

    // Clear, and as large as that in units.
    static Engine::SpriteRenderer& MakeSprite(Engine::Vector2 size,
                                              const Engine::Vector3& position = Engine::Vector3(0),
                                              Engine::Ref<Engine::SceneObject> parent = {})
    {
        const Engine::Vector2 pixels = size * 50.0f;
        auto texture = std::make_shared<Engine::Texture>(static_cast<int>(pixels.x), static_cast<int>(pixels.y));
        auto& sprite = Make<Engine::SpriteRenderer>("Sprite", position, parent);
        sprite.SetSprite(std::make_shared<Engine::Sprite>(std::move(texture)));
        return sprite;
    }

    static void Run(int frames = 1)
    {
        for (int i = 0; i < frames; ++i)
            Engine::Frame::Run();
    }

    // One finger, in units from the middle of the screen. Each takes a frame, a tap three.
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
    static void Tap(Engine::Vector2 place)
    {
        Press(place);
        Drag(place);
        Lift(place);
    }
    static Engine::Vector2 PixelAt(Engine::Vector2 place) { return Engine::Vector2(540, 960) + place * 50.0f; }

    // What a data file would set.
    template<class T, class V>
    static void Set(T& whole, const char* field, const V& value)
    {
        const Engine::Field* found = Engine::DescriptionOf<T>().Find(field);
        ASSERT_TRUE(found && found->Type == &Engine::ValueTypeOf<V>()) << field;
        found->Type->Copy(found->In(&whole), &value);
    }

    // Since the last call.
    static std::vector<std::string> Logged() { return Engine::LogTexts::All(); }
};

} // namespace Ambrell::UI
