/*
 * Lends out elements and takes them back, so that they need not be made anew each time. A pool
 * belongs to one component type and holds its template and the copies parked under Root. Take
 * hands out a parked copy or has Park make one from the template, and Release parks it again.
 * FillPools makes copies in advance, spread over frames if asked to. The pools themselves are set
 * up by the first call of Pools, from _recyclables and a template for Blocker.
 */
#include "ui/recycler/Recycler.h"

#include "base/ObjectPool/Loan.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Waits.h"
#include "ui/views/Blocker.h"

#include <algorithm>

namespace Ambrell::UI
{

namespace
{

const Engine::ComponentType* RecyclableType(const Engine::Ref<Engine::SceneObject>& source)
{
    const Engine::Ref<IRecyclable> recyclable = source ? source->Get<IRecyclable>() : nullptr;
    return recyclable ? &dynamic_cast<Engine::Component&>(*recyclable).Type() : nullptr;
}

} // namespace

void Recycler::Recyclable::Describe(Engine::Fields<Recyclable>& fields)
{
    fields.Add<&Recyclable::Count, &Recyclable::Template>();
}

void Recycler::Describe(Engine::Fields<Recycler>& fields) { fields.Add<&Recycler::_recyclables>(); }

Recycler::~Recycler() { DestroyNow(_blocker); }

std::unordered_map<const Engine::ComponentType*, Recycler::Pool>& Recycler::Pools()
{
    // The pool of Blocker is always set up, so the map is empty only before the first call, even
    // if _recyclables has no entries.
    if (!_pools.empty())
        return _pools;
    _blocker = Blocker::MakeTemplate();
    _pools[&Engine::TypeOf<Blocker>()].Template = _blocker;
    for (const Recyclable& entry : _recyclables)
        AddPool(entry.Template);
    return _pools;
}

void Recycler::AddPool(const Engine::Ref<Engine::SceneObject>& source)
{
    if (const Engine::ComponentType* type = RecyclableType(source))
        _pools[type].Template = source;
    else if (source)
        Engine::Log::Error("Missing IRecyclable component on " + source->Name());
}

void Recycler::Add(const Engine::Ref<Engine::SceneObject>& source, const Engine::ComponentType& type)
{
    Recycler& recycler = Instance();
    const auto isOfType = [&](const Recyclable& entry) { return RecyclableType(entry.Template) == &type; };
    // One template for a type: another one would replace the first in its pool.
    if (std::ranges::any_of(recycler._recyclables, isOfType))
        return;
    recycler._recyclables.push_back({.Template = source});
    // Before the pools are set up, the entry is enough, since Pools will read it.
    if (!recycler._pools.empty())
        recycler.AddPool(source);
}

void Recycler::Trim()
{
    std::erase_if(Instance()._recyclables, [](const Recyclable& entry) { return !entry.Template; });
}

Engine::SceneObject& Recycler::Root()
{
    if (!_root)
        _root = Loan::MakeRoot("Recycler");
    return *_root;
}

Element* Recycler::Take(const Engine::ComponentType& type)
{
    // Park may add a pool to the map meanwhile. The reference stays valid, because
    // std::unordered_map does not move its elements when it grows.
    Pool& pool = Pools()[&type];
    Engine::Ref<Element> element = pool.Parked.Take();
    if (!element && pool.Template) {
        // Park files the copy by its own type, which is that of the template, so the next line
        // looks in the right pool.
        Park(*pool.Template);
        element = pool.Parked.Take();
    }
    if (!element) {
        Engine::Log::Error("[Recycler] There is no template for " + std::string(type.Name()));
        return nullptr;
    }
    Loan::Begin(element->Object());
    element->Object().RemoveParent().SetLocalScale(1).SetActive(true);
    // OnReceived finds the element active, at scale 1 and without a parent.
    if (auto* receivable = dynamic_cast<IReceivable*>(element.Get()))
        receivable->OnReceived();
    return element.Get();
}

bool Recycler::Park(const Engine::SceneObject& source)
{
    Engine::SceneObject& copy = Copy(source, Root()).SetLocalPositionXY(0, 0);
    copy.SetName(source.Name() + " [Recyclable]");
    const Engine::Ref<IRecyclable> recyclable = copy.Get<IRecyclable>();
    auto* element = dynamic_cast<Element*>(recyclable.Get());
    if (!element) {
        Engine::Log::Error("[Recycler] " + copy.Name() + " is not an element.");
        Destroy(copy);
        return false;
    }
    if (auto* creatable = dynamic_cast<ICreatable*>(element))
        creatable->OnCreate();
    copy.SetActive(false);
    Pools()[&element->Type()].Parked.Add(*element);
    return true;
}

void Recycler::Release(const Engine::Ref<Element>& element)
{
    Recycler& recycler = Instance();
    const Engine::Ref<Engine::SceneObject> root = recycler.Root();
    // What lies under the root is parked already. Parked twice, one element could be handed out to
    // two users.
    if (!element || element->Parent() == root)
        return;
    Engine::SceneObject& object = element->Object();
    Loan::End(object);
    object.PutUnder(root).SetLocalPosition(Engine::Vector3(0));
    // This runs before parking, so a Take from within OnReleased cannot hand out this very
    // element.
    if (auto* releasable = dynamic_cast<IReleasable*>(element.Get()))
        releasable->OnReleased();
    recycler.Pools()[&element->Type()].Parked.Add(element);
    object.SetActive(false);
}

Engine::Task<> Recycler::FillPools(Pause pause, std::function<void()> complete)
{
    // Only the first call does the work. A later one returns without calling complete, even while
    // the first is still waiting.
    if (_state != State::None) {
        Engine::Log::Warning("[Recycler] Not necessary many call, current state is " + Engine::NameOf(_state));
        co_return;
    }
    _state = State::Initialization;
    int templates = 0;
    // The list may change meanwhile.
    for (const std::vector<Recyclable> entries = _recyclables; const Recyclable& entry : entries) {
        if (!entry.Template)
            continue;
        for (int i = 0; i < entry.Count; ++i) {
            // The template may have gone during the pause after the previous copy.
            if (!entry.Template) {
                Engine::Log::Error("[Recycler] Some game object is missing");
                break;
            }
            if (Park(*entry.Template) && pause == Pause::AfterEachCopy)
                co_await Engine::NextFrame();
        }
        // With 7 templates it pauses after the third and the sixth. Entries without a template do
        // not count.
        if (++templates % 3 == 0 && pause == Pause::AfterThreeTemplates)
            co_await Engine::NextFrame();
    }
    _state = State::Initialized;
    if (complete)
        complete();
}

} // namespace Ambrell::UI
