#pragma once

#include "engine/graphics/FloatRange.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/Renderer.h"
#include "engine/objects/Gradient.h"
#include "engine/objects/Layers.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Curve.h"

#include <array>
#include <cstdint>
#include <vector>

namespace Engine
{

class Sprite;

enum class ParticleReach : std::uint8_t
{
    WithChildren, // all systems below as well
    Alone
};

enum class ParticleStop : std::uint8_t
{
    Emitting, // those that live end their lives
    Everything
};

// Many at once, at a moment after the start.
struct ParticleBurst
{
    float Time = 0;
    FloatRange Count{10};

    static void Describe(Fields<ParticleBurst>& fields);
};

// Sends out small pictures. All lengths follow the object's size, and "up" is the object's own y axis. What new
// particles are like can be changed at any time; those that live keep what they have.
class ParticleSystem final : public Renderer
{
public:
    // --- When they come ---

    // Seconds, for a system that doesn't go on for ever.
    float Duration = 1;
    float Delay = 0;
    bool IsLooping = false;
    bool PlaysWhenActivated = true;
    bool IsEmissionOn = true;
    // In a second.
    float Rate = 0;
    std::vector<ParticleBurst> Bursts;
    int MaxParticles = 1000;

    // --- What they are like at first ---

    FloatRange StartLifetime{1};
    FloatRange StartSpeed{0};
    FloatRange StartSize{1};
    // In degrees, like all angles.
    FloatRange StartRotation{0};
    // Each particle has one of them; without any it is white.
    std::vector<Color> StartColors;
    // How far their ways lead off from straight up: at 180 they go everywhere.
    float Spread = 0;
    // They begin anywhere in a ball that is this large in each direction from the middle.
    Vector3 Area{0, 0, 0};

    // --- How they go on ---

    // Down in the world, in units a second, every second; and the share of speed that the air takes away in a second.
    float Gravity = 0;
    float Drag = 0;
    // Degrees a second.
    FloatRange Spin{0};
    // How often a second they turn over like paper.
    FloatRange Flutter{0};
    // How much longer they get in the direction of their way, for each unit of speed.
    float Stretch = 0;
    // By the share of their life that is over. Without keys they stay as they are.
    Curve SizeOverLife;
    Gradient ColorOverLife;
    // They stay behind when the object moves away.
    bool StaysInWorld = false;
    // Else they lie in the object's own plane.
    bool FacesCamera = true;
    // They end at the colliders of these layers (see IParticleTarget), and pass through those that are triggers.
    LayerMask CollidesWith;

    // It emits no more, and no particle lives. Not told of a system that was reset or switched off.
    Event<> Stopped;
    // How many have entered a trigger in this frame, if any have.
    Event<int> EnteredTrigger;

    void Play(ParticleReach reach = ParticleReach::WithChildren);
    void Pause(ParticleReach reach = ParticleReach::WithChildren);
    void Stop(ParticleStop what = ParticleStop::Emitting, ParticleReach reach = ParticleReach::WithChildren);
    // As if it had never been played. Alone.
    void Reset();
    // Ends the particles that are so near to a point in the world. Alone.
    void RemoveWithin(const Vector3& center, float radius);

    bool IsEmitting() const { return _isEmitting && !_isPaused; }
    // Something is to be seen, or still to come.
    bool IsPlaying() const { return (_isEmitting || !_particles.empty()) && !_isPaused; }
    int Count() const { return static_cast<int>(_particles.size()); }

    // What a particle looks like, unless this renderer has a "_MainTex" of its own.
    const std::shared_ptr<Engine::Sprite>& Sprite() const { return _sprite; }
    void SetSprite(std::shared_ptr<Engine::Sprite> sprite) { _sprite = std::move(sprite); }

    Bounds WorldBounds() const override;

    static void Describe(Fields<ParticleSystem>& fields);

private:
    struct Particle
    {
        Vector3 Position; // in the object's space, or in the world if they stay there
        Vector3 Velocity;
        float Age;
        float Lifetime;
        float Size;
        float Rotation;
        float Spin;
        float Turn; // of a fluttering one, in rounds
        float Flutter;
        Color32 Color;
    };

    template<class Action>
    void ForEach(ParticleReach reach, Action action);

    const char* UsualMaterial() const override { return "Materials/Particles"; }
    void OnShown() override;
    void OnHidden() override { Reset(); }
    void OnLateUpdate() override;
    void Draw(DrawList& list) override;

    void Reserve();
    void Move(float time);
    // What gravity adds to their speed in a second.
    Vector3 Pull() const;
    // Follows the way that the particles have just come. Returns how many entered a trigger.
    int Collide(float time);
    void TellCollisions(int entered);
    void EmitDuring(float time);
    // At once, or spread over the last so many seconds.
    void Emit(int count, float time = 0);
    void PrepareLooks();
    void Build();

    std::shared_ptr<Engine::Sprite> _sprite;

    std::vector<Particle> _particles;
    std::vector<Ref<SceneObject>> _hitObjects; // in this frame
    Vector3 _lastPlace{0, 0, 0};               // the object's, a frame ago
    float _time = 0;
    float _due = 0; // particles, the last one perhaps only in part
    bool _isEmitting = false;
    bool _isPaused = false;
    bool _isToTellStop = false;

    static constexpr std::size_t Looks = 64;
    bool _areLooksFresh = false;
    std::array<float, Looks + 1> _sizes{};
    std::array<Color, Looks + 1> _colors{};
    Mesh _mesh;
    Bounds _bounds;
    PropertyValues _picture;
};

} // namespace Engine
