#pragma once

#include "minigames/SeatingPeople/LevelInstance.h"
#include "minigames/SeatingPeople/Publication.h"
#include "screens/views/FadeScreen.h"
#include "ui/input/Controls.h"
#include "ui/views/ViewParam.h"

namespace Tarmora::SeatingPeople
{

// The feed: three photos from business class, which pop in over the dimmed cabin and are tapped away.
class InstagramPanel final : public Engine::Component, public Ambrell::UI::IClickable
{
public:
    void Init();
    // Puts it on the screen, where it can't be seen yet but takes every touch.
    void SetData(const LevelInstance::InstagramData& instagramData);
    // Far above the screen.
    void Park();
    // Raises the parameter's Closed when it has gone again. Does nothing while it is shown.
    Engine::Task<> Show(std::shared_ptr<Ambrell::UI::ViewParam> viewParam);
    Engine::Task<> Hide();

    void OnClick() override;

    static void Describe(Engine::Fields<InstagramPanel>& fields);

private:
    void OnDestroyed() override { ReleaseFadeScreen(); }
    void ReleaseFadeScreen();

    Engine::Ref<Publication> _leftTopPublication, _rightTopPublication, _centerPublication;
    Engine::Ref<Ambrell::UI::Text> _tapToContinueText;

    Engine::Ref<FadeScreen> _fadeScreen;
    std::shared_ptr<Ambrell::UI::ViewParam> _viewParam;
    bool _isShow = false;
    bool _isCanClose = false;
};

} // namespace Tarmora::SeatingPeople
