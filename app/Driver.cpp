/*
 * Turns a line of text into a call on the running game, and what comes of it into one line of
 * JSON. Run splits the line, finds the row of Commands that its first word names, checks how many
 * words follow and calls the row's method, which writes into a map that is already open. Methods
 * that imitate a player feed the input and then let RunFrames run the game, so that it can react
 * before the answer is written. RunFrames also measures each frame, and stats reports those
 * figures and starts the collection afresh.
 */
#include "app/Driver.h"

#include "app/HeapBlocks.h"
#include "app/ObjectSearch.h"
#include "core/debug/DebugContainer.h"
#include "core/debug/DebugService.h"
#include "core/publisher/Quorvik.h"
#include "debug/DebugPanel.h"
#include "engine/Frame.h"
#include "engine/graphics/Graphics.h"
#include "engine/graphics/Renderer.h"
#include "engine/objects/Assets.h"
#include "engine/objects/DataWriter.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Pick.h"
#include "engine/platform/Application.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Input.h"
#include "engine/platform/Log.h"
#include "engine/platform/ProcessorTime.h"
#include "engine/platform/Reports.h"
#include "engine/platform/Screen.h"
#include "engine/platform/ScreenKeyboard.h"
#include "engine/platform/Text.h"
#include "engine/platform/Web.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <limits>
#include <stdexcept>
#include <unistd.h>

namespace Skyquay
{

using namespace Engine;

// One row of the table. Usage is text and key at once: its first word is what Run looks for, and
// the whole is shown when the number of words is wrong. FewestWords and MostWords count the
// arguments without the command's name.
struct Driver::Command
{
    std::string_view Usage;
    std::string_view Meaning;
    std::size_t FewestWords, MostWords;
    void (Driver::*Run)(Words words, Answer& answer);

