/*
 * Hands the core's classes to the engine as template arguments, components to one registry and
 * assets to another, and then lets the object pools register theirs. It needs the full definition
 * of each listed class, hence the many includes.
 */
#include "core/Register.h"

#include "core/config/DefaultGameModeConfig.h"
#include "core/config/GameConfig.h"
#include "core/config/GameModeConfigs.h"
#include "core/config/LevelCycleConfig.h"
#include "core/config/SceneLoader.h"
#include "core/kit/BaseRayCastTarget.h"
#include "core/kit/Character.h"
#include "core/kit/DoneButton.h"
#include "core/kit/Drag3D.h"
#include "core/kit/DrawLine.h"
#include "core/kit/Drift.h"
#include "core/kit/ExplosionPoint.h"
#include "core/kit/GameEvent.h"
#include "core/kit/GameEventObserver.h"
#include "core/kit/GridController.h"
#include "core/kit/PremiumButtonView.h"
#include "core/kit/PremiumIndicator.h"
#include "core/kit/PremiumItem.h"
#include "core/kit/ProgressBar.h"
#include "core/kit/SimpleInputManager.h"
#include "core/kit/SmileIndicator.h"
#include "core/kit/SmilesProgressBar.h"
#include "core/kit/SpriteReplaceCheckBox.h"
#include "core/kit/TapArea.h"
#include "core/kit/TutorialHand.h"
#include "core/kit/UIPanel.h"
#include "core/publisher/AdvertisementPicture.h"
#include "core/publisher/QuorvikApp.h"
#include "core/services/ObjectPools.h"
#include "engine/objects/Values.h"

namespace Tarmora
{

// A new class that data files are to name has to be added to the list of its kind. Has to run
// before such files are read.
void RegisterCore()
{
    // What mini-games share.
    Engine::ComponentTypes::Add<BaggageSorting::Indicator, BaggageSorting::UIPanel, Character,
                                Dialog::GameEventObserver, Drag3D, DrawLine, Drift, ExplosionPoint, GridController,
                                FoodDiscovery::DoneButton, FoodDiscovery::PremiumItem, PremiumButtonView,
                                PremiumIndicator, ProgressBar, SimpleInputManager, SmileIndicator, SmilesProgressBar,
                                Bistrova::SpriteReplaceCheckBox, TapArea, WeightSuitcases::TutorialHand>();
    Engine::ComponentTypes::Add<SeatingPeople::BaseRayCastTarget>();
    // Goes to the asset types, although its observer above is a component: the two registries are
    // separate.
    Engine::AssetTypes::Add<Dialog::GameEvent>();

    Engine::ComponentTypes::Add<AdvertisementPicture>();
    // These are assets and not parts of scene objects; DefaultGameModeConfig, for one, derives
    // from Engine::Asset through BaseGameModeConfig. DefaultGameModeOption needs no entry, since
    // its config holds it by value in a list and it describes its own fields.
    Engine::AssetTypes::Add<DefaultGameModeConfig, GameConfig, GameModeConfigs, LevelCycleConfig, QuorvikApp,
                            SceneLoader>();
    // Called from here so that one call to RegisterCore covers the pools as well.
    Ambrell::ObjectPool::RegisterPools();
}

} // namespace Tarmora
