#pragma once

namespace Engine
{

// A place in a list that needs no memory of its own. Whatever has one leaves its list when it is destroyed.
// The tag tells apart the lists that one thing can be in.
template<class Tag>
class Link
{
public:
    Link() = default;
    ~Link() { Unlink(); }
    Link(const Link&) = delete;
    Link& operator=(const Link&) = delete;

    void Unlink()
    {
        _previous->_next = _next;
        _next->_previous = _previous;
        _previous = _next = this;
    }

private:
    template<class, class>
    friend class LinkedList;

    void PutBefore(Link& other)
    {
        Unlink();
        _previous = other._previous;
        _next = &other;
        _previous->_next = _next->_previous = this;
    }

    Link* _previous = this;
    Link* _next = this;
};

// Things that derive from Link<Tag>. Each is in one list of a tag at a time: adding it here takes it from there.
template<class T, class Tag>
class LinkedList
{
public:
    T* First() const { return _end._next == &_end ? nullptr : static_cast<T*>(_end._next); }

    void Add(T& item) { static_cast<Link<Tag>&>(item).PutBefore(_end); }

    // Everything from the other list, to the end or to the front of this one.
    void TakeAll(LinkedList& other) { Take(other, _end); }
    void TakeAllFirst(LinkedList& other) { Take(other, *_end._next); }

private:
    static void Take(LinkedList& other, Link<Tag>& before)
    {
        Link<Tag>& first = *other._end._next;
        Link<Tag>& last = *other._end._previous;
        other._end.Unlink();
        if (&first == &other._end)
            return;
        first._previous = before._previous;
        first._previous->_next = &first;
        last._next = &before;
        before._previous = &last;
    }

    Link<Tag> _end;
};

} // namespace Engine
