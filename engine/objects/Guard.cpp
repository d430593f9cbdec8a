/*
 * Turns the exception in flight into one log line that begins with the place it concerns.
 */
#include "engine/objects/Guard.h"

#include "engine/objects/ComponentType.h"
#include "engine/objects/SceneObject.h"
#include "engine/platform/Log.h"

#include <exception>

namespace Engine
{

namespace
{

// "Main/Button (Tarmora.Runner.Star): "
std::string Where(const Tracked* concerned)
{
    if (const auto* object = dynamic_cast<const SceneObject*>(concerned))
        return object->Path() + ": ";
    if (const auto* component = dynamic_cast<const Component*>(concerned))
        return component->Object().Path() + " (" + std::string(component->Type().Name()) + "): ";
    // Nothing concerned, or something that is neither object nor component, gives no prefix.
    return {};
}

} // namespace

void ReportError(const Ref<const Tracked>& concerned)
{
    try {
        // Throws the current exception again to learn its type, so this may only be called from
        // within a handler.
        throw;
    } catch (const std::exception& error) {
        Log::Error(Where(concerned.Get()) + error.what());
    } catch (...) {
        Log::Error(Where(concerned.Get()) + "Something that is no exception was thrown.");
    }
}

} // namespace Engine
