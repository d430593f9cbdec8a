#pragma once

// What a component may implement to know what its pool does with its object.
namespace Ambrell::ObjectPool
{

// Once, after the pool has made it: it isn't active yet.
class ICreatable
{
public:
    virtual ~ICreatable() = default;
    virtual void OnPoolCreated() = 0;
};

// Whenever somebody takes it. It is active, and about to be placed.
class IReceivable
{
public:
    virtual ~IReceivable() = default;
    virtual void OnReceived() = 0;
};

// Whenever it is given back. It is still active and where it was, but none of its tweens and coroutines goes on.
class IReleasable
{
public:
    virtual ~IReleasable() = default;
    virtual void OnReleased() = 0;
};

} // namespace Ambrell::ObjectPool
