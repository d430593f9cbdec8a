#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace Engine
{

enum class ReviewError : std::uint8_t
{
    NoError,
    ErrorRequestingFlow,
    ErrorLaunchingFlow
};

// A step of the store's review. It takes at least a frame.
class ReviewStep
{
public:
    explicit ReviewStep(ReviewError error);

    bool IsDone() const;
    ReviewError Error() const { return _error; } // once it is done

private:
    ReviewError _error;
    std::int64_t _startFrame;
};

// What the game asks of the phone around it. Every request goes into the reports; nothing else happens in a driven run.
namespace Phone
{

// In the system's browser.
void OpenLink(const std::string& address);

// The system's share sheet; a desktop has none and gets the text on its clipboard.
void Share(std::string_view subject, const std::string& text);

// The store's own question to the player: first request it, then launch it. A desktop has no store and fails.
ReviewStep RequestReview();
ReviewStep LaunchReview();
void SetReviewScript(ReviewError request, ReviewError launch);

void UseDesktop();
void Reset();

} // namespace Phone

} // namespace Engine
