/*
 * Reads, writes, runs and redirects calls that are wired up in data. Reading finds the operation
 * and its target, makes the argument with the type that the operation names, and sets the target
 * last. So a call with a target also has an operation, and a value if that operation takes an
 * argument; running and writing rely on this.
 */
#include "engine/objects/WiredCall.h"

#include "engine/objects/ComponentType.h"
#include "engine/objects/Guard.h"
#include "engine/objects/Values.h"

namespace Engine
{

namespace
{

const Operation& SetActive()
{
    static const Operation operation{"SetActive", &ValueTypeOf<bool>(), [](void* object, const void* value) {
                                         static_cast<SceneObject*>(object)->SetActive(*static_cast<const bool*>(value));
                                     }};
    return operation;
}

} // namespace

void WiredCall::Run() const
{
    // dynamic_cast to void* gives the start of the whole object, wherever Tracked lies in it,
    // because the operation casts the bare address back to its class.
    if (Tracked* target = _target.Get())
        Guard(target, [&] { _operation->Run(dynamic_cast<void*>(target), _value.get()); });
}

void ValueTraits<WiredCall>::Read(WiredCall& call, const Data& data, Reading& reading)
{
    // Whatever goes wrong below, the call is left without a target, and Run then does nothing.
    call = {};
    const std::string_view name = data["operation"].AsText();
    if (!data["target"] || name.empty())
        return Reading::ReportKind(data, "a call with its \"target\" and \"operation\"");

    const Operation* operation = nullptr;
    Ref<Tracked> target;
    // Checked before the components, so this name always means the object's own operation.
    if (name == SetActive().Name) {
        operation = &SetActive();
        target = reading.FindObject(data["target"]);
    } else if (Component* component = reading.FindComponent(data["target"], name, [&](Component& candidate) {
                   return candidate.Type().Fields().FindOperation(name) != nullptr;
               }))
    {
        // The filter only answered yes or no, so the operation is looked up again in the class of
        // the component that was found.
        operation = component->Type().Fields().FindOperation(name);
        target = component;
    }
    if (!target)
        return;

    // Argument and value must both be there or both be missing.
    if ((operation->Argument != nullptr) != static_cast<bool>(data["value"]))
        return Reading::Report(data,
                               std::string(name) + (operation->Argument ? " needs a" : " takes no") + " \"value\"");
    if (operation->Argument) {
        const std::shared_ptr<void> value = operation->Argument->Make();
        operation->Argument->Read(value.get(), data["value"], reading);
        call._value = value;
    }
    call._operation = operation;
    call._target = target;
}

void ValueTraits<WiredCall>::Write(const WiredCall& call, DataWriter& out)
{
    if (!call._target) {
        out.Null();
        return;
    }
    out.BeginMap().Key("target");
    // A component is written with its class, as in "Door:Lock", so that reading needn't pick one
    // by the operation alone.
    if (const auto* component = dynamic_cast<const Component*>(call._target.Get()))
        out.Text(component->Object().Path() + ":" + std::string(component->Type().Name()));
    else
        Values::WriteReference(dynamic_cast<const SceneObject*>(call._target.Get()), out);
    out.Key("operation").Text(call._operation->Name);
    if (call._value) {
        out.Key("value");
        call._operation->Argument->Write(call._value.get(), out);
    }
    out.EndMap();
}

void ValueTraits<WiredCall>::Redirect(WiredCall& call)
{
    if (Tracked* counterpart = Copier::Counterpart(call._target.Id()))
        call._target = counterpart;
    if (call._value && call._operation->Argument->Redirect) {
        // Copies of a call share one value, so a new copy of it is redirected; changing it in
        // place would also move the references of the original call.
        const std::shared_ptr<void> value = call._operation->Argument->Make();
        call._operation->Argument->Copy(value.get(), call._value.get());
        call._operation->Argument->Redirect(value.get());
        call._value = value;
    }
}

void ValueTraits<WiredCall>::Follow(const WiredCall& call, Reach& reach)
{
    reach.Add(dynamic_cast<const SceneObject*>(call._target.Get()));
    reach.Add(dynamic_cast<const Component*>(call._target.Get()));
    if (call._value && call._operation->Argument->Follow)
        call._operation->Argument->Follow(call._value.get(), reach);
}

} // namespace Engine
