/*
 * Spins a wheel to a sector drawn beforehand and reports the prize when it comes to rest. Init
 * readies it for a showing: the wheel twitches until RotateWheel kills that loop, disables the
 * button, and picks sector and reward together, which the tween then plays out through TurnTo. A
 * tap on the premium wheel while it isn't Available raises VipButtonClicked instead and leaves the
 * spin to the listener. Apart from this, OnFixedUpdate runs a light round the lamps.
 */
#include "screens/wheel/DailyWheel.h"

#include "base/Text/Text.h"
#include "base/TextLocalizationCore/Texts.h"
#include "core/VibrationManager.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Random.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "engine/tweens/TweenValue.h"
#include "screens/wheel/WheelButton.h"

#include <cmath>

namespace Tarmora
{

using namespace Engine;

namespace
{

constexpr float SectorAngle = 60;
constexpr float RunUpAngle = 6 * 360;
// The last sector is only for show.
constexpr int WinningSectors = 5;
// The hand feels a sector go by within so many degrees.
constexpr float ClickAngle = 5;

} // namespace

void DailyWheel::Describe(Fields<DailyWheel>& fields)
{
    fields.Add<&DailyWheel::_rotatingWheel, &DailyWheel::_button, &DailyWheel::ButtonText, &DailyWheel::_isPremium,
               &DailyWheel::_lamps, &DailyWheel::_coolDown, &DailyWheel::_defaultColor, &DailyWheel::_emitedColor>();
}

void DailyWheel::OnCreated()
{
    _button->Click.Add<&DailyWheel::OnButtonClicked>(*this);
    for (const Ref<MeshRenderer>& lamp : _lamps)
        lamp->SetColor(Property::Color, _defaultColor);
}

void DailyWheel::Init()
{
    SetButtonEnabled(true);
    // Undoes the small scale that the page's countdown gives this label.
    ButtonText->SetScale(1);
    ButtonText->SetValue(Ambrell::Localization::Texts::Spin);
    Available = !_isPremium;
    _nextEmit = Clock::Time() + _coolDown;
    SetEnabled(!_isPremium);
    Twitch();
}

void DailyWheel::SetEnabled(bool isEnabled) { Object().SetActive(isEnabled); }
void DailyWheel::SetButtonEnabled(bool isEnabled) { _button->SetEnabled(isEnabled); }

void DailyWheel::Twitch()
{
    _twitchSeq.Kill();
    // A spin or a killed twitch leaves the wheel turned, and the swings below are meant about 0.
    _rotatingWheel->SetLocalRotation(Vector3(0));
    _twitchSeq = Sequence()
                     .AppendInterval(1)
                     .Append(RotateLocal(_rotatingWheel, {0, 0, 12}, 0.25f))
                     .Append(RotateLocal(_rotatingWheel, {0, 0, -7}, 0.2f))
                     .Append(RotateLocal(_rotatingWheel, {0, 0, 3}, 0.1f))
                     .Append(RotateLocal(_rotatingWheel, {0, 0, 0}, 0.05f))
                     .Loops(Endless);
}

void DailyWheel::OnButtonClicked()
{
    if (Available)
        RotateWheel();
    else if (_isPremium)
        VipButtonClicked();
}

void DailyWheel::RotateWheel()
{
    if (_sequence)
        return;
    _twitchSeq.Kill();
    SetButtonEnabled(false);
    const int sector = Random::Whole(0, WinningSectors);
    _reward = (_isPremium ? _vipRewards : _commonRewards).at(static_cast<std::size_t>(sector));
    // Sector 2 stops at 2160 + 120 = 2280 degrees, and pays 20 on the common wheel or 90 on the
    // premium one.
    _targetRotation = RunUpAngle + SectorAngle * static_cast<float>(sector);
    _sequence =
        TweenFromTo(*this, 0, _targetRotation, RotationDuration, &DailyWheel::TurnTo).OnCompleted(*this, [this] {
            // First, so that listeners find the wheel already spent.
            Available = false;
            RotationFinished(_reward, _isPremium);
        });
}

void DailyWheel::TurnTo(float angle)
{
    _rotatingWheel->SetLocalRotation(Vector3(0, 0, angle));
    // The remainder is the signed way to the nearest multiple of 60: 118 gives -2 and is felt, 80
    // gives 20 and isn't. The resting angle is such a multiple too, and the first test leaves it
    // out.
    if (angle < _targetRotation && std::abs(std::remainder(angle, SectorAngle)) <= ClickAngle)
        VibrationManager::Vibrate(Ambrell::HapticType::LightImpact);
}

void DailyWheel::OnFixedUpdate()
{
    if (_lamps.empty() || Clock::Time() < _nextEmit)
        return;
    // The size is added first because the index is unsigned: with 4 lamps, the one before lamp 0
    // is (0 + 4 - 1) % 4 = 3. With a single lamp both lines hit the same one, and the later colour
    // wins.
    _lamps[(_currentLamp + _lamps.size() - 1) % _lamps.size()]->SetColor(Property::Color, _defaultColor);
    _lamps[_currentLamp]->SetColor(Property::Color, _emitedColor);
    _currentLamp = (_currentLamp + 1) % _lamps.size();
    _nextEmit = Clock::Time() + _coolDown;
}

} // namespace Tarmora
