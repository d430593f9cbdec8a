#pragma once

#include "engine/objects/ValueType.h"

#include <string_view>
#include <vector>

namespace Engine
{

// Leads from an object to a part of it: to a base class, to a member.
using StepToPart = void* (*)(void* whole);

// A described field of a class: data may set it by its name in code, copies take it over, a running game can be
// looked into through it.
struct Field
{
    std::string_view Name;
    const ValueType* Type;
    // Through the base classes that hand it down, to the member.
    std::vector<StepToPart> Way;
    // A reference that data has to set.
    bool IsNeeded;

    bool IsMissing(const void* whole) const { return IsNeeded && Type->IsEmpty(In(whole)); }

    void* In(void* whole) const;
    const void* In(const void* whole) const { return In(const_cast<void*>(whole)); }
};

// A method that data may call by its name: timeline markers, animation events, wired responses.
struct Operation
{
    std::string_view Name;
    const ValueType* Argument; // null: it takes none
    void (*Call)(void* part, const void* argument);
    // Through the base classes that hand it down.
    std::vector<StepToPart> Way = {};

    void Run(void* whole, const void* argument) const;
};

struct Description
{
    std::vector<Field> Fields;
    std::vector<Operation> Operations;

    const Field* Find(std::string_view field) const;
    const Operation* FindOperation(std::string_view operation) const;

    void AddField(std::string_view name, const ValueType& type, StepToPart member, bool isOptional);
    void AddBase(const Description& base, StepToPart part);
};

template<class T>
const Description& DescriptionOf();

// What a class names of itself in its static Describe:
//
//     void Star::Describe(Fields<Star>& fields)
//     {
//         fields.Base<Element>();
//         fields.Add<&Star::_meshRenderer, &Star::_collider, &Star::_speed>();
//         fields.AddOptional<&Star::_trail>();
//         fields.AddOperations<&Star::Explode>();
//     }
template<class T>
class Fields
{
public:
    explicit Fields(Description& description) : _description(description) {}

    // Data that leaves out one of these references is reported; other values keep what the code gives them.
    template<auto... Members>
    Fields& Add()
    {
        (_description.AddField(MemberName<Members>(), TypeOfMember<Members>(), &MemberOf<Members>, false), ...);
        return *this;
    }

    // References that may be empty.
    template<auto... Members>
    Fields& AddOptional()
    {
        (_description.AddField(MemberName<Members>(), TypeOfMember<Members>(), &MemberOf<Members>, true), ...);
        return *this;
    }

    template<auto... Methods>
    Fields& AddOperations()
    {
        (_description.Operations.push_back(MakeOperation<Methods>(Methods)), ...);
        return *this;
    }

    // One that is no method of its own:
    //
    //     fields.AddOperation<[](Door& door, float angle) { door.Turn({0, angle, 0}); }>("Open");
    template<auto Call>
    Fields& AddOperation(std::string_view name)
    {
        _description.Operations.push_back(MakeOperation<Call>(name, &decltype(Call)::operator()));
        return *this;
    }

    // Everything that the base class describes.
    template<class BaseClass>
    Fields& Base()
    {
        _description.AddBase(DescriptionOf<BaseClass>(),
                             [](void* whole) -> void* { return static_cast<BaseClass*>(static_cast<T*>(whole)); });
        return *this;
    }

private:
    template<auto Member>
    static void* MemberOf(void* whole)
    {
        return &(static_cast<T*>(whole)->*Member);
    }

    template<auto Member>
    static const ValueType& TypeOfMember()
    {
        return ValueTypeOf<std::remove_reference_t<decltype(std::declval<T&>().*Member)>>();
    }

    template<auto Method, class C, class R>
    static Operation MakeOperation(R (C::*)())
    {
        return {MemberName<Method>(), nullptr, [](void* part, const void*) { (static_cast<T*>(part)->*Method)(); }};
    }
    // What keeps the value of an argument.
    template<class A>
    using ValueOf = std::conditional_t<std::is_same_v<std::remove_cvref_t<A>, std::string_view>, std::string,
                                       std::remove_cvref_t<A>>;

    template<auto Method, class C, class R, class A>
    static Operation MakeOperation(R (C::*)(A))
    {
        using Value = ValueOf<A>;
        return {MemberName<Method>(), &ValueTypeOf<Value>(), [](void* part, const void* argument) {
                    (static_cast<T*>(part)->*Method)(*static_cast<const Value*>(argument));
                }};
    }
    template<auto Call, class C, class R>
    static Operation MakeOperation(std::string_view name, R (C::*)(T&) const)
    {
        return {name, nullptr, [](void* part, const void*) { Call(*static_cast<T*>(part)); }};
    }
    template<auto Call, class C, class R, class A>
    static Operation MakeOperation(std::string_view name, R (C::*)(T&, A) const)
    {
        using Value = ValueOf<A>;
        return {name, &ValueTypeOf<Value>(), [](void* part, const void* argument) {
                    Call(*static_cast<T*>(part), *static_cast<const Value*>(argument));
                }};
    }

    Description& _description;
};

namespace Detail
{

template<class T>
T DescribedBy(void (*)(Fields<T>&));

} // namespace Detail

// The description of a class, made once. A class without a Describe of its own has its base's.
template<class T>
const Description& DescriptionOf()
{
    static const Description description = [] {
        using Describer = decltype(Detail::DescribedBy(&T::Describe));
        Description result;
        Fields<T> fields(result);
        if constexpr (std::is_same_v<Describer, T>)
            T::Describe(fields);
        else
            fields.template Base<Describer>();
        return result;
    }();
    return description;
}

} // namespace Engine
