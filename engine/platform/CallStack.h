#pragma once

#include <initializer_list>
#include <string>
#include <string_view>

namespace Engine::CallStack
{

// The innermost of the running calls whose file's path doesn't begin with `files`: "core/kit/DoneButton.cpp:31".
// Empty in a program without line tables. The first call reads them, which takes a moment.
std::string FirstPlaceOutside(std::initializer_list<std::string_view> files);

} // namespace Engine::CallStack
