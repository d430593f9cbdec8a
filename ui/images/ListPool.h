/*
 * Lends vectors of one element type from a shared pool: a PooledList takes one when it is made and
 * hands it back, emptied, when it is destroyed.
 */
#pragma once

#include "ui/images/ObjectPool.h"

#include <vector>

namespace Ambrell::UI
{

// Empty lists that keep the memory that they had.
template<class T>
class ListPool
{
public:
    static std::vector<T>& Get() { return ListObjectPool().Get(); }
    static void Release(std::vector<T>& toRelease) { ListObjectPool().Release(toRelease); }

private:
    static ObjectPool<std::vector<T>>& ListObjectPool()
    {
        // Allocated once and never freed, so lists held by static objects can still be handed back
        // during shutdown.
        static auto& pool =
            *new ObjectPool<std::vector<T>>(nullptr, [](std::vector<T>& released) { released.clear(); });
        return pool;
    }
};

// One of them, for as long as this lives.
template<class T>
class PooledList
{
public:
    PooledList() = default;
    // A copy would release the same vector twice.
    PooledList(const PooledList&) = delete;
    PooledList& operator=(const PooledList&) = delete;
    ~PooledList() { ListPool<T>::Release(_list); }

    std::vector<T>& operator*() { return _list; }
    std::vector<T>* operator->() { return &_list; }
    const std::vector<T>& operator*() const { return _list; }
    const std::vector<T>* operator->() const { return &_list; }

private:
    std::vector<T>& _list = ListPool<T>::Get();
};

} // namespace Ambrell::UI
