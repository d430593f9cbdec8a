#pragma once

#include <memory>
#include <utility>

namespace Engine
{

// Tells whether its source was cancelled, also after the source is gone. One without a source never is.
class CancellationToken
{
public:
    CancellationToken() = default;

    bool IsCancelled() const { return _isCancelled && *_isCancelled; }

private:
    friend class CancellationSource;
    explicit CancellationToken(std::shared_ptr<const bool> isCancelled) : _isCancelled(std::move(isCancelled)) {}

    std::shared_ptr<const bool> _isCancelled;
};

// Cancels whatever looks at its token. Assign a new one to start afresh.
class CancellationSource
{
public:
    CancellationToken Token() const { return CancellationToken(_isCancelled); }
    void Cancel() { *_isCancelled = true; }

private:
    std::shared_ptr<bool> _isCancelled = std::make_shared<bool>(false);
};

// `co_await StopWith(token);` at the top of a coroutine ends it after the first wait that finds the token cancelled.
// It shortens no wait.
struct [[nodiscard("co_await it")]] StopWith
{
    explicit StopWith(CancellationToken token) : Token(std::move(token)) {}
    CancellationToken Token;
};

} // namespace Engine
