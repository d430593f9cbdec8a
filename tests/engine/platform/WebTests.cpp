/*
 * Checks web requests against a tiny server on the loopback address and against scripted answers.
 * Ask starts a request and polls it until it is done, while the server answers from its own
 * thread. Any HTTP status counts as an answer, whereas silence, refusal and an address of another
 * kind count as network errors. Platform is reset around each test, so the choice between real
 * network, script and none does not leak into the next.
 */
#include "engine/platform/Clock.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Web.h"

#include <gtest/gtest.h>
#include <netinet/in.h>
#include <string>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>

using namespace Engine;
using namespace std::chrono_literals;

namespace
{

// Takes one connection on this machine and says one thing, or nothing at all.
class OneAnswerServer
{
public:
    // The port stays 0 in the bind, so the system picks a free one, and getsockname then tells
    // which. Listening begins before the thread starts, so a client may connect before accept is
    // reached.
    explicit OneAnswerServer(std::string answer) : _listener(socket(AF_INET, SOCK_STREAM, 0))
    {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        bind(_listener, reinterpret_cast<sockaddr*>(&address), size);
        listen(_listener, 1);
        getsockname(_listener, reinterpret_cast<sockaddr*>(&address), &size);
        _port = ntohs(address.sin_port);
        _thread = std::jthread([this, answer] {
            const int client = accept(_listener, nullptr, nullptr);
            char request[4096];
            // With an empty answer the loop keeps reading until the client hangs up, so the client
            // sees an open connection that says nothing. Otherwise it ends after the first write.
            while (client >= 0 && read(client, request, sizeof request) > 0)
                if (!answer.empty() && write(client, answer.data(), answer.size()) > 0)
                    break;
            close(client);
        });
    }

    ~OneAnswerServer()
    {
        // Wakes an accept that is still waiting, as join would otherwise hang when nobody has
        // connected. The descriptor is closed only after the thread has finished with it.
        shutdown(_listener, SHUT_RDWR);
        _thread.join();
        close(_listener);
    }

    std::string Address() const { return "http://127.0.0.1:" + std::to_string(_port) + "/"; }

private:
    int _listener;
    int _port = 0;
    std::jthread _thread;
};

WebAnswer Ask(const std::string& address, std::chrono::milliseconds limit)
{
    const WebRequest request = Web::Get(address, limit);
    while (!request.IsDone())
        std::this_thread::sleep_for(1ms);
    return request.Answer();
}

} // namespace

class WebTests : public testing::Test
{
protected:
    void SetUp() override { Platform::Reset(); }
    void TearDown() override { Platform::Reset(); }
};

TEST_F(WebTests, NotFoundIsNoNetworkError)
{
    Web::UseNetwork();
    const OneAnswerServer server("HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\nConnection: close\r\n\r\ngone");
    const WebAnswer answer = Ask(server.Address(), 5s);
    EXPECT_EQ(answer.Status, 404);
    EXPECT_FALSE(answer.IsNetworkError()) << answer.Error;
}

TEST_F(WebTests, SilenceAndRefusalAreNetworkErrors)
{
    Web::UseNetwork();
    std::string address;
    {
        const OneAnswerServer server("");
        address = server.Address();
        const auto start = std::chrono::steady_clock::now();
        EXPECT_TRUE(Ask(address, 100ms).IsNetworkError());
        // The bound is far above the limit of 100 ms, to allow for a slow machine, yet proves that
        // the limit ends the wait.
        EXPECT_LT(std::chrono::steady_clock::now() - start, 3s);
    }
    // The server has gone with its block, so nobody listens on that port any more.
    EXPECT_TRUE(Ask(address, 5s).IsNetworkError());
    EXPECT_TRUE(Ask("file:///etc/hostname", 5s).IsNetworkError());
}

TEST_F(WebTests, ScriptedAnswerTakesItsFrames)
{
    EXPECT_FALSE(Web::HasNetwork());
    // Without a network the answer is there at once, with no frame or wait in between.
    EXPECT_TRUE(Web::Get("http://example.org", 1s).Answer().IsNetworkError());
    // The answer takes two frames: the request is still open after the first StartFrame and done
    // after the second.
    Web::SetScript(true, {204, {}}, 2);
    EXPECT_TRUE(Web::HasNetwork());
    const WebRequest request = Web::Get("http://example.org", 1s);
    Platform::StartFrame();
    EXPECT_FALSE(request.IsDone());
    Platform::StartFrame();
    ASSERT_TRUE(request.IsDone());
    EXPECT_EQ(request.Answer().Status, 204);
}
