/*
 * Checks how JSON files become records, templates and scenes. The small classes in Luggage
 * describe their fields and operations, the fixture registers them and writes one suitcase
 * template, and each test writes more files and asks for them by path. Loading reports mistakes to
 * the log instead of throwing, so most tests also compare Errors with what they expect. The
 * messages name a line within the JSON, so its line breaks are part of the tests.
 */
#include "engine/objects/Assets.h"

#include "engine/objects/SceneList.h"
#include "engine/objects/Values.h"
#include "engine/objects/WiredCall.h"
#include "tests/engine/objects/AssetFolder.h"

#include <gmock/gmock.h>

// Small classes to load.
namespace Luggage
{

using namespace Engine;

// Can't be made itself. It lets a reference accept either kind of record and shows that an asset
// can be asked for by its base.
class Speech : public Asset
{
public:
    virtual int Length() const = 0;
    static void Describe(Fields<Speech>&) {}
};

class Line : public Speech
{
public:
    std::string Text;
    // In a file each entry may be a path, a whole record written in place, or the name of such a
    // record.
    std::vector<Ref<Speech>> Replies;

    int Length() const override { return static_cast<int>(Text.size()); }
    static void Describe(Fields<Line>& fields) { fields.Add<&Line::Text, &Line::Replies>(); }
};

class Silence : public Speech
{
public:
    int Seconds = 0;

    int Length() const override { return Seconds; }
    static void Describe(Fields<Silence>& fields) { fields.Add<&Silence::Seconds>(); }
};

class IHandle
{
public:
    virtual ~IHandle() = default;
};

class Lid : public Component
{
public:
    Color Paint;
    // Added as a plain field and not as an optional one, so a file that leaves it out is reported.
    Ref<SceneObject> Hinge;

    static void Describe(Fields<Lid>& fields) { fields.Add<&Lid::Paint, &Lid::Hinge>(); }
};

// Does what it is told.
class Lock : public Component
{
public:
    // Neither this nor Key is described as a field, so data can change them only through the
    // operations.
    int Turns = 0;
    Ref<SceneObject> Key;

    void Open() { ++Turns; }
    void Turn(int turns) { Turns += turns; }
    void Take(const Ref<SceneObject>& key) { Key = key; }
    static void Describe(Fields<Lock>& fields) { fields.AddOperations<&Lock::Open, &Lock::Turn, &Lock::Take>(); }
};

class Button : public Component
{
public:
    std::vector<WiredCall> Calls;

    static void Describe(Fields<Button>& fields) { fields.Add<&Button::Calls>(); }
};

// Looks its text up in another file while it is read.
struct Caption
{
    std::string Text;
};

class Sign : public Component
{
public:
    Caption Says;

    // Defined further down, because the traits that read a Caption must be specialised before
    // adding the field uses them.
    static void Describe(Fields<Sign>& fields);
};

// The interface has nothing to do with Component, so a reference to it must find the object by its
// interface alone.
class Grip : public Component, public IHandle
{};

// Has one field for each kind of reference: to a component, to an interface, to its own class, to
// a record, and one that is looked up later. Those added as optional may be left out without a
// message.
class Suitcase : public Component
{
public:
    int Weight = 0;
    Ref<Lid> Top;
    std::vector<Ref<IHandle>> Handles;
    Ref<Suitcase> Smaller;
    Ref<Line> Label;
    LazyRef<SceneObject> Later;

    static void Describe(Fields<Suitcase>& fields)
    {
        fields.Add<&Suitcase::Weight, &Suitcase::Handles, &Suitcase::Later>()
            .AddOptional<&Suitcase::Top, &Suitcase::Smaller, &Suitcase::Label>();
    }
};

} // namespace Luggage

// Teaches the reader a type it doesn't know. Reading one asks for another asset, so a second file
// is loaded while the first is only half read.
template<>
struct Engine::ValueTraits<Luggage::Caption>
{
    static void Read(Luggage::Caption& value, const Data& data, Reading&)
    {
        value.Text = Assets::Get<Luggage::Line>(data.AsText())->Text;
    }
    static void Write(const Luggage::Caption& value, DataWriter& out) { out.Text(value.Text); }
};

