/*
 * Draws frames with OpenGL ES: shadow maps first, then the views over each other. Painter hands
 * its calls to Work, which keeps its GPU objects from frame to frame. Paint has a fixed order:
 * Prepare gathers batches, passes and shadow maps on the processor, Send uploads them in one go,
 * and DrawShadows and Draw then find their share by offset. What is added to the batches after
 * Send does not reach the graphics card. PaintOver sends a single square the same way and clears
 * the same batches, so it belongs between two calls of Paint.
 */
#include "engine/graphics/Painter.h"

#include "engine/graphics/Batches.h"
#include "engine/graphics/GpuObject.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/Shader.h"
#include "engine/graphics/ShadowFit.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/VertexLayout.h"
#include "engine/platform/GraphicsContext.h"

#include <GLES3/gl3.h>
#include <algorithm>
#include <chrono>
#include <glm/ext/matrix_transform.hpp>
#include <glm/geometric.hpp>
#include <glm/gtc/type_ptr.hpp>
#include <glm/matrix.hpp>

namespace Engine
{

namespace
{

// A shadow's edge is soft over four of them: 0.04 in the world at the usual distance.
constexpr int ShadowPixels = 2048;
constexpr float ShadowFade = 0.15f; // the part of the distance over which shadows end

// Where a processor draws, its other threads begin with the pixels of so many triangles while this one prepares more.
// A graphics card needs no such help, and on phones the picture would no longer be drawn in one go. Smooth edges would
// take longer by it, since each portion reads and writes several samples for every pixel.
constexpr int TrianglesAhead = 10'000;

// The block that all shaders share.
struct Frame
{
    Matrix ToScreen{1};
    Matrix ToShadow{1};
    Vector4 Eye{0};
    Vector4 Forward{0, 0, 1, 0};
    Vector4 ToSun{0};
    Vector4 Sun{0};
    Vector4 FromAbove{0};
    Vector4 FromBelow{0};
    Vector4 Shadow{0, -1e9f, 1, 0}; // nowhere

    // Matrices and four-part vectors alone leave no gaps, so the struct can be copied as it is:
    // two matrices and seven vectors are 240 bytes, or 15 vectors. A new member must keep to this,
    // and the shaders' block must have the same order.
    std::span<const Vector4> Block() const { return {reinterpret_cast<const Vector4*>(this), sizeof(Frame) / 16}; }
};

// One camera's share of a frame.
struct Pass
{
    SeenBatches Seen;
    // Where its block begins in the batches' data, counted in vectors of 16 bytes.
    std::uint32_t Frame = 0;
    bool IsLit = false;
};

// What cameras with one lens, one above the other, share. All maps of a frame lie side by side in one texture, so that
// the picture itself is drawn in one go: phones would have to carry it to their memory and back.
struct ShadowMap
{
    // Points into the caller's views, so it holds only during Paint, which empties the list of
    // maps before it uses it again.
    const View* Lens = nullptr;
    ShadowFit Fit;
    int Left = 0;
    std::uint32_t Frame = 0;
    BatchRange Things;
};

// From the upper left, and more from the front than the sun: what is shown in it faces the camera.
Daylight OwnLightOf(const View& view)
{
    // The zero at the end turns the direction with the camera but leaves out the camera's
    // position. Without a shadow distance, MakeFrame asks for no map.
    return {.ToSun = Vector3(glm::inverse(view.ToCamera) * Vector4(-0.45f, 0.7f, -0.8f, 0)), .ShadowDistance = 0};
}

bool HaveOneLens(const View& one, const View& other)
{
    // Compared exactly: a camera that differs by the smallest step gets a map of its own.
    return one.ToCamera == other.ToCamera && one.Projection == other.Projection;
}

void Switch(GLenum capability, bool isOn) { (isOn ? glEnable : glDisable)(capability); }

void UseCulling(const Batch& batch, Culling culling)
{
    Switch(GL_CULL_FACE, culling != Culling::None);
    glCullFace(culling == Culling::Front ? GL_FRONT : GL_BACK);
    // Mirroring turns a triangle's corners the other way round, so the front must be swapped too,
    // or mirrored things would show their insides.
    glFrontFace(batch.IsMirrored ? GL_CCW : GL_CW);
}

// The sun meets a body's front before its back. A sheet has only one of them, and throws shadows from both sides.
Culling ShadowCullingOf(const DrawItem& item)
{
    const Vector3 size = item.Mesh->LocalBounds().Size();
    // Measured against the longest side, so size does not matter: a floor of 10 by 0 by 10 is a
    // sheet, a box of 1 by 0.2 by 1 is not.
    const bool isSheet = std::min({size.x, size.y, size.z}) <= 0.001f * std::max({size.x, size.y, size.z});
    return isSheet ? Culling::None : item.Material->Culling;
}

// Whether it is no thing in the picture, but the place where the others are.
bool IsPlace(const DrawItem& item, const ShadowFit& fit)
{
    const Vector3 size = item.Bounds.Size();
    const float seen = fit.Pixel * static_cast<float>(std::min(fit.Width, fit.Height));
    // It must be wider than the shorter side of the map covers, follow no joints and stand upright
    // within about 8 degrees. With pixels of 0.01 and a side of 2000 of them the limit is 20: a
    // ground 30 wide is a place, a table 2 wide is not.
    return std::max(size.x, size.z) > seen && item.Joints.empty() &&
           item.Place[1].y > 0.99f * glm::length(item.Place[1]);
}

// Whoever clears next must reach everything.
void EndPainting()
{
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    glDepthMask(GL_TRUE);
    // A vertex array remembers the index buffer bound while it is in use. Left bound, it would
    // take over the next one that other code binds.
    glBindVertexArray(0);
}

} // namespace

class Painter::Work
{
public:
    void Paint(const DrawList& list, std::span<const View> views, const Daylight& light, const Background& background);

