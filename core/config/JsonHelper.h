#pragma once

#include "engine/objects/Records.h"

#include <optional>
#include <string>
#include <vector>

// Settings that come as JSON texts. Malformed ones throw Engine::MalformedData.
class JsonHelper
{
public:
    // How a list travels: {"Items": [...]}
    template<class T>
    struct Wrapper
    {
        std::vector<T> Items;

        static void Describe(Engine::Fields<Wrapper>& fields) { fields.template Add<&Wrapper::Items>(); }
    };

    // Nothing if the text is empty or isn't an object.
    template<class T>
    static std::optional<T> Load(const std::string& json)
    {
        if (json.empty())
            return {};
        const Engine::DataFile file("JSON", json);
        if (!file.Root().Is(Engine::DataKind::Map))
            return {};
        return Engine::FromJson<T>(file.Root());
    }

    template<class T>
    static std::optional<std::vector<T>> LoadList(const std::string& json)
    {
        std::optional<Wrapper<T>> list = Load<Wrapper<T>>(json);
        return list ? std::optional(std::move(list->Items)) : std::nullopt;
    }
};
