/*
 * Orders objects by climbing their parent links; nothing is stored, so the cost grows with their
 * depth.
 */
#include "engine/physics/TreeOrder.h"

#include "engine/objects/Scene.h"

#include <algorithm>

namespace Engine
{

namespace
{

// A scene that is not among the loaded ones gets their count, and so comes last.
std::ptrdiff_t SceneIndex(const SceneObject& root)
{
    return std::ranges::find(Scene::Loaded(), root.OwnScene(), &std::unique_ptr<Scene>::get) - Scene::Loaded().begin();
}

} // namespace

int DepthOf(const SceneObject& object)
{
    int depth = 0;
    for (const SceneObject* above = object.Parent().Get(); above; above = above->Parent().Get())
        ++depth;
    return depth;
}

bool ComesBefore(const SceneObject& one, const SceneObject& other)
{
    const SceneObject* a = &one;
    const SceneObject* b = &other;
    // The deeper one is lifted to the other's level: depths 5 and 3 move a up twice and leave b.
    const int difference = DepthOf(one) - DepthOf(other);
    for (int i = 0; i < difference; ++i)
        a = a->Parent().Get();
    for (int i = 0; i < -difference; ++i)
        b = b->Parent().Get();
    // One of them stands above the other.
    if (a == b)
        return difference < 0;
    // Both are equally deep, so they run out of parents together and the loop ends at the roots at
    // the latest.
    while (a->Parent() != b->Parent()) {
        a = a->Parent().Get();
        b = b->Parent().Get();
    }
    if (!a->Parent() && a->OwnScene() != b->OwnScene())
        return SceneIndex(*a) < SceneIndex(*b);
    return a->Index() < b->Index();
}

} // namespace Engine
