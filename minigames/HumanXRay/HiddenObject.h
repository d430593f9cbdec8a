#pragma once

#include "engine/graphics/MeshRenderer.h"
#include "ui/elements/Element.h"

#include <vector>

namespace Tarmora::HumanXRay
{

// A thing that a passenger hides, seen through the window only. Its origin is its middle.
class HiddenObject final : public Ambrell::UI::Element
{
public:
    enum class HiddenType : std::int32_t
    {
        Forbidden = 0,
        NotForbidden = 1
    };

    enum class HiddenName : std::int32_t
    {
        None = 0,
        Vine = 1,
        Money = 2,
        Grenade = 3
    };

    void Init(int id) { _id = id; }

    // Its place among its passenger's things.
    int ID() const { return _id; }
    bool IsForbidden() const { return _type == HiddenType::Forbidden; }
    HiddenName Name() const { return _hiddenName; }
    // From its origin to where the hand points.
    Engine::Vector3 HadOffset() const { return _hadOffset; }

    // The window lies between it and the camera.
    bool IsFoundScanner() const;
    // Reveals it: it is red or green from now on.
    void MarkScanned();
    bool IsFound() const { return _isFound; }

    static void Describe(Engine::Fields<HiddenObject>& fields);

private:
    void ChangeColor(const Engine::Color& color);

    HiddenType _type = HiddenType::Forbidden;
    HiddenName _hiddenName = HiddenName::None;
    std::vector<Engine::Ref<Engine::MeshRenderer>> _meshRenderersList;
    Engine::Vector3 _hadOffset{0, 0, 0};
    Engine::Color _forbiddenColor{1, 0, 0.14f, 1};
    Engine::Color _notForbiddenColor{0.17f, 1, 0, 1};

    int _id = 0;
    bool _isFound = false;
};

} // namespace Tarmora::HumanXRay
