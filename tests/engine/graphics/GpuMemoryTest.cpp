/*
 * Checks that graphics memory is released when it is not used steadily, and that a picture painted
 * afterwards looks the same.
 */
#include "engine/graphics/GpuMemory.h"

#include "engine/graphics/Texture.h"
#include "tests/engine/graphics/Studio.h"

#include <GLES3/gl3.h>

namespace Engine
{

namespace
{

using GpuMemoryTest = Studio;

TEST_F(GpuMemoryTest, OnlyWhatIsUsedTimeAfterTimeIsKept)
{
    const GpuObject buffer = GpuObject::Make(GpuKind::Buffer);
    std::vector<GLint> sizes;
    // The first use is released at once. The second follows directly, so its 64 bytes stay, and
    // the third needs no refill. The pause frees them, and the use after it counts as a first one
    // again.
    for (const bool isUsed : {true, true, true, false, true}) {
        glBindBuffer(GL_ARRAY_BUFFER, buffer.Name());
        if (isUsed && !GpuMemory::Use(GpuKind::Buffer, buffer))
            glBufferData(GL_ARRAY_BUFFER, 64, nullptr, GL_STATIC_DRAW);
        GpuMemory::ReleasePassing();
        glGetBufferParameteriv(GL_ARRAY_BUFFER, GL_BUFFER_SIZE, &sizes.emplace_back());
    }
    EXPECT_THAT(sizes, testing::ElementsAre(0, 64, 64, 0, 0));
}

TEST_F(GpuMemoryTest, WhatWasReleasedLooksTheSameAgain)
{
    const auto written = std::make_shared<Texture>(1, 1);
    // These pixels come from code, so unlike the star's they cannot be read from a file again.
    written->SetPixels(std::vector<Color32>{{255, 0, 0}});
    for (float x = -0.5f; const auto& texture : {Texture::Load("sprites/Star"), written}) {
        const auto material = Flat();
        material->SetTexture(Property::MainTex, texture);
        Add(Square(0.5f), material, {std::exchange(x, 0.5f), 0, 0});
    }
    const Picture before = Paint();
    // Two empty pictures would be equal too.
    ASSERT_NE(before.At(16, 32), before.At(0, 0));

    GpuMemory::ReleasePassing();
    EXPECT_TRUE(Paint().Pixels == before.Pixels);
    EXPECT_EQ(glGetError(), GL_NO_ERROR);
}

} // namespace

} // namespace Engine
