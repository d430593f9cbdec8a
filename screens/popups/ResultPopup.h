#pragma once

#include "screens/popups/ChoreographedPopup.h"
#include "ui/input/Controls.h"

namespace Ambrell::UI
{

class Text;

} // namespace Ambrell::UI

namespace Tarmora
{

class GiftViewController;
class LevelStatisticsElement;

// Shows how far a level has brought the player: the gift that fills or, once the loop has none left, a smiley over the
// row of levels. Unless a keepsake waits for an answer, it closes after a moment or at a tap.
class ResultPopup : public ChoreographedPopup, public Ambrell::UI::IClickable
{
public:
    void OnClick() final;

    static void Describe(Engine::Fields<ResultPopup>& fields);

protected:
    static constexpr float AnimationDuration = 0.4f;

    bool IsShowGift() const;
    bool IsReward() const;

    // Two steps of the opening: the row appears in the holder, and later the level's square is ticked off.
    void ShowLevelRow(const Engine::TweenSequence& opening, Engine::SceneObject& holder, float rowTime, float tickTime);

    // Overrides of these call them.
    void OnCreate() override;
    void OnCloseStart() override;

    Engine::Ref<GiftViewController> _giftViewController;
    Engine::Ref<Ambrell::UI::Text> _topText;
    Engine::Ref<Engine::SceneObject> _smileTransform;

    // In its loop: the one that has just ended.
    int _currentLevel = 0;

private:
    static constexpr float NextButtonDelay = 0.8f;

    void OnOpenComplete() final;
    Engine::Task<> CloseAfterPause();

    Engine::Ref<LevelStatisticsElement> _levelStatisticsElement;
    bool _isCanTap = false;
};

} // namespace Tarmora
