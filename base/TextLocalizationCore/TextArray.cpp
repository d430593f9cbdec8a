/*
 * Deals texts out in shuffled rounds from _round, a copy of _texts, so that access by index keeps
 * the original order.
 */
#include "base/TextLocalizationCore/TextArray.h"

#include "engine/platform/Random.h"

namespace Ambrell::Localization
{

std::vector<std::string> TextArray::GetValue() const { return {_texts.begin(), _texts.end()}; }

TextReference TextArray::RandomNextKey()
{
    // With three texts the cursor runs from 0 to 3; at 3 the round is used up and the next begins
    // at 0.
    if (_cursorRandom == 0 || _cursorRandom == _round.size())
        Shuffle();
    return _round.empty() ? TextReference() : _round[_cursorRandom++];
}

TextReference TextArray::RandomCurrentKey()
{
    if (_cursorRandom == 0)
        Shuffle();
    // After a draw the cursor stands one past the text that was handed out, hence the step back.
    return _round.empty() ? TextReference() : _round[_cursorRandom == 0 ? 0 : _cursorRandom - 1];
}

void TextArray::Shuffle()
{
    _round = _texts;
    Engine::Random::Shuffle(_round);
    _cursorRandom = 0;
}

} // namespace Ambrell::Localization
