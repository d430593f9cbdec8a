#pragma once

#include "engine/graphics/Font.h"

#include <string>

struct FT_FaceRec_;

namespace Engine
{

// A typeface from a file.
class FontFile final : public Font
{
public:
    // The thickness is added to all strokes, as a share of the size. Throws an error that names a file that is missing
    // or no typeface.
    static std::shared_ptr<FontFile> Open(const std::string& asset, float thickness);
    ~FontFile() override;

private:
    FontFile(std::string bytes, FT_FaceRec_* face, float thickness);

    Glyph Draw(char32_t character, int size, FontStyle style) override;

    std::string _bytes;
    FT_FaceRec_* _face;
    float _thickness;
};

} // namespace Engine