void Luggage::Sign::Describe(Fields<Sign>& fields) { fields.Add<&Sign::Says>(); }

namespace Engine
{

namespace
{

using namespace Luggage;

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

struct AssetsTest : AssetFolder
{
    AssetsTest()
    {
        // Files name a class with its namespace, as in "Luggage.Line", and only registered classes
        // can be found.
        AssetTypes::Add<Line, Silence, Speech>();
        ComponentTypes::Add<Lid, Grip, Suitcase, Lock, Button, Sign>();
        // The template most tests build on. Paths start at the file's root, so "." in the lid
        // means the suitcase and not the lid. "#2" picks the second component of the same type on
        // an object.
        Write("Props/Suitcase.json", R"({
            "tag": "Bag", "position": [1, 2, 3], "scale": 2, "layer": 3,
            "components": [{"type": "Luggage.Suitcase", "Weight": 5, "Top": "Lid",
                            "Handles": ["Lid/Grip", "Lid/Grip#2"]}],
            "children": [
                {"name": "Lid", "rotation": [0, 90, 0],
                 "components": [{"type": "Luggage.Lid", "enabled": false, "Hinge": "."}],
                 "children": [{"name": "Grip", "active": false, "components": [
                     {"type": "Luggage.Grip"}, {"type": "Luggage.Grip"}]}]}
            ]
        })");
    }
};

// --- Records ---

TEST_F(AssetsTest, AnAssetIsSharedAndMayReferInCircles)
{
    // The two lines refer to each other, so one must be known before its replies are filled in.
    // The record named "Again" refers to itself by that name.
    Write("Talk/Hello.json", R"({"type": "Luggage.Line", "Text": "Hello", "Replies": ["/Talk/Bye"]})");
    Write("Talk/Bye.json", R"({"type": "Luggage.Line", "Text": "Bye", "Replies": [
        "/Talk/Hello",
        {"type": "Luggage.Silence", "Seconds": 2},
        {"type": "Luggage.Line", "name": "Again", "Text": "Again?", "Replies": ["Again"]}
    ]})");

    const Ref<Line> hello = Assets::Get<Line>("Talk/Hello");
    ASSERT_TRUE(hello);
    // The slash in front may be left out here, and asking by the base class gives the same object.
    EXPECT_EQ(hello, Assets::Get<Speech>("/Talk/Hello"));
    const auto bye = dynamic_cast<Line*>(hello->Replies.at(0).Get());
    ASSERT_EQ(bye, Assets::Get<Line>("Talk/Bye").Get());
    EXPECT_EQ(bye->Replies.at(0), hello);
    EXPECT_EQ(bye->Replies.at(1)->Length(), 2);
    const auto again = dynamic_cast<Line*>(bye->Replies.at(2).Get());
    ASSERT_TRUE(again);
    EXPECT_EQ(again->Replies.at(0), bye->Replies[2]);
    EXPECT_THAT(Errors(), IsEmpty());
}

TEST_F(AssetsTest, WhatIsMissingGivesNoneOrAnEmptyOne)
{
    Write("Silence.json", R"({"type": "Luggage.Silence", "Seconds": 2})");
    // A record of another type gives none, just like a missing file, and neither is an error.
    EXPECT_FALSE(Assets::Get<Line>("Silence"));
    EXPECT_FALSE(Assets::Get<SceneObject>("Silence"));
    EXPECT_FALSE(Assets::Get<Line>("Nowhere"));
    EXPECT_THAT(Errors(), IsEmpty());

    // Unlike Get, this makes an empty record when there is no file. Later calls of Get find it
    // with its changes.
    Line& made = Assets::Make<Line>("Nowhere");
    made.Text = "changed";
    EXPECT_EQ(Assets::Get<Line>("Nowhere")->Text, "changed");

    Write("Broken.json", "{\n\"type\": }");
    EXPECT_FALSE(Assets::Get<Line>("Broken"));
    // The mistake in the syntax is on the second line, which the message names.
    EXPECT_THAT(Errors(), ElementsAre(HasSubstr("assets/Broken.json:2: ")));
}

