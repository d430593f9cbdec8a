/*
 * Answers GET requests from a script or, after UseNetwork, through libcurl with one thread for
 * each request. Either way an Exchange shared with the WebRequest is filled, and the caller polls
 * IsDone before reading the answer. A request's thread touches its exchange but not the state,
 * which has no lock, so the functions of Web have to be called from one thread.
 */
#include "engine/platform/Web.h"

#include "engine/platform/Clock.h"

#include <atomic>
#include <curl/curl.h>
#include <ifaddrs.h>
#include <net/if.h>
#include <thread>
#include <utility>
#include <vector>

namespace Engine
{

// Shared by the caller and the thread that asks, so that either may be gone first.
struct WebRequest::Exchange
{
    WebAnswer Answer;
    // Set for scripted answers: one asked for in frame 10 with Frames at 1 is done from frame 11
    // on.
    std::int64_t DoneFrame = 0;
    // Has to be set last: it hands the answer over to the reading thread, and the answer may not
    // change afterwards.
    std::atomic<bool> IsAnswered = false;
};

bool WebRequest::IsDone() const { return _exchange->IsAnswered && Clock::Frame() >= _exchange->DoneFrame; }
const WebAnswer& WebRequest::Answer() const { return _exchange->Answer; }

namespace Web
{

namespace
{

using Exchange = std::shared_ptr<WebRequest::Exchange>;

struct Transfer
{
    Exchange Result;
    std::jthread Thread; // gives up within a second when it is dropped
};

struct Script
{
    bool HasNetwork = false;
    WebAnswer Answer{.Error = "There is no network"};
    int Frames = 1;
};

struct State
{
    bool IsReal = false;
    Engine::Web::Script Script;
    std::vector<Transfer> Transfers;
};

State state;

// Claims the whole chunk, since curl takes any other count for a write error and ends the
// transfer.
std::size_t SkipBody(char*, std::size_t size, std::size_t count, void*) { return size * count; }

// Anything but 0 makes curl abort the transfer.
int StopIfAsked(void* stop, curl_off_t, curl_off_t, curl_off_t, curl_off_t)
{
    return static_cast<std::stop_token*>(stop)->stop_requested() ? 1 : 0;
}

WebAnswer Ask(std::stop_token stop, const std::string& address, std::chrono::milliseconds timeLimit)
{
    const std::unique_ptr<CURL, decltype(&curl_easy_cleanup)> curl(curl_easy_init(), curl_easy_cleanup);
    if (!curl)
        return {.Error = "The web library doesn't start"};
    char reason[CURL_ERROR_SIZE] = "";
    curl_easy_setopt(curl.get(), CURLOPT_URL, address.c_str());
    curl_easy_setopt(curl.get(), CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(curl.get(), CURLOPT_TIMEOUT_MS, static_cast<long>(timeLimit.count()));
    curl_easy_setopt(curl.get(), CURLOPT_QUICK_EXIT, 1L); // a hanging name server doesn't stretch the time limit
    // Keeps curl from using signals for its time limits, which doesn't go with several threads.
    curl_easy_setopt(curl.get(), CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(curl.get(), CURLOPT_WRITEFUNCTION, SkipBody);
    curl_easy_setopt(curl.get(), CURLOPT_ERRORBUFFER, reason);
    // Progress calls are off by default, and without them StopIfAsked would never run.
    curl_easy_setopt(curl.get(), CURLOPT_NOPROGRESS, 0L);
    curl_easy_setopt(curl.get(), CURLOPT_XFERINFOFUNCTION, StopIfAsked);
    curl_easy_setopt(curl.get(), CURLOPT_XFERINFODATA, &stop);

    const CURLcode code = curl_easy_perform(curl.get());
    // Some errors leave the buffer empty; then the code's general text keeps Error from being
    // empty, which would pass for an answer.
    if (code != CURLE_OK)
        return {.Error = *reason != '\0' ? reason : curl_easy_strerror(code)};
    long status = 0;
    curl_easy_getinfo(curl.get(), CURLINFO_RESPONSE_CODE, &status);
    return {static_cast<int>(status), {}};
}

bool IsAnyInterfaceUp()
{
    ifaddrs* first = nullptr;
    if (getifaddrs(&first) != 0)
        return true; // unknown: let a request find out
    bool isUp = false;
    for (const ifaddrs* each = first; each != nullptr; each = each->ifa_next) {
        const bool hasAddress = each->ifa_addr != nullptr &&
                                (each->ifa_addr->sa_family == AF_INET || each->ifa_addr->sa_family == AF_INET6);
        // Loopback runs without a network too, so it doesn't count.
        isUp |= hasAddress && (each->ifa_flags & IFF_RUNNING) != 0 && (each->ifa_flags & IFF_LOOPBACK) == 0;
    }
    freeifaddrs(first);
    return isUp;
}

} // namespace

WebRequest Get(const std::string& address, std::chrono::milliseconds timeLimit)
{
    const auto exchange = std::make_shared<WebRequest::Exchange>();
    if (!state.IsReal) {
        exchange->Answer = state.Script.Answer;
        exchange->DoneFrame = Clock::Frame() + state.Script.Frames;
        exchange->IsAnswered = true;
        return WebRequest(exchange);
    }
    // Dropping a transfer joins its thread, so only answered ones go: their threads are about to
    // end.
    std::erase_if(state.Transfers, [](const Transfer& transfer) { return transfer.Result->IsAnswered.load(); });
    // The thread has its own copies of the address and the exchange, as the caller's may be gone
    // before it ends.
    state.Transfers.push_back({exchange, std::jthread([exchange, address, timeLimit](std::stop_token stop) {
                                   exchange->Answer = Ask(std::move(stop), address, timeLimit);
                                   exchange->IsAnswered = true;
                               })});
    return WebRequest(exchange);
}

bool HasNetwork() { return state.IsReal ? IsAnyInterfaceUp() : state.Script.HasNetwork; }

void SetScript(bool hasNetwork, WebAnswer answer, int frames)
{
    state.IsReal = false;
    state.Script = {hasNetwork, std::move(answer), frames};
}

void UseNetwork()
{
    // Runs once; later calls reuse its result.
    static const CURLcode started = curl_global_init(CURL_GLOBAL_DEFAULT);
    state.IsReal = started == CURLE_OK;
}

// Unlike SetScript, this also drops the running transfers, stopping and joining their threads.
void Reset() { state = {}; }

} // namespace Web

} // namespace Engine
