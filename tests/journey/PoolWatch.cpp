/*
 * Finds what use has left behind on pooled things. Look passes the pools in the loaded scenes to
 * LookInto, which picks the things that have come to rest since the last look, and Compare holds
 * each against a fresh copy of its template. Both are turned into named texts, called traits, so
 * that objects, components and fields are compared in one way. Fresh traits are kept by path, and
 * a difference is told once.
 */
#include "tests/journey/PoolWatch.h"

#include "base/FxManager/FxManager.h"
#include "core/services/ObjectPools.h"
#include "engine/animation/Animator.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/Blocker.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <regex>

namespace Tarmora::Test
{

using namespace Engine;
using namespace Ambrell::ObjectPool;
using Ambrell::PoolableFx;
using Ambrell::UI::Recycler;

namespace
{

using Traits = std::map<std::string, std::string>;

// --- Fresh copies ---

template<class Pool>
SceneObject& FreshItem(const SceneObject& thing, SceneObject& pool)
{
    using Item = Pool::Item;
    // The thing carries the key of its template. The key's type is taken from the pool's Item, so
    // one function serves several pools.
    const auto key = thing.Get<PoolableComponent>()->Key<decltype(Item::Key)>();
    return Copy(*std::ranges::find(Pool::Instance().Items, key, &Item::Key)->Template.Get(), pool);
}

SceneObject& FreshEffect(const SceneObject& thing, SceneObject& pool)
{
    const auto& effects = Ambrell::FxManager::Instance().Effects;
    SceneObject& copy =
        Copy(*std::ranges::find(effects, thing.Get<PoolableFx>()->Name(), &Ambrell::Fx::Name)->Template, pool);
    // It waits to be played.
    for (const Ref<ParticleSystem>& system : copy.FindAll<ParticleSystem>()) {
        // Settings of the template that would start it by itself are turned off, as the comparison
        // is with an effect at rest.
        system->PlaysWhenActivated = false;
        system->Reset();
    }
    for (const Ref<TrailRenderer>& trail : copy.FindAll<TrailRenderer>())
        trail->SetEnabled(false);
    return copy;
}

SceneObject& FreshElement(const SceneObject& thing, SceneObject& pool)
{
    // Gives the address of the type's description, found by way of the interface that elements
    // share. Two elements are of one class if the addresses are equal.
    const auto classOf = [](const SceneObject& object) {
        return &dynamic_cast<const Component&>(*object.Get<Ambrell::UI::IRecyclable>()).Type();
    };
    for (const Recycler::Recyclable& entry : Recycler::Recyclables())
        if (classOf(*entry.Template) == classOf(thing))
            return Copy(*entry.Template, pool);
    throw std::runtime_error(thing.Path() + " has no template");
}

// By the name of the object under which a pool keeps its things.
const std::map<std::string, SceneObject& (*)(const SceneObject& thing, SceneObject& pool)> MakersOfFresh = {
    {"[Characters]", FreshItem<Characters>},
    {"[EmojiList]", FreshItem<EmojiList>},
    {"[SpecialOffers]", FreshItem<SpecialOffers>},
    {"[CharacterRewards]", FreshItem<CharacterRewards>},
    {"[BaggageSortingCharacters]", FreshItem<BaggageSortingCharacters>},
    {"[BaggageSortingProducts]", FreshItem<BaggageSortingProducts>},
    {"FXsPool", FreshEffect},
    {"Recycler", FreshElement},
};

// --- Traits ---

template<class T>
std::string Show(const T& value)
{
    return ValueTypeOf<T>().Show(&value);
}

// Namesakes share a line.
void Note(Traits& traits, const std::string& trait, std::string_view value)
{
    // Two children named "Dot" on layers 0 and 5 give one line, "0 and 5". A lost namesake
    // therefore shows up as a changed value.
    std::string& line = traits[trait];
    line.append(line.empty() ? "" : " and ").append(value);
}

void AddComponent(Traits& traits, const std::string& path, Component& component)
{
    // The pools' own marks.
    if (dynamic_cast<PoolableComponent*>(&component) || dynamic_cast<PoolableFx*>(&component))
        return;
    // IsFilledIn matches this form: path, space, type, then a dot and the field. A change here has
    // to be made in its pattern too.
    const std::string name = path + " " + std::string(component.Type().Name());
    Note(traits, name, component.IsEnabled() ? "on" : "off");
    // Asking gives a renderer without materials its usual one, as drawing does.
    if (const auto* renderer = dynamic_cast<Renderer*>(&component))
        Note(traits, name + " slots", Show(renderer->SlotCount()));
    // Goes by the description of the type, so a field added there is compared without a change
    // here.
    for (const Field& field : component.Type().Fields().Fields)
        Note(traits, name + "." + std::string(field.Name), field.Type->Show(field.In(ComponentType::Whole(component))));
    if (const auto* animator = dynamic_cast<Animator*>(&component))
        Note(traits, name + " state", animator->State());
    if (const auto* particles = dynamic_cast<ParticleSystem*>(&component))
        Note(traits, name + " plays", Show(particles->IsPlaying()));
}

// What an animator moves, it sets anew before the next picture.
ClipJoint AnimatedPartsOf(const SceneObject& object)
{
    // Joints are matched by the bare name, not the path, and the animator's own object goes by
    // ".". The first match counts; without one the joint is empty.
    if (const Ref<Animator> animator = object.FindAbove<Animator>(); animator && animator->Controller())
        for (const ClipJoint& joint : animator->Controller()->Joints)
            if (joint.Name == (&animator->Object() == &object ? "." : object.Name()))
                return joint;
    return {};
}

void AddObject(Traits& traits, const std::string& path, const SceneObject& object)
{
    const ClipJoint animated = AnimatedPartsOf(object);
    if (!animated.IsMoved)
        Note(traits, path + " position", Show(object.LocalPosition()));
    // Shown by where it takes a vector, because a quaternion and its negative are the same turn
    // with different numbers.
    if (!animated.IsTurned)
        Note(traits, path + " turn", Show(object.LocalRotation() * Vector3(1, 2, 3)));
    if (!animated.IsScaled)
        Note(traits, path + " scale", Show(object.LocalScale()));
    Note(traits, path + " layer", Show(object.Layer()));
    Note(traits, path + " active", Show(object.IsActive()));
    for (Component* component : object.Components())
        AddComponent(traits, path, *component);
    // The thing itself has an empty path, so its traits begin with a space, as in " position", and
    // those of a child with "/Name".
    for (const SceneObject* child : object.Children())
        AddObject(traits, path + "/" + child->Name(), *child);
}

Traits TraitsOf(const SceneObject& thing)
{
    Traits traits;
    AddObject(traits, "", thing);
    // Whoever takes it says where it stands.
    traits.erase(" position");
    return traits;
}

// The interface's elements are blanks, which everybody who takes one fills in, places and shows anew.
bool IsFilledIn(const std::string& trait)
{
    // All of it applies to things below "Recycler/" alone. "Recycler/Row/Icon position" is let
    // off, while "Recycler/Row/Icon active" is still told.
    static const std::regex blanks(
        R"(^Recycler/(.*( (position|turn|scale|layer)|\._\w*([sS]prite|Icon|[cC]olor|Width|size|value))$)"
        R"(|.*Indicator.*/Line active$|Pencil.*_castsShadow$|MessageView.*/Text))");
    return std::regex_search(trait, blanks);
}

// The same text, but for what rounding does to its numbers.
bool AreAlike(const char* one, const char* other)
{
    while (*one && *other) {
        // A minus counts as part of a number only if a digit follows it.
        const auto beginsNumber = [](const char* text) { return std::isdigit(text[*text == '-' ? 1 : 0]); };
        if (beginsNumber(one) && beginsNumber(other)) {
            char *oneEnd = nullptr, *otherEnd = nullptr;
            // "(1, 2.0004)" is like "(1, 2)": the brackets and commas are compared by character,
            // the numbers as a whole with a tolerance of 0.001.
            if (std::abs(std::strtod(one, &oneEnd) - std::strtod(other, &otherEnd)) > 1e-3)
                return false;
            one = oneEnd;
            other = otherEnd;
        } else if (*one++ != *other++) {
            return false;
        }
    }
    // Both must have come to their end: "1" isn't like "1 and 2".
    return *one == *other;
}

} // namespace

// Meant to be called after each frame, since things are noticed by what has changed between two
// looks.
void PoolWatch::Look()
{
    for (const auto& scene : Scene::Loaded())
        for (SceneObject* root : scene->Roots())
            if (MakersOfFresh.contains(root->Name()))
                LookInto(*root);
}

void PoolWatch::LookInto(SceneObject& pool)
{
    // Empty at the first look, so whatever already rests in the pool then is compared as well.
    std::vector<Ref<SceneObject>>& resting = _resting[pool.Name()];
    // The usual case, where the same things rest in the same order, ends here without copying a
    // list.
    if (std::ranges::equal(resting, pool.Children(), {}, &Ref<SceneObject>::Get))
        return;
    const std::vector<Ref<SceneObject>> before =
        std::exchange(resting, {pool.Children().begin(), pool.Children().end()});
    // Goes through the list just stored and not the pool's children, as Compare puts a copy into
    // the pool for a moment. Things that have merely changed places are passed over.
    for (const Ref<SceneObject>& thing : resting)
        if (std::ranges::find(before, thing) == before.end() && !thing->Get<Ambrell::UI::Blocker>())
            Compare(*thing, pool);
}

void PoolWatch::Compare(const SceneObject& thing, SceneObject& pool)
{
    // Counted whether or not a difference is found, so that a test can tell a pool without
    // findings from one that wasn't looked into.
    ++_compared[pool.Name()];
    const std::string name = thing.Path();
    // Things with the same path share the traits of one fresh copy, which is made when the first
    // of them comes to rest.
    if (!_fresh.contains(name)) {
        SceneObject& copy = MakersOfFresh.at(pool.Name())(thing, pool);
        // The name has to be the same, as joints are found by it, and the copy is switched off
        // like a thing at rest, since being active is a trait too.
        copy.SetName(thing.Name());
        copy.SetActive(false);
        _fresh[name] = TraitsOf(copy);
        // Gone before the next look, which would otherwise take the copy for a thing that has come
        // to rest.
        DestroyNow(copy);
    }

    // Copies, so that the "none" entries added below don't get into the kept traits.
    Traits fresh = _fresh[name], used = TraitsOf(thing);
    // What is missing on either side reads "none", here for the used thing and in the loop below
    // for the fresh one. A component that was added or lost is thus a difference like any other.
    for (const auto& [trait, value] : fresh)
        used.try_emplace(trait, "none");
    for (const auto& [trait, value] : used) {
        const std::string& expected = fresh.try_emplace(trait, "none").first->second;
        // A difference is marked as told even if IsFilledIn lets it off, so the pattern is tried
        // once for each trait that differs.
        if (!AreAlike(value.c_str(), expected.c_str()) && _told.insert(name + trait).second &&
            !IsFilledIn(name + trait))
            _findings.push_back(name + trait + ": " + value + ", not " + expected);
    }
}

} // namespace Tarmora::Test
