/*
 * Turns glyph pixels and picture ems into the label's units, for the corners of a character and
 * the width it takes in its line.
 */
#include "base/Text/TextInfo.h"

namespace Ambrell::UI
{

Engine::Vector2 TextInfo::RelativePosition(const Engine::Vector2& point) const
{
    // A glyph of size 0 would divide by zero, so its points fall on Position.
    return CharacterInfo.Size == 0 ? Position : Position + point * (Size() / static_cast<float>(CharacterInfo.Size));
}

Engine::Vector2 TextInfo::TopRightVert() const
{
    return QuadData ? RelativePositionQuad(QuadData->TopRightVert())
                    : RelativePosition({CharacterInfo.MaxX, CharacterInfo.MaxY});
}

float TextInfo::Advance(float characterSpacing, bool isLast, bool beginningOfLine) const
{
    if (QuadData)
        return QuadData->Width() * Size();
    if (CharacterInfo.Size == 0)
        return 0;
    // Half of the spare width is left out at a line's edge: width 6 and advance 10 give 8. For a
    // character that is both first and last, isLast wins.
    const int width = CharacterInfo.Width(), half = width + (CharacterInfo.Advance - width) / 2;
    const float pixels = isLast            ? static_cast<float>(half) + characterSpacing
                         : beginningOfLine ? static_cast<float>(half)
                                           : static_cast<float>(CharacterInfo.Advance) + characterSpacing;
    return pixels * Size() / static_cast<float>(CharacterInfo.Size);
}

} // namespace Ambrell::UI