    // "step N" has its first blank at 4, which gives "step". In "back" there is none, so find
    // returns npos and substr takes the whole text.
    std::string_view Name() const { return Usage.substr(0, Usage.find(' ')); }
};

// Run has checked a row's bounds before it calls the method, so a method may use the first
// FewestWords words without looking; words beyond those it must test for itself. A usage with
// several forms still has to start with the command's name.
const Driver::Command Driver::Commands[] = {
    {"step N", "runs N frames", 1, 1, &Driver::Step},
    {"find NAME", "the active objects with that name, path or class; NAME#2 is the second, \"A NAME\" has blanks", 1, 1,
     &Driver::Find},
    {"get PATH CLASS FIELD", "what a component's field holds", 3, 3, &Driver::Get},
    {"tree NAME",
     "an object's place in its parent, the corners of its box in the world, its components with their fields, and what "
     "is below it; NAME can also be a template: /models/Ball",
     1, 1, &Driver::Tree},
    {"back", "presses the phone's back key for two frames", 0, 0, &Driver::Back},
    {"tap X Y | tap NAME",
     "touches an object, or a point in pixels from the top-left, for three frames, and tells what lay there", 1, 2,
     &Driver::Tap},
    {"drag FROM TO [FRAMES]", "presses, moves for 20 frames or so many, and lifts; each end is X Y or a NAME", 2, 5,
     &Driver::Drag},
    {"touch down X Y | touch move X Y | touch up", "one finger; each takes a frame", 1, 3, &Driver::Touch},
    {"type TEXT", "types into the text field that was tapped", 1, 1, &Driver::Type},
    {"shot FILE", "writes the picture as PNG", 1, 1, &Driver::Shot},
    {"log", "what was logged since the last call", 0, 0, &Driver::Log},
    {"events", "what the game told the outside since the last call", 0, 0, &Driver::Events},
    {"ads OUTCOME [FRAMES [PLACEMENT]]", "how advertisements end: Complete, Skipped, Failed or Unavailable", 1, 3,
     &Driver::Ads},
    {"network on | network off", "whether the internet answers; at first it doesn't", 1, 1, &Driver::Network},
    {"debug [NAME [VALUE]]", "with --debug: lists the panel's entries and controls, runs an action or sets a value", 0,
     2, &Driver::Debug},
    {"stats", "what frames took since the last call, and what the last one holds", 0, 0, &Driver::Stats},
    {"help", "these lines", 0, 0, &Driver::Help},
    {"quit", "ends the run", 0, 0, &Driver::Quit},
};

namespace
{

// Blanks part them, except between double quotes.
std::vector<std::string> Split(std::string_view line)
{
    // A word is made when its first character comes, not when a blank does. So a row of blanks
    // makes no empty words, while a pair of quotes with nothing between them makes one. Quotes
    // don't end a word either: "Start Button"#2 is the single word Start Button#2.
    std::vector<std::string> words;
    bool isQuoted = false;
    bool isNew = true;
    for (const char c : line) {
        if (!isQuoted && IsWhiteSpace(static_cast<unsigned char>(c))) {
            isNew = true;
            continue;
        }
        if (std::exchange(isNew, false))
            words.emplace_back();
        if (c == '"')
            isQuoted = !isQuoted;
        else
            words.back() += c;
    }
    // Each quote turns the flag over, so it is still set here just when their number is odd.
    if (isQuoted)
        throw std::runtime_error("a double quote is missing");
    return words;
}

template<class T>
T NumberIn(const std::string& word)
{
    // Commands needn't test their numbers: the exception ends in Run, which answers with its text.
    // T decides what passes, so frames are read as int and points as double.
    const std::optional<T> number = ParseNumber<T>(word);
    if (!number)
        throw std::runtime_error("\"" + word + "\" is no number");
    return *number;
}

// Points count from the top-left here, as in the picture.
Vector2 PointIn(const std::string& x, const std::string& y)
{
    // The engine's y counts from the bottom, so it is turned over: on a screen 1000 high, "tap 50
    // 100" touches (50, 900).
    return {static_cast<float>(NumberIn<double>(x)),
            static_cast<float>(Screen::Height()) - static_cast<float>(NumberIn<double>(y))};
}

// An empty reference stands for nothing found; the callers test for it and word their own errors.
Ref<SceneObject> FirstObject(const std::string& name, Search search)
{
    const auto found = FindObjects(name, search);
    return found.empty() ? Ref<SceneObject>() : found.front();
}

// An active one if there is any. Templates have paths with a slash in front.
SceneObject& ObjectCalled(const std::string& name)
{
    // A name with a slash that is no template isn't an error yet: it goes on to the search among
    // the objects.
    if (name.starts_with('/'))
        if (const Ref<SceneObject> object = Assets::Get<SceneObject>(name))
            return *object;
    // Two passes rather than one over everything, or an inactive object found earlier could hide
    // the active one of the same name.
    for (const Search search : {Search::ActiveOnly, Search::All})
        if (const Ref<SceneObject> object = FirstObject(name, search))
            return *object;
    throw std::runtime_error("there is no object " + name);
}

// Around all that is seen of it.
Bounds BoxOf(const SceneObject& object)
{
    // An object without renderers adds nothing to the box. Tree tests for an empty one and then
    // leaves the key out.
    Bounds box;
    for (const Ref<Renderer>& renderer : object.FindAll<Renderer>())
        box.Add(renderer->WorldBounds());
    return box;
}

// Goes by the fields that the component's type describes, so a new class needs no code here, and a
// member that isn't described doesn't show up.
void WriteComponent(Component& component, DataWriter& answer)
{
    answer.BeginMap().Key("type").Text(component.Type().Name());
    for (const Field& field : component.Type().Fields().Fields)
        field.Type->Write(field.In(ComponentType::Whole(component)), answer.Key(field.Name));
    answer.EndMap();
}

// Expects the caller to have a map open and adds one key to it. Below the first level an object
// without children gets no list, as in {"children": [{"name": "A"}]}; the object that Tree was
// asked for has one even if it is empty.
void WriteChildren(const SceneObject& object, DataWriter& answer)
{
    answer.Key("children").BeginList();
    for (const SceneObject* child : object.Children()) {
        answer.BeginMap().Key("name").Text(child->Name());
        if (!child->Children().empty())
            WriteChildren(*child, answer);
        answer.EndMap();
    }
    answer.EndList();
}

// Looks among the active objects alone, without ObjectCalled's way out to inactive ones and
// templates, and throws if the object has no place in view. PlaceOnScreen counts from the top, as
// the answers do, so y is turned over for the input here too.
Vector2 PointOf(const std::string& name)
{
    const Ref<SceneObject> object = FirstObject(name, Search::ActiveOnly);
    if (!object)
        throw std::runtime_error("there is no active object " + name);
    const std::optional<Vector2> place = PlaceOnScreen(*object);
    if (!place)
        throw std::runtime_error(object->Path() + " is out of view");
    return {place->x, static_cast<float>(Screen::Height()) - place->y};
}

// Takes two numbers or a name from the front of the words.
Vector2 TakePoint(std::span<const std::string>& words)
{
    // The words are the caller's own span, which gets shorter: Drag's second call starts where the
    // first one stopped.
    if (words.empty())
        throw std::runtime_error("a point is missing");
    // The first word decides. In "drag Ball 300 400 10" Ball is no number and is taken alone, 300
    // takes 400 with it, and 10 is left over as the number of frames. If a number is followed by a
    // word that is none, PointIn throws; a number with nothing behind it is taken as a name.
    const bool isPair = words.size() > 1 && ParseNumber<double>(words[0]);
    const Vector2 point = isPair ? PointIn(words[0], words[1]) : PointOf(words[0]);
    words = words.subspan(isPair ? 2 : 1);
    return point;
}

// Called after the frames of a command have run, so the answer tells where the clock stands now.
void WriteMoment(DataWriter& answer) { answer.Key("frame").Number(Clock::Frame()).Key("time").Number(Clock::Time()); }

void WriteDebugPanel(DataWriter& answer)
{
    // Debug has checked that the service is present before it comes here; nothing tests Instance
    // again.
    const Tarmora::PanelSheet::Places& places = Tarmora::DebugPanel::Instance()->Controls();
    // The entries of all containers form one flat list, and the category is what still tells them
    // apart.
    answer.Key("entries").BeginList();
    for (const auto& container : Tarmora::DebugService::Containers())
        for (const Tarmora::DebugEntry& entry : container->Entries()) {
            answer.BeginMap().Key("category").Text(entry.Category()).Key("name").Text(entry.Name());
            answer.Key("value").Text(entry.Text()).Key("enabled");
            Values::Write(entry.IsEnabled(), answer);
            answer.EndMap();
        }
    answer.EndList().Key("screen").BeginMap();
    for (const auto& [name, place] : places)
        Values::Write(glm::round(place), answer.Key(name));
    answer.EndMap();
}

// The first two numbers of statm are the whole size and the resident part, both in pages. With
// pages of 4096 bytes, 25600 resident ones make 100 megabytes of 2^20 bytes. If the file can't be
// read, the answer is 0.
double ResidentMegabytes()
{
    std::size_t whole = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> whole >> resident;
    return static_cast<double>(resident * static_cast<std::size_t>(sysconf(_SC_PAGESIZE))) / (1 << 20);
}

// Enough digits for a reader.
double Rounded(double value) { return std::round(value * 1000) / 1000; }

} // namespace

// What counts is whether there is an exit code, not which: a game that ended with 0 is over too.
bool Driver::IsOver() const { return _hasQuit || Application::ExitCode(); }

std::string Driver::Run(std::string_view line)
{
    // Errors in the line, in its arguments and in the command itself all leave by the same catch,
    // so a failed command costs one answer and the next line can be run as usual.
    try {
        const std::vector<std::string> words = Split(line);
        const std::string name = words.empty() ? "" : words.front();
        const auto command = std::ranges::find(Commands, name, &Command::Name);
        if (command == std::end(Commands))
            throw std::runtime_error("there is no command \"" + name + "\"; \"help\" lists them");
        // A line without words has been turned away above, since no command has an empty name. So
        // there is a first word to skip here.
        const Words arguments = Words(words).subspan(1);
        if (arguments.size() < command->FewestWords || arguments.size() > command->MostWords)
            throw std::runtime_error("this is how it goes: " + std::string(command->Usage));
        DataWriter answer;
        // The map is opened and closed here, and a command only adds keys with their values. If it
        // throws halfway, its unfinished answer is dropped with the writer, and the catch begins a
        // new one.
        answer.BeginMap();
        (this->*command->Run)(arguments, answer);
        return answer.EndMap().Json();
    } catch (const std::exception& error) {
        return DataWriter().BeginMap().Key("error").Text(error.what()).EndMap().Json();
    }
}

void Driver::RunFrames(int count)
{
    // The exit code is looked at before each frame, so fewer frames than asked may run once the
    // game has ended.
    for (int i = 0; i < count && !Application::ExitCode(); ++i) {
        // Taken only ever grows, so the difference over a frame is what this frame took.
        const std::size_t blocks = HeapBlocks::Taken();
        const double start = ProcessorTime::OwnMilliseconds();
        Frame::Run();
        const double taken = ProcessorTime::OwnMilliseconds() - start;
        // Read before the time is stored below, as _frames may take a block itself when it grows,
        // and that isn't the game's doing.
        _blocks = HeapBlocks::Taken() - blocks;
        _framesWithBlocks += _blocks > 0;
        _frames.push_back(taken);
    }
}

// --- Commands ---

void Driver::Step(Words words, Answer& answer)
{
    // 0 is allowed: it runs nothing and tells the present frame and time.
    const int count = NumberIn<int>(words[0]);
    if (count < 0)
        throw std::runtime_error("time doesn't run backwards");
    RunFrames(count);
    WriteMoment(answer);
}

void Driver::Find(Words words, Answer& answer)
{
    // A name that nothing bears gives an empty list and no error, so this command can also ask
    // whether something is there.
    answer.Key("found").BeginList();
    for (const Ref<SceneObject>& object : FindObjects(words[0], Search::ActiveOnly)) {
        answer.BeginMap().Key("path").Text(object->Path()).Key("position");
        Values::Write(object->Position(), answer);
        answer.Key("screen");
        // A key has been written and needs its value in either case, so an object out of view gets
        // null.
        if (const std::optional<Vector2> place = PlaceOnScreen(*object))
            Values::Write(glm::round(*place), answer);
        else
            answer.Null();
        answer.EndMap();
    }
    answer.EndList();
}

void Driver::Get(Words words, Answer& answer)
{
    // ObjectCalled also finds inactive objects and templates, so their fields can be read as well.
    const SceneObject& object = ObjectCalled(words[0]);
    Component* component = FindComponent(object, words[1]);
    if (!component)
        throw std::runtime_error(object.Path() + " has no " + words[1]);
    const Field* field = component->Type().Fields().Find(words[2]);
    if (!field)
        throw std::runtime_error(std::string(component->Type().Name()) + " describes no field " + words[2]);
    field->Type->Write(field->In(ComponentType::Whole(*component)), answer.Key("value"));
}

void Driver::Tree(Words words, Answer& answer)
{
    const SceneObject& object = ObjectCalled(words[0]);
    answer.Key("path").Text(object.Path()).Key("active").Flag(object.IsActiveInHierarchy());
    // These three are relative to the parent, while Find gives Position: for an object below a
    // parent that was moved the two differ.
    Values::Write(object.LocalPosition(), answer.Key("position"));
    Values::Write(object.LocalEulerAngles(), answer.Key("rotation"));
    Values::Write(object.LocalScale(), answer.Key("scale"));
    if (const Bounds box = BoxOf(object); !box.IsEmpty()) {
        answer.Key("box").BeginList();
        Values::Write(box.Min, answer);
        Values::Write(box.Max, answer);
        answer.EndList();
    }
    answer.Key("components").BeginList();
    for (Component* component : object.Components())
        WriteComponent(*component, answer);
    answer.EndList();
    WriteChildren(object, answer);
}

void Driver::Back(Words, Answer& answer)
{
    // Down and up each get a frame of their own. Without a frame between them the key would be up
    // again before the game had run.
    InputFeed::BackKey(true);
    RunFrames(1);
    InputFeed::BackKey(false);
    RunFrames(1);
    WriteMoment(answer);
}

void Driver::Tap(Words words, Answer& answer)
{
    const Vector2 point = words.size() == 2 ? PointIn(words[0], words[1]) : PointOf(words[0]);
    answer.Key("touched");
    // Asked before the finger comes down, since the touch itself may move or remove what lies
    // there.
    if (const Ref<Collider> collider = Pick::Top(point))
        answer.Text(collider->Object().Path());
    else
        answer.Null();
    // Two frames with the finger down and one after it was lifted: a tap after frame 60 answers
    // with frame 63.
    InputFeed::TouchBegan(0, point);
    RunFrames(2);
    InputFeed::TouchEnded(0, point);
    RunFrames(1);
    WriteMoment(answer);
}

void Driver::Drag(Words words, Answer& answer)
{
    // Both ends are fixed before the first frame runs, so the drag doesn't follow an object that
    // moves meanwhile. All that can be wrong with the words is also found before the finger goes
    // down, so a refused drag leaves no touch behind.
    const Vector2 from = TakePoint(words);
    const Vector2 to = TakePoint(words);
    const int frames = words.empty() ? 20 : NumberIn<int>(words[0]);
    if (words.size() > 1 || frames < 1)
        throw std::runtime_error("after its two ends a drag takes one number of frames, 1 or more");
    InputFeed::TouchBegan(0, from);
    RunFrames(1);
    for (int frame = 1; frame <= frames; ++frame) {
        // With 20 frames from x 0 to x 100 the first move goes to 5, and the last has the share 20
        // / 20 and lands on the end itself. Pressing and lifting take a frame each besides, 22 in
        // all. The casts matter: whole numbers would give 0 until the last step.
        InputFeed::TouchMoved(0, glm::mix(from, to, static_cast<float>(frame) / static_cast<float>(frames)));
        RunFrames(1);
    }
    InputFeed::TouchEnded(0, to);
    RunFrames(1);
    WriteMoment(answer);
}

void Driver::Touch(Words words, Answer& answer)
{
    // The table lets one to three words through, so their number is tested along with the first of
    // them; "touch down 5" ends in the error. The point is kept in _finger because "up" names
    // none, and the finger is then lifted where it was last.
    if (words.size() == 3 && words[0] == "down")
        InputFeed::TouchBegan(0, _finger = PointIn(words[1], words[2]));
    else if (words.size() == 3 && words[0] == "move")
        InputFeed::TouchMoved(0, _finger = PointIn(words[1], words[2]));
    else if (words.size() == 1 && words[0] == "up")
        InputFeed::TouchEnded(0, _finger);
    else
        throw std::runtime_error("a touch goes down X Y, move X Y or up");
    RunFrames(1);
    WriteMoment(answer);
}

void Driver::Type(Words words, Answer& answer)
{
    ScreenKeyboard* keyboard = ScreenKeyboard::Current();
    if (keyboard == nullptr)
        throw std::runtime_error("no text field is being edited");
    // The text is a single word, so one with blanks has to stand in double quotes.
    keyboard->Type(words[0]);
    RunFrames(1);
    WriteMoment(answer);
}

void Driver::Shot(Words words, Answer& answer)
{
    if (!_graphics)
        throw std::runtime_error("there is nothing to draw with");
    // No frame runs for this: the picture shows the game as the last command left it, and the
    // clock stands still.
    const Picture picture = _graphics->Shoot();
    picture.SavePng(words[0]);
    answer.Key("file").Text(words[0]).Key("width").Number(picture.Width).Key("height").Number(picture.Height);
}

void Driver::Log(Words, Answer& answer)
{
    // The record's level is the index, so the names have to keep the order of that enumeration.
    static constexpr std::string_view Levels[] = {"line", "warning", "error"};
    answer.Key("log").BeginList();
    for (const LogRecord& record : Engine::Log::Take())
        answer.BeginMap()
            .Key("level")
            .Text(Levels[static_cast<std::size_t>(record.Level)])
            .Key("text")
            .Text(record.Text)
            .EndMap();
    answer.EndList();
}

void Driver::Events(Words, Answer& answer)
{
    answer.Key("events").BeginList();
    // Each report is JSON already and goes in as it is; Text would make a quoted string of it.
    for (const Report& report : Reports::Take())
        answer.Raw(report.ToJson());
    answer.EndList();
}

void Driver::Ads(Words words, Answer& answer)
{
    using Ambrell::Services::AdOutcome;
    const std::optional<AdOutcome> outcome = ValueNamed<AdOutcome>(words[0]);
    if (!outcome)
        throw std::runtime_error("an advertisement can't end as \"" + words[0] + "\"");
    // Words that are left out fall back one by one: "ads Failed" takes 1 frame, "ads Failed 30"
    // takes 30. This only sets what is to happen and runs no frame.
    Quorvik::Ads.Set(words.size() > 2 ? words[2] : "", {*outcome, words.size() > 1 ? NumberIn<int>(words[1]) : 1});
    WriteMoment(answer);
}

void Driver::Network(Words words, Answer& answer)
{
    if (words[0] == "on")
        Web::SetScript(true, {.Status = 200, .Error = ""});
    else if (words[0] == "off")
        Web::SetScript(false, {.Status = 0, .Error = "There is no network"});
    else
        throw std::runtime_error("the network is on or off");
    WriteMoment(answer);
}

void Driver::Debug(Words words, Answer& answer)
{
    if (!Tarmora::DebugService::IsPresent())
        throw std::runtime_error("there is no debug panel without --debug");
    if (words.empty())
        return WriteDebugPanel(answer);
    for (const auto& container : Tarmora::DebugService::Containers()) {
        // Kept in a variable because the iterator found below points into it and is compared with
        // its end.
        const auto entries = container->Entries();
        // Containers are searched in turn and the first entry of that name decides, even if it is
        // greyed out; one of the same name in a later container isn't reached.
        const auto entry = std::ranges::find(entries, words[0], &Tarmora::DebugEntry::Name);
        if (entry == entries.end())
            continue;
        if (!entry->IsEnabled())
            throw std::runtime_error(words[0] + " is greyed out");
        // One word runs the entry and two set it. Either call returns false if the entry doesn't
        // do that or won't take the value.
        if (words.size() == 1 ? !entry->Run() : !entry->SetText(words[1]))
            throw std::runtime_error(words[0] + (words.size() == 1 ? " is no action" : " can't be set to " + words[1]));
        return WriteMoment(answer);
    }
    throw std::runtime_error("the debug panel has no entry " + words[0]);
}

void Driver::Stats(Words, Answer& answer)
{
    // Frames run without being drawn, so the last one is drawn now, and each counts with what that took of our own
    // time. The least of a few: the first picture also makes what it is drawn with, and any may be disturbed.
    PaintStatistics picture;
    if (_graphics) {
        double least = std::numeric_limits<double>::max();
        for (int i = 0; i < 5; ++i) {
            _graphics->Shoot();
            least = std::min(least, _graphics->Statistics().Milliseconds);
        }
        // The counts are those of the last picture, but its time gives way to the least of the
        // five. Without graphics the picture stays as it was made.
        picture = _graphics->Statistics();
        picture.Milliseconds = least;
    }

    // Sorting puts the median in the middle and the worst at the end. Frames of 2, 9 and 3 ms with
    // a picture of 1.5 ms give 4.5 and 10.5. Of an even number the upper middle one is taken, and
    // without frames the test of count keeps both lookups off an empty list. The lost order does
    // no harm, as the list is cleared below.
    std::ranges::sort(_frames);
    const std::size_t count = _frames.size();
    answer.Key("frames").Number(static_cast<std::int64_t>(count));
    answer.Key("ms").Number(count ? Rounded(_frames[count / 2] + picture.Milliseconds) : 0);
    answer.Key("worst_ms").Number(count ? Rounded(_frames.back() + picture.Milliseconds) : 0);
    answer.Key("draws").Number(picture.Draws).Key("triangles").Number(picture.Triangles);
    answer.Key("objects").Number(static_cast<std::int64_t>(Scene::CountObjects()));
    // Of the last frame alone, and not reset: asked twice in a row, it tells the same number,
    // while the count after it starts again at 0.
    answer.Key("blocks").Number(static_cast<std::int64_t>(_blocks));
    answer.Key("frames_with_blocks").Number(std::exchange(_framesWithBlocks, 0));
    answer.Key("megabytes").Number(Rounded(ResidentMegabytes()));
    _frames.clear();
}

void Driver::Help(Words, Answer& answer)
{
    answer.Key("help").BeginList();
    // Reads the same table as Run, so a new row shows up here by itself.
    for (const Command& command : Commands)
        answer.Text(std::string(command.Usage) + ": " + std::string(command.Meaning));
    answer.EndList();
}

// Only sets the flag: Run still finishes its answer, an empty map, and it is for the caller to ask
// IsOver before the next line.
void Driver::Quit(Words, Answer&) { _hasQuit = true; }

} // namespace Skyquay
