/*
 * Tells whether the internet can be reached: without a network the answer is no at once, otherwise
 * one request with a time limit is sent and awaited.
 */
#include "core/services/ConnectionListener.h"

#include "engine/platform/Web.h"
#include "engine/tasks/Waits.h"

namespace Tarmora
{

namespace
{

constexpr const char* ProbeAddress = "https://example.com/";
constexpr std::chrono::seconds TimeLimit{10};

} // namespace

Engine::Task<bool> ConnectionListener::CheckConnection()
{
    if (!Engine::Web::HasNetwork())
        co_return false;
    const Engine::WebRequest request = Engine::Web::Get(ProbeAddress, TimeLimit);
    co_await Engine::Until([request] { return request.IsDone(); });
    co_return !request.Answer().IsNetworkError();
}

} // namespace Tarmora
