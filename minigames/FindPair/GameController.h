#pragma once

#include "engine/graphics/ParticleSystem.h"
#include "engine/tasks/Task.h"
#include "minigames/FindPair/Grid.h"
#include "screens/views/FadeScreen.h"

#include <chrono>

namespace Tarmora::FindPair
{

// Deals a block, compares the cards that are turned, and counts the pairs. After the last one some options offer a
// second, larger block for a video.
class GameController final : public Engine::Component
{
public:
    // The last block is cleared, or the offer was declined.
    Engine::Event<> Completed;

    void Init(const Option& option, GameModeConfig::CardDataByType cardData, const PremiumData& premiumData);
    // From now on the cards can be turned.
    void OnLoaded() { _isStartGame = true; }
    // Takes the cards away, and forgets who listens.
    void Clear();
    // Ends what the level still awaits: no offer follows, and no completion.
    void SkipLevel();

    static void Describe(Engine::Fields<GameController>& fields);

private:
    static constexpr const char* NameCard = "premium_card_find_pair";
    static constexpr const char* TypeMode = "premium_cards";
    static constexpr std::chrono::milliseconds AwaitFinishAnimation{400};

    void OnDestroyed() override;

    void Fill(const std::vector<CardType>& cardTypes, const std::shared_ptr<Engine::Texture>& texture, bool isAnimate);
    Engine::Task<> CardOnClick(Engine::Ref<Card> card);
    void Compare(Card& first, Card& second);
    // The end of a block: the offer if one is due, else the end of the level.
    Engine::Task<> ShowSpecialPopup();

    void MakeOffer();
    void OnUpgradeClick();
    Engine::Task<> GetReward();
    // Also ends the levels that offer nothing.
    Engine::Task<> OnCancelClick();
    void ShowFade(int layer);
    void HideFade();

    Engine::Ref<Grid> _grid;
    Engine::Ref<Engine::ParticleSystem> _fx;
    Engine::Ref<Engine::SceneObject> _camerasParent;
    Engine::Ref<Engine::SceneObject> _tableTransform;

    // Where the first card of a pair flies, in the grid. The second lands below it.
    Engine::Vector3 _targetPosTopCard{0, 0.1f, 0};
    Option _option;
    GameModeConfig::CardDataByType _cardData;
    PremiumData _premiumData;
    // The open card that waits for its partner.
    Engine::Ref<Card> _currentCard;
    // On loan from the offer until the scene goes.
    Engine::Ref<FadeScreen> _fadeScreen;
    int _maxCountPairs = 0;
    int _currentPairs = 0;
    bool _isStartGame = false;
    bool _isUseSpecialOffer = false;
};

} // namespace Tarmora::FindPair
