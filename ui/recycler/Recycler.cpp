#include "ui/recycler/Recycler.h"

#include "base/ObjectPool/Loan.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Waits.h"
#include "ui/views/Blocker.h"

namespace Ambrell::UI
{

void Recycler::Recyclable::Describe(Engine::Fields<Recyclable>& fields)
{
    fields.Add<&Recyclable::Count, &Recyclable::Template>();
}

void Recycler::Describe(Engine::Fields<Recycler>& fields) { fields.Add<&Recycler::_recyclables>(); }

Recycler::~Recycler() { DestroyNow(_blocker); }

std::unordered_map<const Engine::ComponentType*, Recycler::Pool>& Recycler::Pools()
{
    if (!_pools.empty())
        return _pools;
    _blocker = Blocker::MakeTemplate();
    _pools[&Engine::TypeOf<Blocker>()].Template = _blocker;
    for (const Recyclable& entry : _recyclables) {
        if (!entry.Template)
            continue;
        if (const Engine::Ref<IRecyclable> recyclable = entry.Template->Get<IRecyclable>())
            _pools[&dynamic_cast<Engine::Component&>(*recyclable).Type()].Template = entry.Template;
        else
            Engine::Log::Error("Missing IRecyclable component on " + entry.Template->Name());
    }
    return _pools;
}

Engine::SceneObject& Recycler::Root()
{
    if (!_root)
        _root = Loan::MakeRoot("Recycler");
    return *_root;
}

Element* Recycler::Take(const Engine::ComponentType& type)
{
    Pool& pool = Pools()[&type];
    Engine::Ref<Element> element = pool.Parked.Take();
    if (!element && pool.Template) {
        Park(*pool.Template);
        element = pool.Parked.Take();
    }
    if (!element) {
        Engine::Log::Error("[Recycler] There is no template for " + std::string(type.Name()));
        return nullptr;
    }
    Loan::Begin(element->Object());
    element->Object().RemoveParent().SetLocalScale(1).SetActive(true);
    if (auto* receivable = dynamic_cast<IReceivable*>(element.Get()))
        receivable->OnReceived();
    return element.Get();
}

void Recycler::Park(const Engine::SceneObject& source)
{
    Engine::SceneObject& copy = Copy(source, Root()).SetLocalPositionXY(0, 0);
    copy.SetName(source.Name() + " [Recyclable]");
    const Engine::Ref<IRecyclable> recyclable = copy.Get<IRecyclable>();
    auto* element = dynamic_cast<Element*>(recyclable.Get());
    if (!element) {
        Engine::Log::Error("[Recycler] " + copy.Name() + " is not an element.");
        Destroy(copy);
        return;
    }
    if (auto* creatable = dynamic_cast<ICreatable*>(element))
        creatable->OnCreate();
    copy.SetActive(false);
    Pools()[&element->Type()].Parked.Add(*element);
}

void Recycler::Release(const Engine::Ref<Element>& element)
{
    Recycler& recycler = Instance();
    const Engine::Ref<Engine::SceneObject> root = recycler.Root();
    if (!element || element->Parent() == root)
        return;
    Engine::SceneObject& object = element->Object();
    Loan::End(object);
    object.PutUnder(root).SetLocalPosition(Engine::Vector3(0));
    if (auto* releasable = dynamic_cast<IReleasable*>(element.Get()))
        releasable->OnReleased();
    recycler.Pools()[&element->Type()].Parked.Add(element);
    object.SetActive(false);
}

Engine::Task<> Recycler::FillPools()
{
    if (_state != State::None) {
        Engine::Log::Warning("[Recycler] Not necessary many call, current state is " + Engine::NameOf(_state));
        co_return;
    }
    _state = State::Initialization;
    int templates = 0;
    for (const Recyclable& entry : _recyclables) {
        if (!entry.Template)
            continue;
        for (int i = 0; i < entry.Count; ++i)
            Park(*entry.Template);
        if (++templates % 3 == 0)
            co_await Engine::NextFrame();
    }
    _state = State::Initialized;
}

} // namespace Ambrell::UI
