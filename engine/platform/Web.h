#pragma once

#include <chrono>
#include <memory>
#include <string>

namespace Engine
{

struct WebAnswer
{
    int Status = 0;    // 404 is an answer too
    std::string Error; // why there was none: offline, unknown host, out of time

    bool IsNetworkError() const { return !Error.empty(); }
};

// A request under way. Dropping it drops the answer.
class WebRequest
{
public:
    struct Exchange;

    explicit WebRequest(std::shared_ptr<Exchange> exchange) : _exchange(std::move(exchange)) {}

    bool IsDone() const;
    const WebAnswer& Answer() const; // once it is done

private:
    std::shared_ptr<Exchange> _exchange;
};

// Never blocks the main thread.
namespace Web
{

// Sends a GET to an http or https address.
WebRequest Get(const std::string& address, std::chrono::milliseconds timeLimit);

// Whether the device has any network, so that a request makes sense.
bool HasNetwork();

// From now on nothing goes out: every new request gets this answer after so many frames.
void SetScript(bool hasNetwork, WebAnswer answer, int frames = 1);

void UseNetwork();
void Reset(); // no network

} // namespace Web

} // namespace Engine
