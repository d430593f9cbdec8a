#include "engine/platform/Web.h"

#include "engine/platform/Clock.h"

namespace Engine
{
struct WebRequest::Exchange
{
    std::int64_t DoneFrame = 0;
    WebAnswer Answer;
};

bool WebRequest::IsDone() const { return Clock::Frame() >= _exchange->DoneFrame; }
const WebAnswer& WebRequest::Answer() const { return _exchange->Answer; }

namespace Web
{
namespace
{
struct State
{
    bool HasNetwork = false;
    WebAnswer Answer{0, "No network"};
    int Frames = 1;
};
State state;
} // namespace

WebRequest Get(const std::string&, std::chrono::milliseconds)
{
    return WebRequest(std::make_shared<WebRequest::Exchange>(Clock::Frame() + state.Frames, state.Answer));
}
bool HasNetwork() { return state.HasNetwork; }
void SetScript(bool hasNetwork, WebAnswer answer, int frames) { state = {hasNetwork, std::move(answer), frames}; }
void UseNetwork() {}
void Reset() { state = {}; }
} // namespace Web
} // namespace Engine
