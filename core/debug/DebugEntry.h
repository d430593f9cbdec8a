#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Tarmora
{

// One row of the debug panel. It keeps no value: whoever asks gets that of the moment.
class DebugEntry
{
public:
    enum class Type : std::uint8_t
    {
        Action,
        Flag,
        Number,
        Choice, // a value of an enumeration
        Text
    };

    struct Range
    {
        int Least, Most;
    };

    // --- For whoever lists it ---

    // Its place in its category, the lowest first; 0 unless it is told.
    DebugEntry& SortAt(int sort);
    DebugEntry& Between(int least, int most);
    // At other times it is greyed out: it can be read, but neither set nor run.
    DebugEntry& OnlyWhile(std::function<bool()> condition);
    // The panel sets it apart.
    DebugEntry& EndingTheGame();

    // --- For the panel ---

    Type Kind() const { return _kind; }
    const std::string& Category() const { return _category; }
    const std::string& Name() const { return _name; }
    int Sort() const { return _sort; }
    // A flag and a choice have limits, and a name for each value; a number may have limits.
    const std::optional<Range>& Limits() const { return _limits; }
    const std::vector<std::string_view>& Choices() const { return _choices; }
    bool IsReadOnly() const { return !_run && !_set && !_setText; }
    bool EndsTheGame() const { return _endsTheGame; }
    bool IsEnabled() const { return !_condition || _condition(); }

    // A flag is 0 or 1; a choice is its place among the Choices, or -1 if it has no name.
    int Value() const { return _get ? _get() : 0; }
    // Any value as it is shown: "true", "12", "Water". Empty for an action.
    std::string Text() const;

    // These do nothing and give false if it is greyed out or of another kind. A value is brought within its limits.
    bool Run() const;
    bool SetValue(int value) const;
    // Any value, spelled as Text does.
    bool SetText(std::string_view text) const;

private:
    friend class DebugTable;

    Type _kind = Type::Action;
    std::string _category;
    std::string _name;
    int _sort = 0;
    bool _endsTheGame = false;
    std::optional<Range> _limits;
    std::vector<std::string_view> _choices;
    std::function<bool()> _condition;

    std::function<void()> _run;
    std::function<int()> _get;
    std::function<void(int)> _set;
    std::function<std::string()> _getText;
    std::function<void(const std::string&)> _setText;
};

} // namespace Tarmora
