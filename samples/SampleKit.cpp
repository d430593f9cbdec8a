/*
 * Runs a small round in which drawn lines become walks. A press takes a line, dragging extends it,
 * and letting go sends the passenger along its points, counts the way and moves the bar. The bar's
 * callback decides whether the round is won and shows the button, whose click hides the bar and
 * starts the next round through Begin. The passenger is fetched once and kept for all rounds.
 */
#include "samples/SampleKit.h"

#include "base/Advertisements/Advertisements.h"
#include "core/kit/Character.h"
#include "core/kit/DoneButton.h"
#include "core/kit/DrawLine.h"
#include "core/kit/PremiumItem.h"
#include "core/kit/SimpleInputManager.h"
#include "core/kit/SmilesProgressBar.h"
#include "core/kit/TapArea.h"
#include "core/kit/TutorialHand.h"
#include "core/services/ObjectPools.h"
#include "engine/animation/Animator.h"
#include "engine/graphics/Camera.h"
#include "ui/recycler/Recycler.h"

#include <cmath>
#include <glm/common.hpp>

namespace Tarmora
{

using namespace Engine;
using Ambrell::ObjectPool::Characters;
using Ambrell::Services::Advertisements;
using Ambrell::Services::RewardedVideo;
using Ambrell::UI::Recycler;

void SampleKit::Describe(Fields<SampleKit>& fields)
{
    fields.Add<&SampleKit::_camera, &SampleKit::_pier, &SampleKit::_bar, &SampleKit::_badge, &SampleKit::_badgeArea,
               &SampleKit::_doneButton, &SampleKit::_hand, &SampleKit::_drawData>();
}

void SampleKit::OnStarted()
{
    _pier->Down.Add<&SampleKit::OnDown>(*this);
    _pier->Drag.Add<&SampleKit::OnDrag>(*this);
    _pier->Up.Add<&SampleKit::OnUp>(*this);
    _badgeArea->Down.Add<&SampleKit::OnBadgeTapped>(*this);
    _doneButton->Init();
    _doneButton->Click.Add<&SampleKit::OnDone>(*this);
    _passenger = Characters::Get<Character>(CharacterType::Tourist, {0, 0, 0});
    _passenger->Turn({0, 180, 0}, 0);
    // Comes last because Begin already uses the passenger's animator.
    Begin();
}

void SampleKit::Begin()
{
    _ways = 0;
    _passenger->Animator().SetBool("IsDance", false);
    _bar->Clear();
    _bar->Init(3, true);
    _bar->Show(true);
    _badge->Object().SetActive(true);
    _badge->Init();
    _badge->Show();
    _hand->PlayHandSwipeAnimation({-1, 0, -2}, {1.2f, 0, 1}, 1, 0.5f);
}

Vector3 SampleKit::OnPier(const Vector3& screenPoint) const
{
    // A ray that misses the plane falls back to the origin. The clamp leaves the height alone: a
    // hit at x 3 and z 8 becomes x 1.7 and z 6.
    const Vector3 point =
        _camera->RayThrough(screenPoint).MeetPlane({0, _drawData.Height, 0}, {0, 1, 0}).value_or(Vector3(0));
    // A finger beside it leads nobody into the clouds.
    return glm::clamp(point, Vector3(-1.7f, point.y, -3.5f), Vector3(1.7f, point.y, 6));
}

void SampleKit::OnDown(const Vector3& screenPoint)
{
    _hand->HideHand();
    _line = Recycler::Get<DrawLine>();
    // The line gets its own copy of the settings, not a pointer to the member.
    _line->Begin(OnPier(screenPoint), std::make_shared<DrawData>(_drawData));
}

void SampleKit::OnDrag(const Vector3& screenPoint) { _line->Draw(OnPier(screenPoint)); }

Task<> SampleKit::OnUp()
{
    // Blocked until the line is released, since a new press during the walk would put another line
    // into _line while this one is still in use.
    _pier->SetBlocked(true);
    for (Vector3 point : _line->GetWorldSummaryPoints()) {
        // The passenger's own height is kept, so the way is level and its length is the distance
        // over the ground.
        point.y = _passenger->Position().y;
        const Vector3 way = point - _passenger->Position();
        // The angle is measured from z towards x: a way along z gives 0 degrees, one along x gives
        // 90.
        _passenger->Turn({0, glm::degrees(std::atan2(way.x, way.z)), 0}, 0.2f);
        co_await _passenger->Move(point, glm::length(way) / 2, 1.4f);
    }
    _passenger->Turn({0, 180, 0}, 0.3f);
    _passenger->ShowHappyAnimation();
    _line->Release();
    _pier->SetBlocked(false);
    ++_ways;
    _bar->SetAnimationValue(static_cast<float>(_ways) * 0.25f, 0.6f, Ease::OutQuad, [this] { OnProgress(); });
}

Task<> SampleKit::OnBadgeTapped()
{
    // Any other outcome leaves both the badge and the bar as they were.
    if (co_await Advertisements::RewardedVideo.Show("ad_rewarded_kit") != RewardedVideo::State::Complete)
        co_return;
    _badge->Hide();
    _bar->ChangeMaxValue(1);
}

void SampleKit::OnDone()
{
    _doneButton->HideButton();
    // Begin clears and shows this same bar, so it is left to the callback of Hide.
    _bar->Hide(true, Ease::InQuad, [this] { Begin(); });
}

void SampleKit::OnProgress()
{
    // Three ways are needed. A fourth one finds the button already there and changes nothing.
    if (_ways < 3 || _doneButton->IsShown())
        return;
    _doneButton->ShowButton();
    _passenger->Animator().SetBool("IsDance", true);
}

} // namespace Tarmora
