#pragma once

#include "engine/objects/ComponentType.h"
#include "engine/objects/OrderedMap.h"

#include <functional>
#include <string>
#include <vector>

namespace Ambrell::UI
{

// A class of views as a value: what a view is asked for by, and known before there is one.
class ViewType
{
public:
    ViewType() = default;
    ViewType(const Engine::ComponentType& type) : _type(&type) {}

    explicit operator bool() const { return _type != nullptr; }
    bool operator==(const ViewType&) const = default;

    // "Tarmora.SettingsPopup"
    std::string FullName() const { return std::string(_type->Name()); }
    // "SettingsPopup"
    std::string Name() const { return FullName().substr(FullName().rfind('.') + 1); }

private:
    const Engine::ComponentType* _type = nullptr;
};

// Where the template of each class is: {{Engine::TypeOf<SettingsPopup>(), "UI/Popup/SettingsPopup"}}
using ViewPaths = Engine::OrderedMap<ViewType, std::string>;

// Picks classes of views; an empty one takes them all.
using ViewFilter = std::function<bool(ViewType type)>;

inline std::vector<ViewType> Chosen(const ViewPaths& paths, const ViewFilter& filter)
{
    std::vector<ViewType> chosen;
    for (const auto& [type, path] : paths)
        if (!filter || filter(type))
            chosen.push_back(type);
    return chosen;
}

} // namespace Ambrell::UI
