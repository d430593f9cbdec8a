/*
 * Makes the screen classes known to the engine by type and tells pages, popups and message boxes
 * where their templates lie. One ViewList for each family serves both ends: RegisterScreens
 * registers its types, and the family's Initialization builds its map of paths from the same list.
 * A new view therefore needs one entry in its list, while a component that belongs to no family is
 * added by hand in RegisterScreens.
 */
#include "screens/Register.h"

#include "engine/objects/ComponentType.h"
#include "screens/boxes/InternetCheckMessageBox.h"
#include "screens/boxes/RateUsMessageBox.h"
#include "screens/gameplay/GamePlayPage.h"
#include "screens/gameplay/LevelEnd.h"
#include "screens/gameplay/TransitionAnimation.h"
#include "screens/gift/ChestBounceAnimation.h"
#include "screens/gift/GiftView.h"
#include "screens/gift/GiftViewController.h"
#include "screens/hud/StarsPanel.h"
#include "screens/hud/TaskView.h"
#include "screens/menu/CharacterPreview.h"
#include "screens/menu/MainPage.h"
#include "screens/menu/MainSceneController.h"
#include "screens/menu/ShelfCell.h"
#include "screens/offers/AirplaneSeatUpgradePopup.h"
#include "screens/offers/CardSpecialOffer.h"
#include "screens/offers/CardSpecialOfferPopup.h"
#include "screens/offers/Roulette.h"
#include "screens/offers/RoulettePopup.h"
#include "screens/offers/VipLoopPopup.h"
#include "screens/popups/ChancePopup.h"
#include "screens/popups/DefeatPopup.h"
#include "screens/popups/GiftVictoryPopup.h"
#include "screens/settings/SettingsPopup.h"
#include "screens/start/LoadingPage.h"
#include "screens/start/SplashScreen.h"
#include "screens/views/Button.h"
#include "screens/views/FadeScreen.h"
#include "screens/views/MessageBox.h"
#include "screens/views/Page.h"
#include "screens/views/Popup.h"
#include "screens/views/PopupMessage.h"
#include "screens/wheel/DailyWheel.h"
#include "screens/wheel/WheelButton.h"
#include "screens/wheel/WheelPage.h"
#include "screens/widgets/CancelButtonView.h"
#include "screens/widgets/LevelStatisticsElement.h"
#include "screens/widgets/PerfectSmileElement.h"
#include "screens/widgets/PressButton.h"
#include "screens/widgets/SadSmileElement.h"
#include "screens/widgets/ShineElement.h"

namespace Tarmora
{

namespace
{

// The views of one family. Each has a template of its own name in the family's folder.
template<class... Views>
struct ViewList
{
    // Folds over the comma, so Add runs once for each type, in the order of the list.
    static void Register() { (Engine::ComponentTypes::Add<Views>(), ...); }

    // Joins folder and type name as they are, so the folder has to end with a slash: "UI/Popup/"
    // and DefeatPopup give "UI/Popup/DefeatPopup". Renaming a view class thus means renaming its
    // template too. With an empty list the fold vanishes and the folder goes unused, hence the
    // attribute.
    static Ambrell::UI::ViewPaths In([[maybe_unused]] const std::string& folder)
    {
        Ambrell::UI::ViewPaths paths;
        ((paths[Engine::TypeOf<Views>()] = folder + Ambrell::UI::ViewType(Engine::TypeOf<Views>()).Name()), ...);
        return paths;
    }
};

using Pages = ViewList<MainPage, LoadingPage, GamePlayPage, WheelPage>;

using Popups = ViewList<GiftVictoryPopup, DefeatPopup, ChancePopup, CardSpecialOfferPopup, AirplaneSeatUpgradePopup,
                        RoulettePopup, VipLoopPopup, SettingsPopup>;

using MessageBoxes = ViewList<InternetCheckMessageBox, RateUsMessageBox>;

} // namespace

void RegisterScreens()
{
    Pages::Register();
    Popups::Register();
    MessageBoxes::Register();

    // These are in none of the three families, so they are registered without getting a template
    // path.
    Engine::ComponentTypes::Add<Ambrell::UI::SplashScreen, LevelEnd, TransitionAnimation>();

    // What results and offers are made of.
    Engine::ComponentTypes::Add<CancelButtonView, CardSpecialOffer, ChestBounceAnimation, GiftView, GiftViewController,
                                PerfectSmileElement, PressButton, SadSmileElement, ShineElement>();

    // The games of chance.
    Engine::ComponentTypes::Add<DailyWheel, Roulette, WheelButton>();

    // What all views share.
    Engine::ComponentTypes::Add<Ambrell::UI::Button, FadeScreen, PopupMessage>();
    // LevelProgressIndicator, like CharacterRewardItem below, has no header of its own name among
    // the includes; it comes in through one of the others.
    Engine::ComponentTypes::Add<LevelProgressIndicator, LevelStatisticsElement, StarsPanel, TaskView>();

    // The traveller's room.
    Engine::ComponentTypes::Add<CharacterPreview, CharacterRewardItem, MainSceneController, ShelfCell>();
}

} // namespace Tarmora

namespace Ambrell::UI
{

// This and the next two definitions use the lists above, which live in an unnamed namespace, so
// they can't move to another source file without them.
void Page::Initialization()
{
    TypePath = Tarmora::Pages::In("UI/Page/");
    // Both paths are spelled out and have to equal what In makes for these two classes. If the
    // folder or a class is renamed, change them here as well.
    LoadingPagePath = "UI/Page/LoadingPage";
    MainPagePath = "UI/Page/MainPage";
}

void Popup::Initialization() { TypePath = Tarmora::Popups::In("UI/Popup/"); }

void MessageBox::Initialization() { TypePath = Tarmora::MessageBoxes::In("UI/MessageBox/"); }

} // namespace Ambrell::UI
