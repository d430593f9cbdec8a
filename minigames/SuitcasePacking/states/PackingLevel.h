#pragma once

#include "minigames/SuitcasePacking/states/State.h"

namespace Tarmora::SuitcasePacking
{

// The player fills one layer of the suitcase.
class PackingLevel : public State, public Ambrell::DesignPatterns::IExitListener
{
public:
    // The layer is full, and its things have hopped.
    Engine::Event<> Packed;
    Engine::Event<> Unpacked;

    void OnEnter() override;
    void OnExit() override;

protected:
    PackingLevel(const Stage& stage, int level);

    // Lets the player at the table and at this layer, and shows the way from one to the other.
    void Open();

private:
    void ThingOnPressed() { HideHand(); }
    void SuitcaseLevelOnChanged(int emptyCellCount);
    Engine::Task<> Complete();

    int _level;
    bool _packed = false;
};

class PackingLevel1 final : public PackingLevel
{
public:
    explicit PackingLevel1(const Stage& stage) : PackingLevel(stage, 0) {}

    void OnEnter() override;
};

class PackingLevel2 final : public PackingLevel
{
public:
    explicit PackingLevel2(const Stage& stage) : PackingLevel(stage, 1) {}

    void OnEnter() override;
    void OnExit() override;

private:
    Engine::Task<> OpenWhenStrapsAreTight();
};

} // namespace Tarmora::SuitcasePacking
