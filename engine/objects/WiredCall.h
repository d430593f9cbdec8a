#pragma once

#include "engine/objects/Ref.h"
#include "engine/objects/ValueType.h"

#include <memory>

namespace Engine
{

struct Operation;

// A call that data makes: {"target": "Door:Lock", "operation": "Open", "value": 2.5}. The operation is one that the
// target's class names, or SetActive of an object. Without a class in the path the first component that has it is
// meant.
class WiredCall
{
public:
    // Does nothing once the target has gone.
    void Run() const;

private:
    friend struct ValueTraits<WiredCall>;

    Ref<Tracked> _target;
    const Operation* _operation = nullptr;
    std::shared_ptr<const void> _value;
};

template<>
struct ValueTraits<WiredCall>
{
    static void Read(WiredCall& call, const Data& data, Reading& reading);
    static void Write(const WiredCall& call, DataWriter& out);
    static void Redirect(WiredCall& call);
    static void Follow(const WiredCall& call, Reach& reach);
};

} // namespace Engine
