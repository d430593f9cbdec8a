#pragma once

#include "engine/objects/SceneObject.h"
#include "ui/input/Controls.h"

// Every control is a component.
namespace Ambrell::UI::ControlExtensions
{

// None for no control.
inline Engine::Ref<Engine::Component> GetComponent(const Engine::Ref<IControl>& control)
{
    return dynamic_cast<Engine::Component*>(control.Get());
}

// The control itself by another of its interfaces, or none.
template<class T>
Engine::Ref<T> As(const Engine::Ref<IControl>& control)
{
    T* const found = dynamic_cast<T*>(control.Get());
    return found ? Engine::Ref<T>(found, control.Id()) : Engine::Ref<T>();
}

// Of another class, on the same object.
template<class T>
Engine::Ref<T> GetComponent(const Engine::Ref<IControl>& control)
{
    return GetComponent(control)->Object().Get<T>();
}

inline Engine::SceneObject& GetObject(const Engine::Ref<IControl>& control) { return GetComponent(control)->Object(); }
inline bool IsEnabled(const Engine::Ref<IControl>& control) { return GetComponent(control)->IsEnabled(); }
inline Engine::Vector3 GetPosition(const Engine::Ref<IControl>& control) { return GetObject(control).Position(); }

} // namespace Ambrell::UI::ControlExtensions