    void PaintOver(const std::shared_ptr<Texture>& texture, const Material& material, int width, int height);

    // Paint starts it afresh. PaintOver does not, and adds its draw to the counts.
    PaintStatistics Statistics;

private:
    void Prepare(const DrawList& list, std::span<const View> views, const Daylight& light);
    Frame MakeFrame(const DrawList& list, std::span<const View> views, std::size_t index, const Daylight& light);
    const ShadowMap& MapFor(const DrawList& list, std::span<const View> views, const View& view, const Daylight& light);
    void Send();
    void DrawBackground(const Background& background);
    void MakeShadowTexture();
    void DrawShadows();
    void Draw(const BatchRange& seen, std::uint32_t frame);
    void Draw(const Batch& batch);
    void UseMaterial(const DrawItem& item);
    void DrawTriangles(const Batch& batch, int stridePlace);
    void BindData(int block, std::uint32_t first, std::size_t size);

    const std::shared_ptr<const Shader> _sky = Shader::Load("Sky"), _shadow = Shader::Load("Shadow");
    Batches _batches;
    std::vector<Pass> _passes;
    std::vector<ShadowMap> _shadowMaps;
    // Of PaintOver, which a brush calls many times a second: kept, so that it takes no memory.
    DrawList _overList;
    PropertyValues _overValues;
    // The first holds the uniform blocks of frames and instances together. The others are the
    // vertex array and buffers for batches whose triangles were joined. Send makes them when first
    // needed.
    GpuObject _data, _joined, _joinedVertices, _joinedIndices;
    GpuObject _shadowTexture, _shadowFramebuffer;
    Vector2 _pictureSize{0};
    int _shadowWidth = 0, _shadowHeight = 0; // of the texture
    const DrawItem* _look = nullptr;         // whose material and values are in use
    // Set by UseMaterial from the program in use, and valid until the next program.
    int _stridePlace = -1;
    const bool _isSoftware = DrawsInSoftware();
    bool _isHandedOverEarly = false; // the picture, portion by portion
    int _heldTriangles = 0;          // which no other thread has begun with
};

Painter::Painter() : _work(std::make_unique<Work>()) {}
// Defined here, where Work is a complete type: the unique pointer could not delete it from the
// header.
Painter::~Painter() = default;
const PaintStatistics& Painter::Statistics() const { return _work->Statistics; }

void Painter::Paint(const DrawList& list, std::span<const View> views, const Daylight& light,
                    const Background& background)
{
    _work->Paint(list, views, light, background);
}

void Painter::PaintOver(const std::shared_ptr<Texture>& texture, const Material& material, int width, int height)
{
    _work->PaintOver(texture, material, width, height);
}

void Painter::Work::Paint(const DrawList& list, std::span<const View> views, const Daylight& light,
                          const Background& background)
{
    // Read before anything is drawn, because the shadow maps set viewports of their own. It is put
    // back before the picture.
    GLint place[4]{};
    glGetIntegerv(GL_VIEWPORT, place);
    const auto start = std::chrono::steady_clock::now();
    Statistics = {};
    _batches.Clear();
    _passes.clear();
    _shadowMaps.clear();
    // Needed by MapFor, so it must be set before Prepare.
    _pictureSize = {place[2], place[3]};
    Prepare(list, views, light);
    // Taken before the drawing calls, so that the driver's time stays out of it.
    Statistics.Milliseconds =
        std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();

    GLint target = 0;
    // Asked before Send, which may bind the shadow framebuffer when it makes a new shadow texture.
    glGetIntegerv(GL_FRAMEBUFFER_BINDING, &target);
    GLint samples = 0;
    glGetIntegerv(GL_SAMPLES, &samples);
    _isHandedOverEarly = _isSoftware && samples == 0;
    Send();
    // Clearing obeys this mask, and so do the windows that write the stencil.
    glStencilMask(0xff);
    if (!_shadowMaps.empty())
        DrawShadows();
    // Needed even without shadow maps, since Send may have left another framebuffer bound.
    glBindFramebuffer(GL_FRAMEBUFFER, static_cast<GLuint>(target));
    glViewport(place[0], place[1], place[2], place[3]);
    glDepthMask(GL_TRUE);
    // The background covers every colour, but what was cleared needs no reading.
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
    for (const Pass& pass : _passes) {
        const bool isFirst = &pass == &_passes.front();
        if (!isFirst) {
            // The last material may have switched depth writing off, and clearing obeys that.
            // Colours stay, so this view lies over the earlier ones, while its depth and windows
            // start anew.
            glDepthMask(GL_TRUE);
            glClear(GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
        }
        Draw({pass.Seen.First, pass.Seen.EndOfSolid}, pass.Frame);
        // Between the solid things and the rest: the depth test spares the pixels that solid
        // things cover, and what is see-through has the background to blend with.
        if (isFirst)
            DrawBackground(background);
        Draw({pass.Seen.EndOfSolid, pass.Seen.End}, pass.Frame);
    }
    if (_passes.empty())
        DrawBackground(background);
    EndPainting();
}

void Painter::Work::PaintOver(const std::shared_ptr<Texture>& texture, const Material& material, int width, int height)
{
    static const Mesh square = [] {
        Mesh mesh;
        // The corners of the screen itself, since the frame used with it has an identity matrix.
        // They run clockwise, which is the front here.
        mesh.SetPositions(std::vector<Vector3>{{-1, -1, 0}, {-1, 1, 0}, {1, 1, 0}, {1, -1, 0}});
        mesh.SetUvs(std::vector<Vector2>{{0, 0}, {0, 1}, {1, 1}, {1, 0}});
        mesh.SetTriangles(std::vector<std::uint32_t>{0, 1, 2, 2, 3, 0});
        return mesh;
    }();
    _overValues.SetTexture(Property::MainTex, texture);
    DrawItem item;
    item.Mesh = &square;
    item.Material = &material;
    item.Values = &_overValues;
    _overList.Clear();
    _overList.Add(item);

    _batches.Clear();
    const BatchRange seen = _batches.AddSeen(_overList, Matrix(1), Vector3(0, 0, 1), ~0u);
    // A default frame: nothing is moved on its way to the screen, and no shadows fall.
    const std::uint32_t frame = _batches.AddBlock(Frame().Block());
    Send();
    glViewport(0, 0, width, height);
    Draw(seen, frame);
    EndPainting();
    // A temporary texture serves again only when nobody holds it.
    _overValues.Clear();
}

void Painter::Work::Prepare(const DrawList& list, std::span<const View> views, const Daylight& light)
{
    for (const View& view : views) {
        Pass& pass = _passes.emplace_back();
        // The third column of the camera's place in the world is its forward axis.
        const Vector3 forward(glm::inverse(view.ToCamera)[2]);
        pass.Seen = _batches.AddSeen(list, view.Projection * view.ToCamera, glm::normalize(forward), view.Layers);
        // One lit thing is enough. A pass without any asks for no shadow map.
        for (std::size_t i = pass.Seen.First; i < pass.Seen.End; ++i)
            pass.IsLit |= _batches.All[i].Item->Material->Look().IsLit();
    }
    // A loop of its own, because a shadow map is fitted to what all views with its lens see. Every
    // pass must have its batches by then.
    for (std::size_t i = 0; i < views.size(); ++i)
        _passes[i].Frame =
            _batches.AddBlock(MakeFrame(list, views, i, views[i].HasOwnLight ? OwnLightOf(views[i]) : light).Block());
}

Frame Painter::Work::MakeFrame(const DrawList& list, std::span<const View> views, std::size_t index,
                               const Daylight& light)
{
    const View& view = views[index];
    const Matrix fromCamera = glm::inverse(view.ToCamera);
    Frame frame;
    frame.ToScreen = view.Projection * view.ToCamera;
    // The last part tells the projections apart: a perspective one carries depth into w and gives
    // 1, a parallel one gives 0 and has no single point from which it sees.
    frame.Eye = Vector4(Vector3(fromCamera[3]), view.Projection[2][3] != 0 ? 1 : 0);
    frame.Forward = Vector4(glm::normalize(Vector3(fromCamera[2])), 0);
    frame.ToSun = Vector4(glm::normalize(light.ToSun), 0);
    frame.Sun = Vector4(light.Sun, 0);
    frame.FromAbove = Vector4(light.FromAbove, 0);
    frame.FromBelow = Vector4(light.FromBelow, 0);
    if (_passes[index].IsLit && light.ShadowDistance > 0) {
        const ShadowMap& map = MapFor(list, views, view, light);
        const float fade = light.ShadowDistance * ShadowFade;
        const Vector2 half = Vector2(map.Fit.Width, map.Fit.Height) * 0.5f;
        // From -1 to 1 into the map's pixels, and depth into 0 to 1. For a map 1024 wide that
        // begins at 2048, x = -1 gives 2048 and x = 1 gives 3072. Pixels are used because the
        // texture's final size is known only after the last map.
        const Matrix toPixels(half.x, 0, 0, 0, 0, half.y, 0, 0, 0, 0, 0.5f, 0, half.x + map.Left, half.y, 0.5f, 1);
        frame.ToShadow = toPixels * map.Fit.ToMap;
        // The size of a pixel, where fading begins, and one over its length. A distance of 20
        // fades over 3: it begins at 17, with a factor of a third.
        frame.Shadow = {map.Fit.Pixel, light.ShadowDistance - fade, 1 / fade, 0};
    }
    return frame;
}

const ShadowMap& Painter::Work::MapFor(const DrawList& list, std::span<const View> views, const View& view,
                                       const Daylight& light)
{
    // The lens alone decides, for views with their own light have no shadow distance and never
    // come here: the rest share one light.
    for (const ShadowMap& map : _shadowMaps)
        if (HaveOneLens(*map.Lens, view))
            return map;
    std::uint32_t layers = 0;
    Bounds receivers;
    // The first view to ask makes the map for all with its lens, so their layers and receivers are
    // joined now. Later ones take it as it is.
    for (std::size_t i = 0; i < views.size(); ++i) {
        if (HaveOneLens(views[i], view)) {
            layers |= views[i].Layers;
            receivers.Add(_passes[i].Seen.Receivers);
        }
    }
    ShadowMap map;
    map.Lens = &view;
    map.Fit = FitShadow(view.ToCamera, view.Projection, light.ToSun, light.ShadowDistance, ShadowPixels, receivers);
    // Directly to the right of the one before: after a map at 1024 that is 512 wide comes 1536.
    if (!_shadowMaps.empty())
        map.Left = _shadowMaps.back().Left + _shadowMaps.back().Fit.Width;
    Frame frame;
    frame.ToScreen = map.Fit.ToMap;
    map.Frame = _batches.AddBlock(frame.Block());
    // From the world to the picture's pixels, counted from its middle: in a picture 800 wide, the
    // right edge is at 400.
    const Matrix toPixels = glm::scale(Matrix(1), Vector3(_pictureSize * 0.5f, 1)) * view.Projection * view.ToCamera;
    if (map.Fit.Width > 0)
        map.Things = _batches.AddShadows(list, map.Fit.ToMap, toPixels, layers);
    // The reference lasts until the next map is added, which may move the list. MakeFrame is done
    // with it by then.
    return _shadowMaps.emplace_back(map);
}

void Painter::Work::Send()
{
    const auto upload = [](GLenum target, GpuObject& buffer, const auto& data) {
        if (!buffer)
            buffer = GpuObject::Make(GpuKind::Buffer);
        glBindBuffer(target, buffer.Name());
        // Replaces the whole store, so the buffer takes each frame's size while its name stays the
        // same.
        glBufferData(target, static_cast<GLsizeiptr>(data.size() * sizeof(data[0])), data.data(), GL_STREAM_DRAW);
    };
    _batches.Data.resize(_batches.Data.size() + Batches::BlockSize); // the last block may be read to its full size
    upload(GL_UNIFORM_BUFFER, _data, _batches.Data);
    // What is still bound may lie beyond the new end.
    BindData(Shader::FrameBlock, 0, sizeof(Frame));
    BindData(Shader::InstanceBlock, 0, Batches::BlockSize * 16);
    const bool isNew = !_joined;
    if (isNew)
        _joined = GpuObject::Make(GpuKind::VertexArray);
    // Bound before the indices are uploaded, because the index buffer's binding belongs to the
    // vertex array.
    glBindVertexArray(_joined.Name());
    upload(GL_ARRAY_BUFFER, _joinedVertices, _batches.Vertices);
    // Once is enough: the vertex array remembers the layout and its buffer, whose name does not
    // change. The buffer must be bound by now.
    if (isNew)
        VertexLayout::UsePacked();
    upload(GL_ELEMENT_ARRAY_BUFFER, _joinedIndices, _batches.Indices);

    // A lit pass gets a texture even if it has no map. It then has the smallest size, 256 by 256.
    if (std::ranges::any_of(_passes, &Pass::IsLit))
        MakeShadowTexture();
}

// As large as the frame needs; it never shrinks.
void Painter::Work::MakeShadowTexture()
{
    constexpr int Step = 256;
    int width = std::max(_shadowWidth, Step), height = std::max(_shadowHeight, Step);
    for (const ShadowMap& map : _shadowMaps) {
        // Rounded up to whole steps, so that small changes of the fit do not make a new texture
        // each time. A map at 1024 that is 700 wide ends at 1724, which gives 1792.
        width = std::max(width, (map.Left + map.Fit.Width + Step - 1) / Step * Step);
        height = std::max(height, (map.Fit.Height + Step - 1) / Step * Step);
    }
    glActiveTexture(GL_TEXTURE0 + Shader::ShadowUnit);
    if (_shadowTexture && width == _shadowWidth && height == _shadowHeight) {
        glBindTexture(GL_TEXTURE_2D, _shadowTexture.Name());
        return;
    }
    _shadowWidth = width;
    _shadowHeight = height;
    // Storage made by glTexStorage2D cannot change its size, so a larger map needs a new texture,
    // and a new framebuffer to hold it.
    _shadowTexture = GpuObject::Make(GpuKind::Texture);
    glBindTexture(GL_TEXTURE_2D, _shadowTexture.Name());
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_DEPTH_COMPONENT16, width, height);
    // Reading now gives the result of a comparison, which the linear filter blends between
    // neighbours. Without the comparison, OpenGL ES does not allow linear filters on depth.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_FUNC, GL_LEQUAL);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    _shadowFramebuffer = GpuObject::Make(GpuKind::Framebuffer);
    glBindFramebuffer(GL_FRAMEBUFFER, _shadowFramebuffer.Name());
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, _shadowTexture.Name(), 0);
}

