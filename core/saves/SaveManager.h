#pragma once

#include "core/saves/SavedRecord.h"
#include "engine/objects/Records.h"

#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace Tarmora
{

// Reads and writes files that hold one record each. A file has its old or its new record, whole, whatever happens
// meanwhile. What can't be written is logged: the next save tries again.
class SaveManager
{
public:
    // What stands behind the path of a broken file, once it was set aside. Later ones have a number after it.
    static constexpr std::string_view AsideEnding = ".unreadable";

    template<class T>
    static void Save(const std::string& path, const T& source)
    {
        Write(path, Nrbf::Write(ToSaved(source)));
    }

    // Nothing if there is no file, or, after a warning, if it can't be read. A broken one is set aside, so that a new
    // one may take its place. One that can't be opened or set aside stays, and nothing is saved over it.
    template<class T>
    static std::optional<T> Read(const std::string& path)
    {
        std::optional<T> record;
        Read(path, [&record](const std::string& bytes) {
            if (const std::optional<Nrbf::Value> saved = Nrbf::Read(bytes))
                record = FromSaved<T>(*saved);
        });
        return record;
    }

    // The same as JSON.
    template<class T>
    static void SaveJson(const std::string& path, const T& source)
    {
        Write(path, Engine::ToJson(source));
    }
    template<class T>
    static std::optional<T> ReadJson(const std::string& path)
    {
        std::optional<T> record;
        Read(path, [&record](const std::string& bytes) { record = Engine::FromJson<T>(bytes); });
        return record;
    }

    // With the broken ones that were set aside from there.
    static void Delete(const std::string& path);
    // "LevelData.byte.unreadable3" was, from "LevelData.byte".
    static bool WasSetAside(std::string_view file, const std::string& path);

private:
    static void Write(const std::string& path, const std::string& bytes);
    static void Read(const std::string& path, const std::function<void(const std::string& bytes)>& decode);
};

} // namespace Tarmora
