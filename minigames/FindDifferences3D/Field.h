#pragma once

#include "engine/graphics/Camera.h"
#include "engine/tasks/Event.h"
#include "minigames/FindDifferences3D/CompletionIcon.h"
#include "minigames/FindDifferences3D/Difference.h"
#include "minigames/FindDifferences3D/ErrorIcon.h"

#include <map>

namespace Tarmora::FindDifferences3D
{

// What fields copy to mark a place.
struct MarkTemplates
{
    Engine::Ref<CompletionIcon> Found;
    Engine::Ref<ErrorIcon> Missed;

    static void Describe(Engine::Fields<MarkTemplates>& fields);
};

// One of the two dioramas. Its collider lies behind those of its differences: a press on it is a miss.
class Field final : public Engine::Component
{
public:
    // A difference was found here; the other field shows it, too.
    Engine::Event<> DifferenceFound;

    void Init(const MarkTemplates& marks);
    void StartGamePlay();
    void PauseOrResumeGamePlay(bool isPause);
    void Clear();

    int MaxCountDifferences() const { return static_cast<int>(_differences.size()); }

    static void Describe(Engine::Fields<Field>& fields);

private:
    void OnPointerPressed() override;
    void DifferenceOnClick(int id);
    void FindDifferences(int id);
    void ShowErrorIcon(const Engine::Vector3& position, const Engine::Vector3& angles);

    Engine::Ref<Field> _comparedField;

    std::map<int, Engine::Ref<Difference>> _differences;
    MarkTemplates _marks;
    Engine::Ref<Engine::Camera> _camera;
    bool _isStartGame = false;
    bool _isPause = false;
};

} // namespace Tarmora::FindDifferences3D
