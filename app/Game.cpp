#include "app/Game.h"

#include "app/Options.h"
#include "core/Core.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/saves/Settings.h"
#include "engine/graphics/Graphics.h"
#include "engine/objects/Assets.h"
#include "engine/objects/EnumNames.h"
#include "engine/objects/Scene.h"
#include "engine/objects/SceneList.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Pointer.h"
#include "engine/tasks/Tasks.h"
#include "engine/tweens/Tweens.h"

namespace Skyquay
{

namespace
{

void BeforeFirstScene() { Tarmora::Settings::Init(); }

void OpenScene(std::string_view name)
{
    const Engine::SceneEntry* scene = Engine::SceneList::Named(name);
    if (!scene)
        throw std::runtime_error("assets/Scenes.json lists no scene " + std::string(name));
    Engine::SceneList::Load(*scene).SetActive();
}

// Before any component hears that it starts.
void AfterFirstScene()
{
    Tarmora::LevelController::Init();
    Tarmora::PlayerData::Init();
}

} // namespace

Game::Game(const std::optional<LevelChoice>& level)
{
    if (level)
        throw WrongOption(Engine::NameOf(level->Mode) + " can't be played yet");
    RegisterClasses();
    BeforeFirstScene();
    OpenScene("Showcase");
    AfterFirstScene();
}

void Game::RegisterClasses()
{
    Engine::Graphics::Register();
    Engine::Physics::Register();
    Engine::Tweens::Register();
    Tarmora::Core::Register();
}

Game::~Game()
{
    Engine::Tasks::Reset();
    Engine::Tweens::Reset();
    Engine::Scene::UnloadAll();
    Engine::Pointer::Reset();
    Tarmora::Core::Reset();
    Engine::Assets::Reset();
}

} // namespace Skyquay