// --- Trees ---

TEST_F(AssetsTest, ATemplateHasItsObjectsComponentsAndReferences)
{
    const Ref<SceneObject> suitcase = Assets::Get<SceneObject>("Props/Suitcase");
    ASSERT_THAT(Errors(), IsEmpty());
    ASSERT_TRUE(suitcase);
    EXPECT_TRUE(suitcase->IsTemplate());
    EXPECT_EQ(suitcase->Path(), "/Props/Suitcase");
    EXPECT_EQ(suitcase->Tag(), "Bag");
    EXPECT_EQ(suitcase->Layer(), 3);
    EXPECT_EQ(suitcase->LocalPosition(), Vector3(1, 2, 3));
    // A single number scales all three axes.
    EXPECT_EQ(suitcase->LocalScale(), Vector3(2));
    EXPECT_FALSE(suitcase->At("Lid/Grip")->IsActive());
    EXPECT_NEAR(suitcase->At("Lid")->LocalEulerAngles().y, 90, 1e-3);

    const SceneObject& copy = Copy(*suitcase);
    const Ref<Suitcase> component = copy.Get<Suitcase>();
    EXPECT_EQ(component->Weight, 5);
    // References within the template lead to the parts of the copy and not back into the template.
    EXPECT_EQ(component->Top, copy.At("Lid")->Get<Lid>());
    EXPECT_FALSE(component->Top->IsEnabled());
    EXPECT_EQ(component->Top->Hinge.Get(), &copy);
    const std::span<Component* const> grips = copy.At("Lid/Grip")->Components();
    // Both grips are on one object and of one type, so only their ids tell whether "#2" was
    // understood.
    EXPECT_EQ(component->Handles.at(0).Id(), grips[0]->Id());
    EXPECT_EQ(component->Handles.at(1).Id(), grips[1]->Id());
    const Field* handles = component->Type().Fields().Find("Handles");
    // Writing goes the other way, from references to paths. They start with the name of the root,
    // and only the second grip needs a number.
    EXPECT_EQ(handles->Type->Show(handles->In(ComponentType::Whole(*component))),
              R"(["Suitcase/Lid/Grip", "Suitcase/Lid/Grip#2"])");
}

TEST_F(AssetsTest, ATemplateInsideAnotherCanBeChangedInside)
{
    // A key under "changes" is a path inside the template: "Lid" is an object, "Lid:Lid" a
    // component on it, ":Suitcase" one on the root. Null removes what the key names, be it a
    // component or an object with all below it. Values are paths from the root of this file, so
    // the hinge can be a sticker that is added by the same changes.
    Write("Pair.json", R"({"layerOfAll": 5, "children": [
        {"name": "Red", "template": "/Props/Suitcase", "position": [0, 0, 0], "changes": {
            "Lid": {"active": false, "children": [{"name": "Sticker"}]},
            "Lid:Lid": {"Paint": "#FF0000", "enabled": true, "Hinge": "Red/Lid/Sticker"},
            "Lid/Grip#2": null,
            ":Suitcase": {"Smaller": "Blue", "Later": "/Props/Suitcase"}
        }},
        {"name": "Blue", "template": "/Props/Suitcase", "layerOfAll": 7, "changes": {"Lid/Grip": null}},
        {"template": "/Props/Suitcase/Lid"},
        {"name": "Small", "template": "/Props/Suitcase", "changes": {
            "Lid": {"template": "/Props/Suitcase", "position": [0, 9, 0]}
        }}
    ]})");
    const Ref<SceneObject> pair = Assets::Get<SceneObject>("Pair");
    ASSERT_THAT(Errors(), IsEmpty());

    const Ref<Suitcase> red = pair->At("Red")->Get<Suitcase>();
    EXPECT_EQ(red->Weight, 5);
    EXPECT_EQ(red->Top, pair->At("Red/Lid")->Get<Lid>());
    EXPECT_EQ(red->Top->Paint, (Color{1, 0, 0, 1}));
    EXPECT_TRUE(red->Top->IsEnabled());
    EXPECT_EQ(red->Top->Hinge, pair->At("Red/Lid/Sticker"));
    EXPECT_FALSE(pair->At("Red/Lid")->IsActive());
    EXPECT_TRUE(red->Handles.at(0));
    // The second grip was removed, so its reference is empty, but the entry stays in the list.
    EXPECT_FALSE(red->Handles.at(1));
    EXPECT_EQ(red->Smaller, pair->At("Blue")->Get<Suitcase>());
    EXPECT_EQ(red->Later.Get(), Assets::Get<SceneObject>("Props/Suitcase"));
    EXPECT_EQ(pair->At("Red")->LocalPosition(), Vector3(0));
    // Only the position was given, so the scale still comes from the template.
    EXPECT_EQ(pair->At("Red")->LocalScale(), Vector3(2));

    EXPECT_FALSE(pair->At("Blue/Lid/Grip"));
    // The nearest "layerOfAll" wins: 7 for everything in Blue, 5 elsewhere, and both over the 3 in
    // the template's file.
    EXPECT_EQ(pair->At("Blue/Lid")->Layer(), 7);
    EXPECT_EQ(pair->At("Red/Lid")->Layer(), 5);
    // Without a name of its own the child is called what the template's object is called.
    EXPECT_TRUE(pair->At("Lid/Grip"));

    // Something else stands in the lid's place.
    const Ref<SceneObject> small = pair->At("Small");
    EXPECT_EQ(small->ChildCount(), Assets::Get<SceneObject>("Props/Suitcase")->ChildCount());
    EXPECT_EQ(small->At("Lid")->Get<Suitcase>()->Weight, 5);
    EXPECT_EQ(small->At("Lid")->LocalPosition(), Vector3(0, 9, 0));
    // The position was given anew, but the rotation of 90 degrees remains from the lid that stood
    // there.
    EXPECT_NEAR(small->At("Lid")->LocalEulerAngles().y, 90, 1e-3);

    // The template itself stays as it is.
    EXPECT_EQ(Assets::Get<SceneObject>("Props/Suitcase")->At("Lid/Grip")->Components().size(), 2u);
}

