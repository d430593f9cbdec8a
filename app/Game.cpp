#include "app/Game.h"

#include "core/Core.h"
#include "engine/graphics/Graphics.h"
#include "engine/objects/Assets.h"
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

// The classes that data files may name, room by room.
void RegisterClasses()
{
    Engine::Graphics::Register();
    Engine::Physics::Register();
    Engine::Tweens::Register();
    Tarmora::Core::Register();
}

} // namespace

Game::Game(const std::optional<LevelChoice>&)
{
    RegisterClasses();
    Engine::SceneList::Load(*Engine::SceneList::Named("Showcase")).SetActive();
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
