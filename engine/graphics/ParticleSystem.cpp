#include "engine/graphics/ParticleSystem.h"

#include "engine/graphics/Billboard.h"
#include "engine/graphics/ParticleTarget.h"
#include "engine/graphics/Sprite.h"
#include "engine/objects/Guard.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"
#include "engine/platform/Clock.h"

#include <algorithm>
#include <cmath>
#include <glm/ext/quaternion_common.hpp>
#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

namespace Engine
{

namespace
{

// Filled anew for every system that is drawn.
struct Corners
{
    std::vector<Vector3> Positions;
    std::vector<Vector2> Uvs;
    std::vector<Color32> Colors;
    std::vector<std::uint32_t> Triangles;

    void MakeRoomFor(std::size_t particles)
    {
        Positions.resize(particles * 4);
        Colors.resize(particles * 4);
        // These are the same for all systems: they only grow.
        for (std::size_t i = Uvs.size() / 4; i < particles; ++i) {
            const auto first = static_cast<std::uint32_t>(i * 4);
            Uvs.insert(Uvs.end(), {{0, 0}, {0, 1}, {1, 1}, {1, 0}});
            Triangles.insert(Triangles.end(), {first, first + 1, first + 2, first + 2, first + 3, first});
        }
    }

    void Place(std::size_t particle, const Vector3& middle, const Vector3& right, const Vector3& up)
    {
        Vector3* const four = &Positions[particle * 4];
        four[0] = middle - right - up;
        four[1] = middle - right + up;
        four[2] = middle + right + up;
        four[3] = middle + right - up;
    }

