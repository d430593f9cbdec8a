#pragma once

namespace Tarmora::SuitcasePacking
{

// Where something that is dragged can be put down.
template<class T>
class IDropContainer
{
public:
    // False if it doesn't fit where it is; then nothing has changed.
    virtual bool TryReceive(T& dragItem) = 0;
    // Does nothing if it isn't there.
    virtual void Remove(T& dragItem) = 0;

protected:
    ~IDropContainer() = default;
};

} // namespace Tarmora::SuitcasePacking
