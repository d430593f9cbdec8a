/*
 * Checks which controls a pointer reaches, which camera belongs to a layer, and when a camera may
 * rest. The tests put cameras and flat colliders on layers and then ask CameraManager about a
 * point on the screen; Hit asks at the middle, where MakeFlat puts its squares, and returns the
 * names found. The camera with the higher number is asked first, and within a camera the nearest
 * collider counts before those behind it.
 */
#include "ui/input/CameraManager.h"

#include "engine/objects/Values.h"
#include "tests/ui/UiWorld.h"
#include "ui/views/Config.h"

namespace Ambrell::UI
{

namespace
{

using testing::ElementsAre;
using testing::IsEmpty;

// A component with two interfaces is still one control.
class Key : public Engine::Component, public IClickable, public IPressable
{
private:
    void OnClick() override {}
    void OnDown(const InputPoint&) override {}
    void OnUp(const InputPoint&) override {}
};

class Window : public Engine::Component, public IThrough
{};

struct CameraManagerTest : UiWorld
{
    // A unit square with a control on it, or without one.
    template<class Control = void>
    static Engine::SceneObject& MakeFlat(int layer, const char* name, float z = 0)
    {
        Engine::SceneObject& object = MakeOn<Engine::Collider2D>(layer, name, {0, 0, z}).Object();
        if constexpr (!std::is_void_v<Control>)
            object.Add<Control>();
        return object;
    }

    static std::vector<std::string> Hit()
    {
        std::vector<std::string> names;
        // The cast goes across from the interface to the component. Being a cast to a reference,
        // it throws if a control is not a component.
        for (const Engine::Ref<IControl>& control : CameraManager::Raycast({540, 960}).Controls)
            names.push_back(dynamic_cast<Engine::Component&>(*control).Object().Name());
        return names;
    }

