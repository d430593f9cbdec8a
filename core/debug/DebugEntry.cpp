/*
 * Sets up a panel row and carries out what the panel asks of it. The setters return the entry so
 * that they can be chained. Text and SetText translate between values and their spelling, and
 * SetText passes numbers and choices on to SetValue, where the condition and the limits apply.
 */
#include "core/debug/DebugEntry.h"

#include "engine/platform/Text.h"

#include <algorithm>
#include <utility>

namespace Tarmora
{

DebugEntry& DebugEntry::SortAt(int sort)
{
    _sort = sort;
    return *this;
}

DebugEntry& DebugEntry::Between(int least, int most)
{
    // Least must not exceed most, or the clamp in SetValue is undefined.
    _limits = {least, most};
    return *this;
}

DebugEntry& DebugEntry::OnlyWhile(std::function<bool()> condition)
{
    _condition = std::move(condition);
    return *this;
}

DebugEntry& DebugEntry::EndingTheGame()
{
    _endsTheGame = true;
    return *this;
}

std::string DebugEntry::Text() const
{
    if (!_get)
        return _getText ? _getText() : "";
    const int value = _get();
    // For a flag, 1 reads "true"; a value without a name, such as -1, is shown as a number.
    const bool hasName = value >= 0 && value < std::ssize(_choices);
    return hasName ? std::string(_choices[static_cast<std::size_t>(value)]) : std::to_string(value);
}

bool DebugEntry::Run() const
{
    if (!_run || !IsEnabled())
        return false;
    _run();
    return true;
}

bool DebugEntry::SetValue(int value) const
{
    if (!_set || !IsEnabled())
        return false;
    // With limits of 0 and 500, 700 is set as 500 and still counts as a success.
    _set(_limits ? std::clamp(value, _limits->Least, _limits->Most) : value);
    return true;
}

bool DebugEntry::SetText(std::string_view text) const
{
    if (_kind == Type::Number) {
        const std::optional<int> number = Engine::ParseNumber<int>(text);
        return number && SetValue(*number);
    }
    // A name becomes its place in the list, so "true" sets 1.
    if (const auto choice = std::ranges::find(_choices, text); choice != _choices.end())
        return SetValue(static_cast<int>(choice - _choices.begin()));
    if (!_setText || !IsEnabled())
        return false;
    _setText(std::string(text));
    return true;
}

} // namespace Tarmora
