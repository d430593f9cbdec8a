#pragma once

#include "base/Text/TextInfo.h"

#include <string>
#include <vector>

namespace Ambrell::UI
{

class Text;

// A text after its markup was read: each character with its record.
struct ParsedText
{
    std::u32string Characters;
    std::vector<TextInfo> Records;
    int CountEmojis = 0;
    bool OnlyOneEmoji = false;
    bool IsAnimated = false; // some gradient moves
};

// Reads what a label says:
//
//     <br>                    a new line
//     <c=Name> </c>           a gradient or colour of TextData, a code such as F80 or FF8800CC, or a word such as red
//     <s=1.5> </s>            a size, as a multiple of the label's; also <size=
//     <b> </b> <i> </i>
//     <q=Name>                a picture; also <quad=
//     <p=Name> </p>           a preset; also <preset=
//
// A tag holds until another one changes the same thing. What is no tag stays in the text.
//
// The result keeps its memory, so that a counter takes none.
void ParseText(const Text& label, ParsedText& result);

} // namespace Ambrell::UI