    const int Page = LayerManager::Page(), Popup = LayerManager::Popup(), MessageBox = LayerManager::MessageBox();
};

TEST_F(CameraManagerTest, TheTopmostCameraThatHitsAnythingDecides)
{
    MakeCamera(Page, 1);
    UICamera& popups = MakeCamera(Popup, 5);
    EXPECT_FALSE(CameraManager::Raycast({540, 960}).IsValid);

    MakeFlat<Key>(Page, "Button");
    EXPECT_THAT(Hit(), ElementsAre("Button"));
    // Farther away than the button at 0, yet it wins, since the popup camera's 5 beats the page
    // camera's 1.
    MakeFlat<Key>(Popup, "Answer", 10);
    EXPECT_THAT(Hit(), ElementsAre("Answer"));
    // 10 pixels right of the middle are 0.2 units. z is not that of the control, which stands at
    // 10.
    EXPECT_EQ(CameraManager::Raycast({550, 960}).WorldPosition, Engine::Vector3(0.2f, 0, -100));

    // A wall: nothing behind it is touched, nor anything on a lower camera.
    MakeFlat(Popup, "Blocker", -50);
    EXPECT_THAT(Hit(), IsEmpty());
    // Valid although it names no control: a wall counts as a hit, and that ends the search at this
    // camera.
    EXPECT_TRUE(CameraManager::Raycast({540, 960}).IsValid);
    popups.SetEnabled(false);
    EXPECT_THAT(Hit(), ElementsAre("Button"));
}

TEST_F(CameraManagerTest, TheNearestControlDecidesUnlessItLetsThePointerThrough)
{
    MakeCamera(Page);
    MakeFlat<Key>(Page, "List", 3);
    MakeFlat<Key>(Page, "Row", 2);
    EXPECT_THAT(Hit(), ElementsAre("Row"));
    MakeFlat<Window>(Page, "Window", 1);
    // The window lets the pointer on to the row, but the row does not, so the list behind it stays
    // out.
    EXPECT_THAT(Hit(), ElementsAre("Window", "Row"));
}

TEST_F(CameraManagerTest, RowsAreTriedUntilOneFindsAControl)
{
    UICamera& camera = MakeCamera(Page);
    Set(camera, "_raycastTargets",
        std::vector<RaycastTarget>{{RaycastType::Physics2D, Engine::LayerMask::Everything()},
                                   {RaycastType::Physics3D, Engine::LayerMask::Everything()}});
    MakeFlat(Page, "Floor");
    EXPECT_TRUE(CameraManager::Raycast({540, 960}).IsValid);
    MakeOn<Engine::BoxCollider>(Page, "Suitcase", {0, 0, 20}).Object().Add<Key>();
    // The 2D row finds just the floor, which has no control, so the 3D row is tried as well. A
    // wall stops lower cameras, but not the later rows of its own camera.
    EXPECT_THAT(Hit(), ElementsAre("Suitcase"));

    // The suitcase is on the page layer, which the new mask leaves out.
    camera.AssignRaycastLayerMask(Engine::LayerMask::Of(0), RaycastType::Physics3D);
    EXPECT_THAT(Hit(), IsEmpty());
}

TEST_F(CameraManagerTest, FindsTheCameraOfALayer)
{
    EXPECT_EQ(CameraManager::GetCamera(Page), nullptr);
    UICamera& page = MakeCamera(Page, 1);
    UICamera& level = MakeCamera(8, 0);
    level.HostCamera().SetLayers(Engine::LayerMask::Of(8) | Engine::LayerMask::Of(Page) | Engine::LayerMask::Of(9));
    EXPECT_EQ(CameraManager::GetCamera(Page).Get(), &page.HostCamera());
    EXPECT_EQ(CameraManager::GetCamera(9).Get(), &level.HostCamera());
    // GetCamera goes by the layers a camera shows, GetCameraOn by the layer its object is on. The
    // level camera shows 9 but stands on 8.
    EXPECT_EQ(CameraManager::GetCameraOn(9), nullptr);
    EXPECT_EQ(CameraManager::GetCameraOn(8).Get(), &level.HostCamera());

    // A second camera on the layer comes and goes, and the first one is still there.
    UICamera& second = MakeCamera(Page, 2);
    EXPECT_EQ(CameraManager::GetCameraOn(Page).Get(), &second.HostCamera());
    second.Object().SetActive(false);
    EXPECT_EQ(CameraManager::GetCameraOn(Page).Get(), &page.HostCamera());
}

TEST_F(CameraManagerTest, TellsWhereThingsAreOnALayer)
{
    MakeCamera(Page);
    Engine::ExpectNear(CameraManager::GetWorldPosition(Page, {1080, 960}), {10.8f, 0, -100});
    EXPECT_NEAR(CameraManager::GetScreenSizeInWorldPoints(Page).y, 38.4f, 1e-4f);
    CameraManager::UpdateCameraMatrix({540, 1920});
    // Fitted to the size passed in, until the call without one goes back to the real screen.
    EXPECT_NEAR(CameraManager::GetScreenSizeInWorldPoints(Page).y, 76.8f, 1e-4f);
    CameraManager::UpdateCameraMatrix();
    EXPECT_NEAR(CameraManager::GetScreenSizeInWorldPoints(Page).y, 38.4f, 1e-4f);

    EXPECT_EQ(CameraManager::Raycast2D<Key>({540, 960}), nullptr);
    EXPECT_EQ(CameraManager::LastRaycastType(), RaycastType::Physics3D);
    MakeFlat<Key>(Page, "Button");
    EXPECT_NE(CameraManager::Raycast2D<Key>({540, 960}), nullptr);
    EXPECT_EQ(CameraManager::LastRaycastType(), RaycastType::Physics2D);
    // The key is there, but it is not a Window, so the result is null.
    EXPECT_EQ(CameraManager::Raycast2D<Window>({540, 960}), nullptr);
}

TEST_F(CameraManagerTest, ACameraThatMayRestWorksWhileItIsAskedFor)
{
    Engine::SceneObject &one = Engine::SceneObject::Create("One"), &other = Engine::SceneObject::Create("Other");
    Set(Config::Instance(), "_disableCameraWhenAllPopupsClosed", true);
    // Asked for before the camera exists; the request is kept and applies once the camera is made.
    CameraManager::AddCameraRequest(one, Popup);

    UICamera& popups = MakeCamera(Popup);
    EXPECT_TRUE(popups.HostCamera().IsEnabled());
    CameraManager::AddCameraRequest(other, Popup);
    // Asking twice counts once. If it counted double, one removal would leave a request by Other,
    // and the camera would stay on after One's is removed.
    CameraManager::AddCameraRequest(other, Popup);
    CameraManager::RemoveCameraRequest(other, Popup);
    EXPECT_TRUE(popups.HostCamera().IsEnabled());
    CameraManager::RemoveCameraRequest(one, Popup);
    EXPECT_FALSE(popups.HostCamera().IsEnabled());
    // A request for another layer does not wake this camera.
    CameraManager::AddCameraRequest(one, Page);
    EXPECT_FALSE(popups.HostCamera().IsEnabled());
    CameraManager::AddCameraRequest(one, Popup);
    EXPECT_TRUE(popups.HostCamera().IsEnabled());

    // Message boxes have a setting of their own.
    EXPECT_TRUE(MakeCamera(MessageBox).HostCamera().IsEnabled());
}

TEST_F(CameraManagerTest, AUICameraNeedsACamera)
{
    UICamera& lost = Make<UICamera>("Lost");
    // Without an engine camera it turns off and stays out of the manager's list.
    EXPECT_FALSE(lost.IsEnabled());
    EXPECT_THAT(CameraManager::Cameras(), IsEmpty());
    EXPECT_THAT(Logged(), ElementsAre("[UICamera] No engine camera on this object."));
}

} // namespace

} // namespace Ambrell::UI
