#pragma once

#include "core/kit/UIPanel.h"
#include "minigames/FindDifferences3D/Field.h"

#include <vector>

namespace Tarmora::FindDifferences3D
{

// Builds a level from its template, and counts what the player finds.
class GameController final : public Engine::Component
{
public:
    // Everything was found.
    Engine::Event<> Completed;

    void Init(const Engine::SceneObject& optionTemplate);
    void StartGame();
    void PauseOrResumeGamePlay(bool isPause);
    // Takes the level away.
    void Clear();

    static void Describe(Engine::Fields<GameController>& fields);

private:
    void FieldOnDifferenceFound();

    Engine::Ref<Engine::SceneObject> _fieldsTransform; // where the level is put
    Engine::Ref<BaggageSorting::UIPanel> _uiPanel;
    MarkTemplates _marks;

    Engine::Ref<Engine::SceneObject> _option;
    std::vector<Engine::Ref<Field>> _fields;
    int _maxCountDifferences = 0;
    int _countDifferencesFound = 0;
};

} // namespace Tarmora::FindDifferences3D