void Painter::Work::BindData(int block, std::uint32_t first, std::size_t size)
{
    // Beware of the units: the start counts vectors of 16 bytes, the size counts bytes. A start of
    // 32 is byte 512.
    glBindBufferRange(GL_UNIFORM_BUFFER, static_cast<GLuint>(block), _data.Name(), static_cast<GLintptr>(first) * 16,
                      static_cast<GLsizeiptr>(size));
}

void Painter::Work::DrawBackground(const Background& background)
{
    const Program& program = _sky->ProgramFor(0);
    glUseProgram(program.Object.Name());
    const Color colors[] = {background.Top, background.Bottom};
    // By position: the sky shader's first property is the top colour, its second the bottom one.
    for (std::size_t i = 0; i < 2; ++i)
        glUniform4f(program.Locations[i], colors[i].R, colors[i].G, colors[i].B, colors[i].A);
    // The materials drawn before leave their state behind, so everything that matters is set here
    // again.
    glDisable(GL_BLEND);
    glDisable(GL_CULL_FACE);
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    // What is drawn afterwards should be tested against the solid things, not against the
    // background.
    glDepthMask(GL_FALSE);
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    glDisable(GL_STENCIL_TEST);
    glBindVertexArray(_joined.Name());
    glDrawArrays(GL_TRIANGLES, 0, 3);
}

