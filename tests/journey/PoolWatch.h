#pragma once

#include "engine/objects/SceneObject.h"

#include <map>
#include <set>
#include <string>
#include <utility>
#include <vector>

namespace Tarmora::Test
{

// Compares everything that comes back into a pool with a fresh copy of its template, so that nothing which one user did
// to it reaches the next.
class PoolWatch
{
public:
    // After every frame.
    void Look();

    // "[Characters]/Lady/Hips scale: [2, 2, 2], not [1, 1, 1]". Each is told once.
    std::vector<std::string> TakeFindings() { return std::exchange(_findings, {}); }
    // How many things were compared, by the name of their pool.
    const std::map<std::string, int>& Compared() const { return _compared; }

private:
    // Values by what they are the values of.
    using Traits = std::map<std::string, std::string>;

    void LookInto(Engine::SceneObject& pool);
    void Compare(const Engine::SceneObject& thing, Engine::SceneObject& pool);

    std::map<std::string, std::vector<Engine::Ref<Engine::SceneObject>>> _resting;
    std::map<std::string, Traits> _fresh;
    std::map<std::string, int> _compared;
    std::set<std::string> _told;
    std::vector<std::string> _findings;
};

} // namespace Tarmora::Test
