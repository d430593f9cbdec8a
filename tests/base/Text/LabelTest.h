#pragma once

#include "base/Text/Text.h"
#include "base/Text/TextMarkup.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/Shader.h"
#include "engine/objects/Assets.h"
#include "engine/objects/Scene.h"
#include "engine/objects/SceneObject.h"
#include "engine/platform/Platform.h"

#include <gtest/gtest.h>
#include <memory>
#include <string>

namespace Ambrell::UI
{

// Every character is a block, half as wide as it is high: 0.5 x 1 for a label of scale 1, 0.8 of it above the line.
// It lacks the letter X.
class BlockFont final : public Engine::Font
{
public:
    explicit BlockFont(bool isDynamic = true) : Font(10, 8, 10, isDynamic) {}

private:
    Engine::Glyph Draw(char32_t character, int size, Engine::FontStyle) override
    {
        Engine::Glyph glyph;
        if (character != 'X') {
            glyph.Size = size;
            glyph.Advance = glyph.MaxX = size / 2;
            glyph.MaxY = character == ' ' ? 0 : size * 8 / 10;
        }
        return glyph;
    }
};

// Labels in the block font, which is the only one.
class LabelTest : public testing::Test
{
protected:
    LabelTest()
    {
        Engine::Platform::Reset();
        Engine::Assets::Reset();
        Names = &Engine::Assets::Make<TextData>("Text/TextData");
        Names->Fonts = {Blocks};
        Names->Materials = {{Blocks, Letters}};
    }
    ~LabelTest() override
    {
        Engine::Scene::UnloadAll();
        Engine::Assets::Reset();
        TextData::RuntimeQuads.clear();
    }

    // With room for 8 characters in 4 lines.
    static Text& Make(const std::string& value, bool breaksLines = false)
    {
        Text& label = Engine::SceneObject::Create("Label").Add<Text>();
        label.SetBoundary({4, 4});
        label.SetRichText(true);
        label.SetLineBreaking(breaksLines);
        label.SetValue(value);
        return label;
    }

    // The mesh's box, but for the clear margin around its letters.
    static Engine::Bounds LettersOf(Text& label)
    {
        Engine::Bounds bounds = label.Renderer().WorldBounds();
        const Engine::Vector3 margin(label.Scale() * label.FactorSize() * Engine::Glyph::Margin / 64.0f);
        bounds.Min += margin;
        bounds.Max -= margin;
        return bounds;
    }

    static std::vector<Engine::SceneObject*> Parts(const Text& label, std::string_view name)
    {
        std::vector<Engine::SceneObject*> parts;
        for (Engine::SceneObject* child : label.Object().Children())
            if (child->Name() == name)
                parts.push_back(child);
        return parts;
    }

    static std::span<const Engine::Color32> ColorsOf(const Engine::SceneObject& object);

    std::shared_ptr<Engine::Font> Blocks = std::make_shared<BlockFont>();
    std::shared_ptr<Engine::Material> Letters = std::make_shared<Engine::Material>(Engine::Shader::Load("Text"));
    TextData* Names = nullptr;
};

inline std::span<const Engine::Color32> LabelTest::ColorsOf(const Engine::SceneObject& object)
{
    return object.Get<Engine::MeshRenderer>()->Mesh()->Colors();
}

} // namespace Ambrell::UI