TEST_F(AssetsTest, TemplatesMayReferToEachOtherButNotContainThemselves)
{
    // The bus is made of seats; a seat knows the template of its bus.
    Write("Seat.json", R"({"components": [{"type": "Luggage.Suitcase", "Smaller": "/Bus", "Weight": 3}]})");
    Write("Bus.json", R"({"components": [{"type": "Luggage.Suitcase", "Weight": 9}],
                          "children": [{"template": "/Seat"}]})");
    // Loading the seat needs the bus, which contains a seat. References may close such a circle
    // because they only point; both templates must still come out complete.
    const Ref<Suitcase> seat = Assets::Get<SceneObject>("Seat")->Get<Suitcase>();
    const Ref<SceneObject> bus = Assets::Get<SceneObject>("Bus");
    EXPECT_EQ(seat->Smaller, bus->Get<Suitcase>());
    EXPECT_EQ(bus->At("Seat")->Get<Suitcase>()->Weight, 3);
    EXPECT_EQ(bus->At("Seat")->Get<Suitcase>()->Smaller, bus->Get<Suitcase>());
    EXPECT_THAT(Errors(), IsEmpty());

    Write("Egg.json", R"({"children": [{"name": "Inside", "template": "/Hen"}]})");
    Write("Hen.json", R"({"children": [{"name": "Inside", "template": "/Egg"}]})");
    // Here each would have to contain the other without end. The copy that would close the circle
    // is left out and reported in the file that asks for it, and the egg is still usable.
    EXPECT_TRUE(Assets::Get<SceneObject>("Egg"));
    EXPECT_THAT(Errors(), ElementsAre("assets/Hen.json:1: /Egg can't be copied here: it contains this"));
}

