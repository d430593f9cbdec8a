/*
 * A width and height in pixels that can be compared, written as text and used as a hash key.
 */
#pragma once

#include "engine/platform/Text.h"

#include <cstddef>
#include <functional>
#include <string>

namespace Ambrell
{

// The size of a screen in pixels.
struct ScreenResolution
{
    int Width = 0;
    int Height = 0;

    // "1080x1920"
    std::string Text() const { return Engine::Format("{0}x{1}", Width, Height); }

    bool operator==(const ScreenResolution&) const = default;
};

} // namespace Ambrell

template<>
struct std::hash<Ambrell::ScreenResolution>
{
    std::size_t operator()(const Ambrell::ScreenResolution& resolution) const noexcept
    {
        // The factor on the width alone tells 1080x1920 from 1920x1080. Unsigned numbers may wrap;
        // int must not overflow.
        return static_cast<unsigned>(resolution.Height) ^ static_cast<unsigned>(resolution.Width) * 397u;
    }
};
