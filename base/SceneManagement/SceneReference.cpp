/*
 * Resolves a scene's name through the engine and reads and writes it as plain text. Only the name
 * is stored, so the index and the loaded scene are looked up anew at each call.
 */
#include "base/SceneManagement/SceneReference.h"

#include "engine/objects/Data.h"
#include "engine/objects/DataWriter.h"
#include "engine/objects/Reading.h"
#include "engine/objects/Scene.h"
#include "engine/objects/SceneList.h"

namespace Ambrell
{

int SceneReference::BuildIndex() const
{
    const Engine::SceneEntry* entry = Engine::SceneList::Named(_sceneName);
    return entry ? entry->Index : -1;
}

Engine::Ref<Engine::Scene> SceneReference::Scene() const { return Engine::Scene::Named(_sceneName); }

} // namespace Ambrell

void Engine::ValueTraits<Ambrell::SceneReference>::Read(Ambrell::SceneReference& value, const Data& data, Reading&)
{
    value = Ambrell::SceneReference(std::string(data.AsText()));
    // The name is stored before this check, because BuildIndex goes by the value itself.
    if (value.BuildIndex() < 0)
        Reading::Report(data, "assets/Scenes.json lists no such scene");
}

void Engine::ValueTraits<Ambrell::SceneReference>::Write(const Ambrell::SceneReference& value, DataWriter& out)
{
    out.Text(value.Name());
}
