#pragma once

#include "engine/objects/Asset.h"
#include "engine/objects/Data.h"
#include "engine/objects/SceneList.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/TreeReader.h"

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

namespace Engine
{

// All data files that were read, and what was made of them. Paths are those of data: "/UI/Star".
//
// Files may refer to each other in circles. So a file is first opened: what others can refer to exists from then on. It
// is finished when nothing else is being read, or at once if somebody needs all of it.
class Library
{
public:
    enum class Needs : std::uint8_t
    {
        Existence,
        Everything
    };

    struct File
    {
        enum class Progress : std::uint8_t
        {
            BeingOpened,
            Opened,
            BeingFinished,
            Finished
        };

        std::string Path;
        Progress State = Progress::BeingOpened;
        // At most one of these.
        Ref<SceneObject> Template;
        Ref<Asset> Record;
        // Holds the objects of a scene.
        Ref<SceneObject> Scene;
        // By its path, or to be copied into another file, since the last release.
        bool WasAskedFor = false;

        // Until it is finished.
        std::unique_ptr<DataFile> Text;
        std::optional<TreeReader> Tree;

        // What all of its objects hang below; none if it has none.
        Ref<SceneObject> Top() const { return Template ? Template->Parent() : Scene; }
    };

    // One for the process.
    static Library& The();
    // Forgets everything.
    static void Reset();

    // Null if there is no such file, or if it is malformed.
    File* Open(std::string_view path);
    // The same with all that it refers to, also in the middle of another file.
    File* Load(std::string_view path);

    // The template at a path, or a part of one; null after a report.
    SceneObject* FindObject(std::string_view path, Needs needs, const Data& where);

    // A file that holds no objects; null if there is none, or after a report.
    std::unique_ptr<DataFile> Read(std::string_view path);
    // Whether there is a file of that name, with any ending.
    bool Exists(std::string_view path);

    // Other files that templates are made of, by their ending: ".glb". The maker gets the path without it, and fills
    // the topmost object.
    using TemplateMaker = void (*)(SceneObject& top, const std::string& path);
    static void AddTemplateKind(std::string ending, TemplateMaker make);

    // See Assets::ReleaseUnused.
    void ReleaseUnused();

    // Takes over an asset.
    void Keep(Asset& asset) { _assets.emplace_back(&asset); }
    Asset& Make(const AssetType& type, std::string_view path);

    void Report(std::string mistake);
    const std::vector<std::string>& Mistakes() const { return _mistakes; }

    const std::map<std::string, int, std::less<>>& LayerNumbers();
    const std::vector<SceneEntry>& Scenes();

private:
    Library() = default;
    ~Library();

    void Begin(File& file);
    std::unique_ptr<File> MakeTemplate(const std::string& path);
    // False if it is being read further up.
    bool Finish(File& file);

    // None for a path where nothing was found.
    std::map<std::string, std::unique_ptr<File>, std::less<>> _files;
    std::vector<File*> _unfinished;
    bool _isLoading = false;
    std::vector<std::unique_ptr<Asset>> _assets;
    std::vector<std::string> _mistakes;
    // The names of the files in a folder, with and without their endings.
    std::map<std::string, std::set<std::string, std::less<>>, std::less<>> _folders;
    std::optional<std::map<std::string, int, std::less<>>> _layerNumbers;
    std::optional<std::vector<SceneEntry>> _scenes;
};

} // namespace Engine