    void PutInto(Mesh& mesh) const
    {
        const std::size_t particles = Positions.size() / 4;
        mesh.SetPositions(Positions);
        mesh.SetColors(Colors);
        mesh.SetUvs(std::span(Uvs).first(particles * 4));
        mesh.SetTriangles(std::span(Triangles).first(particles * 6));
    }
};

Corners corners;

Vector3 AnywhereInBall()
{
    Vector3 point;
    do
        point = {Random::Real(-1, 1), Random::Real(-1, 1), Random::Real(-1, 1)};
    while (glm::dot(point, point) > 1);
    return point;
}

Vector3 DirectionAroundUp(float spread)
{
    if (spread <= 0)
        return {0, 1, 0};
    const float up = Random::Real(std::cos(glm::radians(std::min(spread, 180.0f))), 1);
    const float around = Random::Real(0, glm::radians(360.0f));
    const float side = std::sqrt(std::max(1 - up * up, 0.0f));
    return {side * std::cos(around), up, side * std::sin(around)};
}

} // namespace

void ParticleBurst::Describe(Fields<ParticleBurst>& fields)
{
    fields.Add<&ParticleBurst::Time, &ParticleBurst::Count>();
}

void ParticleSystem::Describe(Fields<ParticleSystem>& fields)
{
    using P = ParticleSystem;
    fields.Base<Renderer>();
    fields.Add<&P::_sprite, &P::Duration, &P::Delay, &P::IsLooping, &P::PlaysWhenActivated, &P::IsEmissionOn, &P::Rate,
               &P::Bursts, &P::MaxParticles>();
    fields.Add<&P::StartLifetime, &P::StartSpeed, &P::StartSize, &P::StartRotation, &P::StartColors, &P::Spread,
               &P::Area>();
    fields.Add<&P::Gravity, &P::Drag, &P::Spin, &P::Flutter, &P::Stretch, &P::SizeOverLife, &P::ColorOverLife,
               &P::StaysInWorld, &P::FacesCamera, &P::CollidesWith>();
    fields.AddOperation<[](P& system) { system.Play(); }>("Play");
    fields.AddOperation<[](P& system) { system.Stop(); }>("Stop");
}

// --- Playing ---

template<class Action>
void ParticleSystem::ForEach(ParticleReach reach, Action action)
{
    action(*this);
    if (reach == ParticleReach::WithChildren)
        for (SceneObject* child : Object().Children())
            for (const Ref<ParticleSystem>& system : child->FindAll<ParticleSystem>())
                action(*system);
}

void ParticleSystem::Play(ParticleReach reach)
{
    ForEach(reach, [](ParticleSystem& system) {
        system._lastPlace = system.Object().Position();
        if (!system.IsRunning() || std::exchange(system._isPaused, false) || system._isEmitting)
            return;
        system.Reserve();
        system._time = -system.Delay;
        system._due = 0;
        system._areLooksFresh = false;
        system._isEmitting = true;
        system._isToTellStop = true;
    });
}

// Takes the memory for as many as can live at once, so that none is taken while it plays.
void ParticleSystem::Reserve()
{
    float inBursts = 0;
    for (const ParticleBurst& burst : Bursts)
        inBursts += std::ceil(burst.Count.Max);
    const float rounds = IsLooping && Duration > 0 ? std::ceil(StartLifetime.Max / Duration) + 1 : 1;
    const float emitting = IsLooping ? StartLifetime.Max : std::min(StartLifetime.Max, Duration);
    const float most = std::min(inBursts * rounds + std::ceil(Rate * emitting) + 1, static_cast<float>(MaxParticles));
    const auto count = static_cast<std::size_t>(std::max(most, 0.0f));
    _particles.reserve(count);
    if (CollidesWith != LayerMask())
        _hitObjects.reserve(4);
    _mesh.Reserve(count * 4, count * 6);
}

void ParticleSystem::Pause(ParticleReach reach)
{
    ForEach(reach, [](ParticleSystem& system) { system._isPaused |= system.IsPlaying(); });
}

void ParticleSystem::Stop(ParticleStop what, ParticleReach reach)
{
    ForEach(reach, [what](ParticleSystem& system) {
        system._isEmitting = false;
        system._isPaused = false;
        if (what == ParticleStop::Everything)
            system._particles.clear();
    });
}

void ParticleSystem::Reset()
{
    Stop(ParticleStop::Everything, ParticleReach::Alone);
    _isToTellStop = false;
}

void ParticleSystem::RemoveWithin(const Vector3& center, float radius)
{
    std::erase_if(_particles, [&](const Particle& particle) {
        return glm::distance(StaysInWorld ? particle.Position : Object().ToWorld(particle.Position), center) <= radius;
    });
}

void ParticleSystem::OnShown()
{
    if (PlaysWhenActivated)
        Play(ParticleReach::Alone);
}

void ParticleSystem::OnLateUpdate()
{
    if (_isPaused)
        return;
    if (!_areLooksFresh)
        PrepareLooks();
    const auto time = static_cast<float>(Clock::FrameTime());
    Move(time);
    const int entered = CollidesWith == LayerMask() ? 0 : Collide(time);
    if (_isEmitting) {
        EmitDuring(time);
        _lastPlace = Object().Position();
    }
    TellCollisions(entered);
    if (!_isEmitting && _particles.empty() && std::exchange(_isToTellStop, false))
        Stopped();
}

void ParticleSystem::Move(float time)
{
    if (_particles.empty())
        return;
    const Vector3 pull = Pull();
    const float kept = std::exp(-Drag * time);
    for (Particle& particle : _particles) {
        particle.Age += time;
        particle.Velocity = (particle.Velocity + pull * time) * kept;
        particle.Position += particle.Velocity * time;
        particle.Rotation += particle.Spin * time;
        particle.Turn += particle.Flutter * time;
    }
    std::erase_if(_particles, [](const Particle& particle) { return particle.Age >= particle.Lifetime; });
}

Vector3 ParticleSystem::Pull() const
{
    const Vector3 down(0, -Gravity, 0);
    return StaysInWorld ? down * Object().WorldScale().y : glm::conjugate(Object().Rotation()) * down;
}

int ParticleSystem::Collide(float time)
{
    const Matrix place = StaysInWorld ? Matrix(1) : Object().WorldMatrix();
    int entered = 0;
    std::erase_if(_particles, [&](const Particle& particle) {
        const Vector3 way(place * Vector4(particle.Velocity * time, 0));
        const float length = glm::length(way);
        if (length <= 0)
            return false;
        const Ray ray{Vector3(place * Vector4(particle.Position, 1)) - way, way / length};
        for (const RayHit& hit : Physics::RaycastAll(ray, length, CollidesWith)) {
            if (hit.Collider->IsTrigger()) {
                ++entered;
                continue;
            }
            if (const Ref<SceneObject> object = hit.Collider->Object(); std::ranges::count(_hitObjects, object) == 0)
                _hitObjects.push_back(object);
            return true;
        }
        return false;
    });
    return entered;
}

void ParticleSystem::TellCollisions(int entered)
{
    for (const Ref<SceneObject>& object : _hitObjects)
        // By index: a target may add components.
        for (std::size_t i = 0; object && i < object->Components().size(); ++i) {
            Component* const component = object->Components()[i];
            if (auto* const target = dynamic_cast<IParticleTarget*>(component); target && component->IsRunning())
                Guard(component, [&] { target->OnParticleCollision(*this); });
        }
    _hitObjects.clear();
    if (entered > 0)
        EnteredTrigger(entered);
}

void ParticleSystem::EmitDuring(float time)
{
    float left = time;
    while (_isEmitting) {
        const float end = std::min(_time + left, Duration);
        int count = 0;
        for (const ParticleBurst& burst : Bursts)
            if (burst.Time >= _time && burst.Time < std::max(end, _time + 1e-6f))
                count += static_cast<int>(std::lround(burst.Count.Any()));
        const float flowing = std::max(end - std::max(_time, 0.0f), 0.0f);
        _due += Rate * flowing;
        const float whole = std::floor(_due);
        _due -= whole;
        if (IsEmissionOn) {
            Emit(count);
            Emit(static_cast<int>(whole), flowing);
        }

        left -= end - _time;
        _time = end;
        if (_time < Duration)
            return;
        _time = 0;
        _isEmitting = IsLooping && Duration > 0;
        if (left <= 0)
            return;
    }
}

void ParticleSystem::Emit(int count, float time)
{
    const SceneObject& object = Object();
    for (int i = 0; i < count && Count() < MaxParticles; ++i) {
        Particle particle{};
        if (Area != Vector3(0))
            particle.Position = AnywhereInBall() * Area;
        particle.Velocity = DirectionAroundUp(Spread) * StartSpeed.Any();
        particle.Lifetime = std::max(StartLifetime.Any(), 1e-4f); // ages are shares of it
        particle.Size = StartSize.Any();
        particle.Rotation = StartRotation.Any();
        particle.Spin = Spin.Any();
        particle.Flutter = Flutter.Any();
        if (particle.Flutter != 0)
            particle.Turn = Random::Real(0, 1);
        if (!StartColors.empty())
            particle.Color =
                Color32(StartColors[static_cast<std::size_t>(Random::Whole(0, static_cast<int>(StartColors.size())))]);
        if (StaysInWorld) {
            particle.Position = object.ToWorld(particle.Position);
            particle.Velocity = object.Rotation() * (particle.Velocity * object.WorldScale());
            particle.Size *= object.WorldScale().y;
            // Those of one frame lie apart, or a quick stream would come in lumps.
            if (time > 0) {
                const float share = static_cast<float>(i) / static_cast<float>(count);
                particle.Age = std::min(time * share, particle.Lifetime);
                particle.Velocity += Pull() * particle.Age;
                particle.Position += particle.Velocity * particle.Age + (_lastPlace - object.Position()) * share;
            }
        }
        _particles.push_back(particle);
    }
}

// --- Drawing ---

void ParticleSystem::PrepareLooks()
{
    for (std::size_t i = 0; i <= Looks; ++i) {
        const float share = static_cast<float>(i) / Looks;
        _sizes[i] = SizeOverLife.Keys.empty() ? 1 : SizeOverLife.At(share);
        _colors[i] = ColorOverLife.At(share);
    }
    _areLooksFresh = true;
}

void ParticleSystem::Build()
{
    const SceneObject& object = Object();
    const Matrix place = StaysInWorld ? Matrix(1) : object.WorldMatrix();
    const float scale = StaysInWorld ? 1 : std::abs(object.WorldScale().y);
    const Billboard view =
        FacesCamera ? Billboard::Of(object.Layer()) : Billboard{object.Right(), object.Up(), object.Forward()};
    const Vector2 picture = _sprite ? _sprite->PixelSize() : Vector2(1);
    const float aspect = picture.x / picture.y;

    const std::size_t count = _particles.size();
    corners.MakeRoomFor(count);

    _bounds = {};
    for (std::size_t i = 0; i < count; ++i) {
        const Particle& particle = _particles[i];
        const auto look = static_cast<std::size_t>(particle.Age / particle.Lifetime * Looks + 0.5f);
        const float half = particle.Size * _sizes[look] * scale * 0.5f;

        Vector3 up = view.Up, right = view.Right;
        float length = half;
        if (Stretch != 0) {
            const Vector3 velocity = StaysInWorld ? particle.Velocity : Vector3(place * Vector4(particle.Velocity, 0));
            const Vector3 seen = velocity - view.Forward * glm::dot(velocity, view.Forward);
            if (const float speed = glm::length(seen); speed > 1e-6f) {
                up = seen / speed;
                right = glm::cross(up, view.Forward);
                length += half * Stretch * speed / scale;
            }
        } else if (particle.Rotation != 0) {
            const float angle = glm::radians(particle.Rotation);
            const float sine = std::sin(angle), cosine = std::cos(angle);
            up = view.Up * cosine - view.Right * sine;
            right = view.Right * cosine + view.Up * sine;
        }
        if (particle.Flutter != 0)
            length *= std::cos(particle.Turn * glm::radians(360.0f));
        right *= half * aspect;
        up *= length;

        const Vector3 middle(place * Vector4(particle.Position, 1));
        corners.Place(i, middle, right, up);
        const Vector3 reach(std::abs(length) + half * aspect);
        _bounds.Min = glm::min(_bounds.Min, middle - reach);
        _bounds.Max = glm::max(_bounds.Max, middle + reach);

        const Color own(particle.Color);
        const Color& over = _colors[look];
        const Color32 color(Color{own.R * over.R, own.G * over.G, own.B * over.B, own.A * over.A});
        std::fill_n(&corners.Colors[i * 4], 4, color);
    }
    corners.PutInto(_mesh);
    _mesh.SetBounds(_bounds);
    _mesh.SetChangingOften(true);
}

Bounds ParticleSystem::WorldBounds() const
{
    Bounds bounds;
    for (const Particle& particle : _particles)
        bounds.Add(StaysInWorld ? particle.Position : Object().ToWorld(particle.Position));
    return bounds;
}

void ParticleSystem::Draw(DrawList& list)
{
    if (_particles.empty() || !SharedMaterial())
        return;
    Build();
    DrawItem item = MakeItem();
    item.Bounds = _bounds;
    item.Mesh = &_mesh;
    if (_sprite && !Values().FindTexture(Property::MainTex)) {
        _picture.SetTexture(Property::MainTex, _sprite->Texture());
        item.SlotValues = &_picture;
    }
    item.Place = Matrix(1);
    item.CastsShadow = false;
    list.Add(item);
}

} // namespace Engine