TEST_F(AssetsTest, AFileMayBeLoadedInTheMiddleOfAnother)
{
    Write("Exit.json", R"({"type": "Luggage.Line", "Text": "This way"})");
    Write("Sign.json", R"({"components": [{"type": "Luggage.Sign", "Says": "Exit"}]})");
    Write("LitSign.json", R"({"template": "/Sign", "tag": "Lit", "children": [{"name": "Lamp"}]})");

    // Three files are open at once: LitSign needs Sign, whose caption needs Exit. The tag and the
    // child are there only if reading went on in the right file afterwards.
    const Ref<SceneObject> sign = Assets::Get<SceneObject>("LitSign");
    EXPECT_EQ(sign->Get<Sign>()->Says.Text, "This way");
    EXPECT_EQ(sign->Tag(), "Lit");
    EXPECT_EQ(sign->Children().size(), 1u);
    EXPECT_THAT(Errors(), IsEmpty());
}

TEST_F(AssetsTest, EveryMistakeIsReportedWithItsPlace)
{
    // One mistake of each kind in a single file, to show that loading goes on after each. The
    // names matter too: the child without one appears as an empty place in the list of children,
    // and the two Twins make the hinge ambiguous.
    Write("Bad.json", R"({
        "colour": 1,
        "components": [
            {"type": "Tarmora.Nothing"},
            {"type": "Luggage.Suitcase", "Wight": 5,
             "Top": "Lidd",
             "Smaller": "Lid",
             "Later": "/Props/Bag",
             "Label": {"Text": 5}}
        ],
        "children": [
            {"name": "Lid"},
            {"name": "Twin"}, {"name": "Twin", "components": [{"type": "Luggage.Lid", "Hinge": "Twin"}]},
            {"components": []},
            {"name": "Case", "template": "/Props/Suitcase", "changes": {
                "Lid/Grap": null,
                ":Grip": {}
            }},
            {"name": "None", "template": "/Props/Bag"},
            {"name": "Astray", "template": "Props/Nothing"}
        ]
    })");
    Write("Lost.json", R"({"type": "Luggage.Line", "Replies": ["/Talk/Nowhere"]})");
    // The messages aren't in the order of the lines. Those about objects, components and templates
    // come first, as the tree is built; those about fields and references follow, since a
    // reference can be looked up only when all objects exist.
    EXPECT_THAT(
        Assets::Check(),
        ElementsAre(R"(assets/Bad.json:2: an object has no "colour")",
                    "assets/Bad.json:4: there is no component Tarmora.Nothing",
                    R"(assets/Bad.json:14: an object needs a "name")",
                    R"(assets/Bad.json:16: /Bad/Case/Lid has no "Grap", only Grip)",
                    "assets/Bad.json:17: /Bad/Case has no Grip", "assets/Bad.json:19: there is no template /Props/Bag",
                    R"(assets/Bad.json:20: the path of a template begins with a slash, unlike "Props/Nothing")",
                    HasSubstr(R"(assets/Bad.json:5: there is no field "Wight", only Weight, Handles)"),
                    R"(assets/Bad.json:6: /Bad has no "Lidd", only Lid, Twin, Twin, , Case, None, Astray)",
                    "assets/Bad.json:7: /Bad/Lid has no Suitcase", "assets/Bad.json:8: there is no file /Props/Bag",
                    "assets/Bad.json:9: expected a text, not the number 5",
                    R"(assets/Bad.json:13: /Bad has more than one "Twin")",
                    "assets/Lost.json:1: there is no asset /Talk/Nowhere"));
    // The log holds the same messages, and a second check finds them again.
    EXPECT_EQ(Errors(), Assets::Check());
}