void Painter::Work::DrawShadows()
{
    const Program& program = _shadow->ProgramFor(0);
    glBindFramebuffer(GL_FRAMEBUFFER, _shadowFramebuffer.Name());
    // Must come before the clearing, which would otherwise leave the old depths.
    glDepthMask(GL_TRUE);
    glDisable(GL_BLEND);
    glDisable(GL_STENCIL_TEST);
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    glUseProgram(program.Object.Name());
    glClear(GL_DEPTH_BUFFER_BIT); // all at once, which needs no reading and next to no writing
    for (const ShadowMap& map : _shadowMaps) {
        // Keeps each map within its own strip of the shared texture.
        glViewport(map.Left, 0, map.Fit.Width, map.Fit.Height);
        BindData(Shader::FrameBlock, map.Frame, sizeof(Frame));
        for (std::size_t i = map.Things.First; i < map.Things.End; ++i) {
            const Batch& batch = _batches.All[i];
            UseCulling(batch, ShadowCullingOf(*batch.Item));
            glUniform1f(program.Locations[0], IsPlace(*batch.Item, map.Fit) ? 0 : 1);
            DrawTriangles(batch, program.Stride);
        }
        Statistics.ShadowDraws += static_cast<int>(map.Things.End - map.Things.First);
    }
}

