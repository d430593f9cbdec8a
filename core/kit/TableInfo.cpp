/*
 * Looks up a table's look in a constant array indexed by the enum's number, so both must keep the
 * same order.
 */
#include "core/kit/TableInfo.h"

#include <iterator>

namespace Tarmora
{

const TableInfo::TableData* TableInfo::GetData(TableColor color)
{
    // By the colour's number.
    static constexpr TableData Data[] = {
        {{0.87f, 0.81f, 0.78f}, {0, 0, 0}, {1, -0.49f}},
        {{0.69f, 0.78f, 0.87f}, {0.2f, 0.09f, 0}, {1, -0.49f}},
        {{0.77f, 0.66f, 0.46f}, {0.49f, 0.08f, 0.09f}, {0.59f, -0.46f}},
        {{0.8f, 0.7f, 0.54f}, {0.11f, 0.07f, 0.05f}, {1, -0.49f}},
        {{0.8f, 0.66f, 0.42f}, {0.19f, 0.08f, 0.09f}, {1, 1}},
    };
    // A negative number becomes huge when unsigned, so the one comparison below catches it, too.
    const auto number = static_cast<std::size_t>(color);
    return number < std::size(Data) ? &Data[number] : nullptr;
}

} // namespace Tarmora
