#pragma once

#include <array>
#include <cstddef>
#include <string_view>

namespace Engine
{

namespace Detail
{

template<class T>
constexpr std::string_view SpelledType()
{
    constexpr std::string_view text = __PRETTY_FUNCTION__;
    constexpr std::size_t begin = text.find("T = ") + 4;
    return text.substr(begin, text.rfind(']') - begin);
}

// The text with a dot for every "::", and its length.
template<std::size_t Size>
constexpr auto WithDots(std::string_view text)
{
    std::array<char, Size> result{};
    std::size_t length = 0;
    for (std::size_t i = 0; i < text.size(); ++i) {
        if (text[i] == ':') {
            ++i;
            result[length++] = '.';
        } else {
            result[length++] = text[i];
        }
    }
    return std::pair{result, length};
}

template<class T>
struct DottedType
{
    static constexpr auto Text = WithDots<SpelledType<T>().size()>(SpelledType<T>());
};

} // namespace Detail

// The full name of a class as data and messages spell it: "Tarmora.Runner.Star".
template<class T>
constexpr std::string_view TypeName()
{
    constexpr auto& text = Detail::DottedType<T>::Text;
    return {text.first.data(), text.second};
}

// Its last word: "Star".
template<class T>
constexpr std::string_view ShortTypeName()
{
    constexpr std::string_view name = TypeName<T>();
    return name.substr(name.rfind('.') + 1);
}

} // namespace Engine
