#pragma once

// What the recycler tells the component by which it knows a template and its copies.
namespace Ambrell::UI
{

class IRecyclable
{
public:
    virtual ~IRecyclable() = default;
};

// Once, when a copy has been made.
class ICreatable : public virtual IRecyclable
{
public:
    virtual void OnCreate() = 0;
};

// Each time it is handed out.
class IReceivable : public virtual IRecyclable
{
public:
    virtual void OnReceived() = 0;
};

// Each time it comes back.
class IReleasable : public virtual IRecyclable
{
public:
    virtual void OnReleased() = 0;
};

} // namespace Ambrell::UI