TEST_F(AssetsTest, AReferenceThatIsLeftOutIsReportedUnlessItMayBeOrATemplateLeavesItToItsUser)
{
    // An explicit null says that whoever uses the template must fill this in, so the file itself
    // isn't reported.
    Write("Cover.json", R"({"components": [{"type": "Luggage.Lid", "Hinge": null}]})");
    Write("Boxes.json", R"({"objects": [
        {"name": "Box", "components": [{"type": "Luggage.Lid"}]},
        {"name": "Good", "template": "/Cover", "changes": {":Lid": {"Hinge": "Box"}}},
        {"name": "Case", "children": [
            {"template": "/Cover"}
        ]},
        {"name": "Painted", "template": "/Cover", "changes": {
            ":Lid": {"Paint": "#FF0000"}
        }}
    ]})");
    // Box leaves the hinge out, Painted changes the lid but not its hinge, and the cover in Case
    // isn't changed at all. Good fills it in and isn't named.
    EXPECT_THAT(Assets::Check(),
                ElementsAre(R"(assets/Boxes.json:2: Luggage.Lid needs its "Hinge")",
                            R"(assets/Boxes.json:8: :Lid needs its "Hinge")",
                            R"(assets/Boxes.json:5: Luggage.Lid of /Boxes/Case/Cover needs its "Hinge")"));
    // These mistakes are expected, so they are taken out of the log.
    Log::Take();
}

TEST_F(AssetsTest, DataWiresCallsOfNamedOperations)
{
    // A target may be just an object, and then the operation is looked for on it and its
    // components: Open is found on the lock although the lid comes first, and SetActive on the
    // object itself. The last two calls are wrong on purpose.
    Write("Safe.json", R"({
        "components": [{"type": "Luggage.Button", "Calls": [
            {"target": "Door", "operation": "Open"},
            {"target": "Door:Lock", "operation": "Turn", "value": 4},
            {"target": "Door", "operation": "Take", "value": "Key"},
            {"target": "Key", "operation": "SetActive", "value": false},
            {"target": "Door", "operation": "Turn"},
            {"target": "Door", "operation": "Shut"}
        ]}],
        "children": [{"name": "Door", "components": [{"type": "Luggage.Lid", "Hinge": "."}, {"type": "Luggage.Lock"}]}, {"name": "Key"}]
    })");
    const SceneObject& safe = Copy(*Assets::Get<SceneObject>("Safe"));
    // Turn takes a number and can't do without one. Shut is no operation of anything on the door.
    EXPECT_THAT(Errors(), ElementsAre("assets/Safe.json:7: Turn needs a \"value\"",
                                      "assets/Safe.json:8: /Safe/Door has no Shut"));
    for (const WiredCall& call : safe.Get<Button>()->Calls)
        call.Run();
    // Open adds 1 and Turn adds 4; the two wrong calls add nothing.
    EXPECT_EQ(safe.Find<Lock>()->Turns, 5);
    // The key is the one in this copy, so values are carried over to the copy like other
    // references.
    EXPECT_EQ(safe.Find<Lock>()->Key, safe.At("Key"));
    EXPECT_FALSE(safe.At("Key")->IsActive());
}

// --- Scenes ---

