#pragma once

#include <memory>
#include <typeinfo>
#include <utility>
#include <vector>

namespace Ambrell::Services
{

// Who can show one kind of advertisement, one of each class.
template<class T>
class Providers
{
public:
    // Does nothing if there is one of the same class.
    void Add(std::shared_ptr<T> provider)
    {
        for (const std::shared_ptr<T>& other : _providers)
            if (const T &first = *other, &second = *provider; typeid(first) == typeid(second))
                return;
        _providers.push_back(std::move(provider));
    }

    // The one that was added first; null if there is none.
    std::shared_ptr<T> First() const { return _providers.empty() ? nullptr : _providers.front(); }

    void Clear() { _providers.clear(); }

private:
    std::vector<std::shared_ptr<T>> _providers;
};

} // namespace Ambrell::Services
