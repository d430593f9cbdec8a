/*
 * Copies a level from its template, joins the fields in the copy to one count, and reports when
 * that count is full. Init comes first, then StartGame; from there a field's DifferenceFound runs
 * FieldOnDifferenceFound, and the last find raises Completed. Clear undoes Init and also zeroes
 * the finds, which Init does not.
 */
#include "minigames/FindDifferences3D/GameController.h"

#include "engine/objects/Values.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FindDifferences3D
{

using namespace Engine;

void GameController::Describe(Fields<GameController>& fields)
{
    fields.Add<&GameController::_fieldsTransform, &GameController::_uiPanel, &GameController::_marks>();
}

void GameController::Init(const SceneObject& optionTemplate)
{
    _option = Copy(optionTemplate, _fieldsTransform);
    _fields = _option->FindAll<Field>();
    for (const Ref<Field>& field : _fields) {
        field->Init(_marks);
        field->DifferenceFound.Add<&GameController::FieldOnDifferenceFound>(*this);
    }
    // A find counts once, though it shows in every field.
    if (!_fields.empty())
        _maxCountDifferences = _fields.front()->MaxCountDifferences();
    _uiPanel->Init(_maxCountDifferences, 0.74f);
}

void GameController::StartGame()
{
    _uiPanel->Show();
    for (const Ref<Field>& field : _fields)
        field->StartGamePlay();
}

void GameController::PauseOrResumeGamePlay(bool isPause)
{
    for (const Ref<Field>& field : _fields)
        field->PauseOrResumeGamePlay(isPause);
}

void GameController::FieldOnDifferenceFound()
{
    // With 5 differences, the fifth find makes 5 >= 5. The panel hides half a second later, in
    // real time.
    if (++_countDifferencesFound >= _maxCountDifferences) {
        Completed();
        CallAfter(0.5f, *_uiPanel, &BaggageSorting::UIPanel::Hide).InRealTime();
    }
    _uiPanel->UpdateInfo(true);
}

void GameController::Clear()
{
    Completed.Clear();
    // The handlers go while the fields are still listed; the copy that holds the fields is
    // destroyed last.
    for (const Ref<Field>& field : _fields) {
        field->DifferenceFound.Remove<&GameController::FieldOnDifferenceFound>(*this);
        field->Clear();
    }
    _fields.clear();
    _maxCountDifferences = _countDifferencesFound = 0;
    Destroy(_option);
}

} // namespace Tarmora::FindDifferences3D