void Painter::Work::Draw(const BatchRange& seen, std::uint32_t frame)
{
    BindData(Shader::FrameBlock, frame, sizeof(Frame));
    // The background and the shadows change the program in between, and an item kept from an
    // earlier list may be gone. The first batch therefore always sets its material.
    _look = nullptr;
    for (std::size_t i = seen.First; i < seen.End; ++i)
        Draw(_batches.All[i]);
}

void Painter::Work::Draw(const Batch& batch)
{
    const DrawItem& item = *batch.Item;
    // Compared by address, not by content. Whatever UseMaterial reads from the item must be
    // compared here, or a batch would be drawn with the values of the one before.
    if (!_look || _look->Material != item.Material || _look->Values != item.Values ||
        _look->SlotValues != item.SlotValues || _look->ReceivesShadow != item.ReceivesShadow)
        UseMaterial(item);
    // Outside UseMaterial, since batches of one material may differ in being mirrored.
    UseCulling(batch, item.Material->Culling);
    DrawTriangles(batch, _stridePlace);
    ++Statistics.Draws;
    Statistics.Triangles += static_cast<int>(batch.Count / 3) * batch.Instances;
}

void Painter::Work::UseMaterial(const DrawItem& item)
{
    _look = &item;
    const Material& material = *item.Material;
    const std::span<const ShaderProperty> properties = material.Look().Properties();

    std::uint32_t textures = 0;
    // Units count the texture properties, even those without a texture, so each keeps its unit.
    // The bits count all properties. With a colour, an unset texture and a set one, the last has
    // unit 1 and bit 2, which makes the mask 4.
    for (std::size_t i = 0, unit = 0; i < properties.size(); ++i) {
        if (properties[i].Kind != PropertyKind::Texture)
            continue;
        if (const Texture* used = item.TextureOf(properties[i].Name)) {
            used->Bind(static_cast<int>(unit));
            textures |= 1u << i;
        }
        ++unit;
    }
    // The set textures choose the program, so they are gathered first. Uniforms go to the program
    // in use, and a location below zero means that it has no such uniform.
    const Program& program = material.Look().ProgramFor(textures);
    glUseProgram(program.Object.Name());
    for (std::size_t i = 0; i < properties.size(); ++i) {
        if (properties[i].Kind == PropertyKind::Texture) {
            if (program.TilingLocations[i] >= 0)
                glUniform4fv(program.TilingLocations[i], 1, glm::value_ptr(item.VectorOf(properties[i].Name.Tiling())));
        } else if (program.Locations[i] >= 0) {
            const Vector4 value = item.VectorOf(properties[i].Name);
            if (properties[i].Kind == PropertyKind::Float)
                glUniform1f(program.Locations[i], value.x);
            else
                glUniform4fv(program.Locations[i], 1, glm::value_ptr(value));
        }
    }
    glUniform1f(program.ReceivesShadow, item.ReceivesShadow ? 1 : 0);
    _stridePlace = program.Stride;

    // Such a material leaves no colour or depth, just a 1 in the stencil where it passes the depth
    // test. It must be drawn before the things that show inside or outside it.
    const bool opens = material.Window == Window::Opens;
    const auto color = static_cast<GLboolean>(material.WritesColor && !opens);
    glColorMask(color, color, color, color);
    glDepthMask(material.WritesDepth && !opens);
    // Without a test nothing would write depth.
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(material.TestsDepth ? GL_LEQUAL : GL_ALWAYS);
    Switch(GL_BLEND, material.Blending != Blending::None);
    // Colours are expected to be multiplied by their alpha already. With 0.3 at alpha 0.6 over
    // 0.5, blending gives 0.3 + 0.5 * 0.4 = 0.5, and adding gives 0.8.
    glBlendFunc(GL_ONE, material.Blending == Blending::Additive ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA);
    Switch(GL_STENCIL_TEST, material.Window != Window::Everywhere);
    // Clearing leaves 0, so what belongs outside asks for 0, and what belongs inside asks for the
    // 1 of a window.
    glStencilFunc(opens ? GL_ALWAYS : GL_EQUAL, material.Window == Window::OnlyOutside ? 0 : 1, 1);
    glStencilOp(GL_KEEP, GL_KEEP, opens ? GL_REPLACE : GL_KEEP);
}

void Painter::Work::DrawTriangles(const Batch& batch, int stridePlace)
{
    if (batch.IsJoined)
        glBindVertexArray(_joined.Name());
    else
        batch.Item->Mesh->Bind();
    glUniform1i(stridePlace, batch.Stride);
    // The full block whatever the number of instances, which is why Send lengthens the data by one
    // block.
    BindData(Shader::InstanceBlock, batch.Data, Batches::BlockSize * 16);
    // The start is an offset in bytes into the bound index buffer: index 6 is byte 24.
    glDrawElementsInstanced(GL_TRIANGLES, static_cast<GLsizei>(batch.Count), GL_UNSIGNED_INT,
                            reinterpret_cast<const void*>(std::size_t{batch.First} * sizeof(std::uint32_t)),
                            batch.Instances);
    // Shadows count too. A batch of 12 triangles in 1000 instances makes 12,000, enough to hand
    // over at once.
    _heldTriangles += static_cast<int>(batch.Count / 3) * batch.Instances;
    if (_isHandedOverEarly && _heldTriangles > TrianglesAhead) {
        glFlush();
        _heldTriangles = 0;
    }
}

} // namespace Engine
