/*
 * Turns data files into templates, assets and scene trees and keeps them by path until they are
 * released. Open reads a file and lets Begin create its topmost object or its record, which is
 * enough for others to refer to; Finish fills in the rest later. Load drives both and works off
 * the shared list of unfinished files. FindObject resolves paths of templates, and of objects
 * inside them, over the same table of files.
 */
#include "engine/objects/Library.h"

#include "engine/objects/Reach.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "engine/platform/Files.h"
#include "engine/platform/Log.h"

#include <filesystem>
#include <utility>

namespace Engine
{

namespace
{

Library* theLibrary = nullptr;

std::map<std::string, Library::TemplateMaker>& TemplateKinds()
{
    // Made at first use, so that kinds can be added during static initialization, whatever the
    // order of the source files. It lives outside the library, so Reset leaves the kinds in place.
    static std::map<std::string, Library::TemplateMaker> kinds;
    return kinds;
}

// For "/UI/Star" these two give "/UI" and "Star"; for "/Star", an empty folder and "Star".
std::string_view FolderOf(std::string_view path) { return path.substr(0, path.rfind('/')); }
std::string_view NameOf(std::string_view path) { return path.substr(path.rfind('/') + 1); }

std::string Normal(std::string_view path) { return (path.starts_with('/') ? "" : "/") + std::string(path); }

} // namespace

Library& Library::The()
{
    if (!theLibrary)
        theLibrary = new Library;
    return *theLibrary;
}

void Library::Reset() { delete std::exchange(theLibrary, nullptr); }

Library::~Library()
{
    // The objects go first: the assets are held by a member, which lives until this body is done.
    for (const auto& [path, file] : _files)
        if (file)
            DestroyNow(file->Top());
}

void Library::ReleaseUnused()
{
    Reach used;
    for (const auto& scene : Scene::Loaded())
        for (const SceneObject* root : scene->Roots())
            used.Add(root);
    for (const auto& [path, file] : _files) {
        if (!file)
            continue;
        used.Add(file->Record.Get());
        // Clears the mark while reading it: a file asked for once outlives this release, but the
        // next one only if it is asked for again or is still reached.
        if (std::exchange(file->WasAskedFor, false))
            used.Add(file->Top().Get());
    }

    std::erase_if(_files, [&](const auto& entry) {
        const Ref<SceneObject> top = entry.second ? entry.second->Top() : nullptr;
        // Without a top there is nothing to destroy, so records and paths where nothing was found
        // keep their entries.
        if (!top || used.Has(*top))
            return false;
        DestroyNow(top);
        return true;
    });
    std::erase_if(_assets, [&](const std::unique_ptr<Asset>& asset) { return !used.Has(*asset); });
    Values::ForgetGoneFiles();
}

// --- Files ---

std::unique_ptr<DataFile> Library::Read(std::string_view path)
{
    const std::string name = "assets" + std::string(path) + ".json";
    FileContent content = Files::Read(Files::AssetFolder() + std::string(path) + ".json");
    // Only an unreadable file is reported here; a missing one just gives null, which lets Open go
    // on to the other kinds of templates.
    if (content.State == FileState::Unreadable)
        Report(name + ": " + content.Error);
    if (!content)
        return nullptr;
    try {
        return std::make_unique<DataFile>(name, std::move(content.Bytes));
    } catch (const MalformedData& error) {
        Report(error.what());
        return nullptr;
    }
}

bool Library::Exists(std::string_view path)
{
    const std::string folder(FolderOf(path));
    // A folder is listed once and later calls answer from that list, so files added afterwards go
    // unnoticed. A folder that doesn't exist leaves an empty set, because with an error code
    // opening it doesn't throw.
    const auto [names, isNew] = _folders.try_emplace(folder);
    std::error_code none;
    if (isNew)
        for (const auto& entry : std::filesystem::directory_iterator(Files::AssetFolder() + folder, none)) {
            names->second.insert(entry.path().filename());
            names->second.insert(entry.path().stem());
        }
    return names->second.contains(NameOf(path));
}

// --- Opening and finishing ---

Library::File* Library::Open(std::string_view path)
{
    const std::string normal = Normal(path);
    // This may be null: a path where nothing was found is remembered too and isn't searched for
    // again.
    if (const auto known = _files.find(normal); known != _files.end())
        return known->second.get();
    std::unique_ptr<DataFile> text = Read(normal);
    // The entry is filled before Begin runs, so a file that leads back to this path finds it
    // instead of reading it again. The reference stays valid while other files are added, because
    // a map doesn't move its elements.
    std::unique_ptr<File>& file = _files[normal];
    if (!text) {
        file = MakeTemplate(normal);
        return file.get();
    }
    file = std::make_unique<File>();
    file->Path = normal;
    file->Text = std::move(text);
    Begin(*file);
    file->State = File::Progress::Opened;
    _unfinished.push_back(file.get());
    return file.get();
}

void Library::AddTemplateKind(std::string ending, TemplateMaker make) { TemplateKinds()[std::move(ending)] = make; }

std::unique_ptr<Library::File> Library::MakeTemplate(const std::string& path)
{
    // Endings are tried in sorted order, and the first one with a file wins.
    for (const auto& [ending, make] : TemplateKinds()) {
        if (!std::filesystem::exists(Files::AssetFolder() + path + ending))
            continue;
        auto file = std::make_unique<File>();
        file->Path = path;
        file->State = File::Progress::Finished;
        SceneObject& folder = SceneObject::CreateTemplate(std::string(FolderOf(path)));
        file->Template = SceneObject::Create(std::string(NameOf(path)), folder);
        make(*file->Template, path.substr(1));
        return file;
    }
    return nullptr;
}

Library::File* Library::Load(std::string_view path)
{
    // In the middle of another file, what that one has opened so far has to wait for it.
    const bool isInside = std::exchange(_isLoading, true);
    // With two files waiting outside, a nested call starts at 2, finishes what was opened since
    // and cuts the list back to 2. The outermost call starts at 0 and takes along whatever was
    // opened before it.
    const std::size_t first = isInside ? _unfinished.size() : 0;
    File* file = Open(path);
    if (file) {
        file->WasAskedFor = true;
        Finish(*file);
    }
    // Goes by index and asks for the size on each turn, because finishing a file may open others,
    // which are appended to this list.
    for (std::size_t i = first; i < _unfinished.size(); ++i)
        Finish(*_unfinished[i]);
    _unfinished.resize(first);
    _isLoading = isInside;
    return file;
}

void Library::Begin(File& file)
{
    const Data data = file.Text->Root();
    if (const Data name = data["type"]) {
        const AssetType* type = AssetTypes::Find(name.AsText());
        if (!type || type->IsAbstract())
            return Reading::Report(name, "there is no class of assets " + std::string(name.AsText()));
        Asset& asset = type->Make(file.Path);
        Keep(asset);
        file.Record = asset;
    } else if (data["objects"]) {
        file.Scene = SceneObject::CreateTemplate(file.Path);
        file.Tree.emplace(*file.Scene);
    } else if (data["components"] || data["children"] || data["template"]) {
        // The topmost object hangs below its folder, so that its path is the one that data uses.
        SceneObject& folder = SceneObject::CreateTemplate(std::string(FolderOf(file.Path)));
        SceneObject& top = TreeReader::Make(folder, data, std::string(NameOf(file.Path)));
        file.Template = top;
        file.Tree.emplace(top);
        file.Tree->ReadSelf(top, data);
    }
}

bool Library::Finish(File& file)
{
    if (file.State != File::Progress::Opened)
        return file.State == File::Progress::Finished;
    // Set before anything is read, so that a reference leading back here gets false from the check
    // above instead of starting over.
    file.State = File::Progress::BeingFinished;
    const Data data = file.Text->Root();
    if (file.Record)
        Reading().ReadFields(AssetType::Whole(*file.Record), file.Record->Type().Fields(), data, {"type"});
    if (file.Scene)
        file.Tree->ReadChildren(*file.Scene, data["objects"]);
    if (file.Template)
        file.Tree->ReadBelow(*file.Template, data);
    if (file.Tree)
        file.Tree->ReadFields();
    file.Tree.reset();
    file.Text.reset();
    file.State = File::Progress::Finished;
    return true;
}

SceneObject* Library::FindObject(std::string_view path, Needs needs, const Data& where)
{
    if (!path.starts_with('/')) {
        Reading::Report(where, "the path of a template begins with a slash, unlike \"" + std::string(path) + '"');
        return nullptr;
    }
    std::string_view filePath = path;
    File* file = Open(filePath);
    // Shortens the path until a file is found: "/UI/Star/Body" is tried first, then "/UI/Star",
    // then "/UI". If "/UI/Star" is the file, "Body" is looked up inside its template.
    while (!file && filePath.rfind('/') > 0) {
        filePath = FolderOf(filePath);
        file = Open(filePath);
    }
    if (!file || !file->Template) {
        Reading::Report(where, "there is no template " + std::string(path));
        return nullptr;
    }
    if (needs == Needs::Everything)
        file->WasAskedFor = true;
    const bool isPart = filePath.size() < path.size();
    // The topmost object exists once the file is open, so a mere reference to it needs no
    // finishing, and circles of references work. A part or a copy needs the whole tree, which
    // can't be had while that file is still being read further up.
    if ((isPart || needs == Needs::Everything) && !Finish(*file)) {
        Reading::Report(where, std::string(filePath) + " can't be copied here: it contains this");
        return nullptr;
    }
    return isPart ? Reading(*file->Template).FindObject(path.substr(filePath.size() + 1), where) : file->Template.Get();
}

Asset& Library::Make(const AssetType& type, std::string_view path)
{
    const std::string normal = Normal(path);
    Asset& asset = type.Make(normal);
    Keep(asset);
    auto file = std::make_unique<File>();
    file->Path = normal;
    // Finished from the start, as there is no text to read; a later Open of this path finds the
    // asset here.
    file->State = File::Progress::Finished;
    file->Record = asset;
    _files[normal] = std::move(file);
    return asset;
}

void Library::Report(std::string mistake)
{
    Log::Error(mistake);
    _mistakes.push_back(std::move(mistake));
}

// --- Lists of the whole game ---

const std::map<std::string, int, std::less<>>& Library::LayerNumbers()
{
    if (!_layerNumbers) {
        // "Default" is there even without a file, but the file may give it another number.
        _layerNumbers.emplace().emplace("Default", 0);
        if (const auto file = Read("/Layers"))
            for (const Data item : file->Root())
                if (const auto number = Values::ReadWhole(item, 0, 31))
                    (*_layerNumbers)[std::string(item.Key())] = static_cast<int>(*number);
    }
    return *_layerNumbers;
}

const std::vector<SceneEntry>& Library::Scenes()
{
    if (!_scenes) {
        _scenes.emplace();
        if (const auto file = Read("/Scenes"))
            for (const Data item : file->Root())
                if (const std::string path = Values::ReadFilePath(item); !path.empty())
                    _scenes->push_back({static_cast<int>(_scenes->size()), std::string(NameOf(path)), path});
    }
    return *_scenes;
}

} // namespace Engine