TEST_F(AssetsTest, TemplatesStayAsLongAsSomethingThatStaysRefersToThem)
{
    // The copy of the rack refers to the trunk, and the trunk to the purse, to a part of the
    // suitcase, and through the value of a wired call to the key. The purse refers back to the
    // trunk.
    Write("Key.json", R"({"components": []})");
    Write("Purse.json",
          R"({"components": [{"type": "Luggage.Suitcase", "Label": {"Text": "Mine"}, "Smaller": "/Trunk"}]})");
    Write("Trunk.json", R"({"components": [
        {"type": "Luggage.Suitcase", "Smaller": "/Purse", "Handles": ["/Props/Suitcase/Lid/Grip"]},
        {"type": "Luggage.Lock"},
        {"type": "Luggage.Button", "Calls": [{"target": ".", "operation": "Take", "value": "/Key"}]}]})");
    Write("Rack.json", R"({"components": [{"type": "Luggage.Suitcase", "Smaller": "/Trunk"}]})");
    Write("Hello.json", R"({"type": "Luggage.Line", "Replies": [{"type": "Luggage.Silence"}]})");
    const Ref<Line> hello = Assets::Get<Line>("Hello");
    const Ref<SceneObject> rack = Assets::Get<SceneObject>("Rack");
    const Ref<SceneObject> copy = Copy(*rack);
    std::vector<Ref<Tracked>> referred;
    for (const char* path : {"Trunk", "Purse", "Key", "Props/Suitcase"})
        referred.emplace_back(Assets::Get<SceneObject>(path));
    // The label is written inside the purse's file, so it lives and goes with that template.
    referred.emplace_back(Assets::Get<SceneObject>("Purse")->Get<Suitcase>()->Label);
    // Counts the references whose target still exists. Holding a Ref doesn't keep a template, or
    // these would keep all five.
    const auto countLeft = [&] { return std::ranges::count(referred, false, &Ref<Tracked>::IsLost); };

    Assets::ReleaseUnused();
    EXPECT_TRUE(rack) << "it was asked for in the last scene";
    // Nothing has asked for the rack since the last release, and its copy doesn't count as a use
    // of it, so now it goes. The other five stay because the copy refers to the trunk.
    Assets::ReleaseUnused();
    EXPECT_FALSE(rack);
    EXPECT_EQ(countLeft(), 5);

    DestroyNow(copy);
    Assets::ReleaseUnused();
    // Use is followed from what stays, so a circle that nothing outside refers to is released.
    EXPECT_EQ(countLeft(), 0) << "though trunk and purse refer to each other";
    // A record with a file of its own stays, along with the reply written inside it.
    EXPECT_TRUE(hello && hello->Replies.at(0));
    // What was released is simply loaded again when it is asked for.
    EXPECT_EQ(Assets::Get<SceneObject>("Trunk")->Get<Suitcase>()->Smaller->Label->Text, "Mine");
    EXPECT_THAT(Errors(), IsEmpty());
}

TEST_F(AssetsTest, AScenesObjectsComeFromItsFile)
{
    Write("Scenes.json", R"(["/Scenes/Menu", "/Scenes/Level"])");
    // A list where an object is expected, so loading this scene fails below.
    Write("Scenes/Menu.json", "[]");
    // The rack refers to a bag that comes after it, so all objects must exist before references
    // are looked up.
    Write("Scenes/Level.json", R"({"objects": [
        {"name": "Rack", "components": [{"type": "Luggage.Suitcase", "Top": "Bag/Lid"}]},
        {"name": "Bag", "template": "/Props/Suitcase"}
    ]})");
    // The index is the place in the list, and the name is the last part of the path.
    ASSERT_EQ(SceneList::Named("Level")->Index, 1);
    EXPECT_EQ(SceneList::At(2), nullptr);

    // The second round shows that loading a scene leaves its file and the template fit for another
    // use.
    for (int time = 0; time < 2; ++time) {
        const Scene& scene = SceneList::Load(*SceneList::At(1));
        EXPECT_EQ(scene.Name(), "Level");
        ASSERT_EQ(scene.Roots().size(), 2u);
        const SceneObject& bag = *scene.Roots()[1];
        // The bag comes from a template, but in a scene it is an ordinary, active object.
        EXPECT_TRUE(bag.IsActiveInHierarchy());
        EXPECT_EQ(scene.Roots()[0]->Get<Suitcase>()->Top, bag.At("Lid")->Get<Lid>());
    }
    EXPECT_THAT(Errors(), IsEmpty());

    const std::size_t loaded = Scene::Loaded().size();
    EXPECT_THROW(SceneList::Load(*SceneList::At(0)), std::runtime_error);
    // A scene that fails to load must not stay behind half made.
    EXPECT_EQ(Scene::Loaded().size(), loaded);
}

} // namespace

} // namespace Engine
