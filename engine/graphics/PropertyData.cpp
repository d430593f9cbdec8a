#include "engine/graphics/PropertyData.h"

#include "engine/graphics/Texture.h"
#include "engine/objects/Values.h"

namespace Engine
{

namespace
{

constexpr std::string_view TilingEnding = "Tiling";

Property NamedBy(std::string_view key)
{
    if (key.ends_with(TilingEnding))
        return Property(key.substr(0, key.size() - TilingEnding.size())).Tiling();
    return Property(key);
}

} // namespace

void ValueTraits<PropertyValues>::Read(PropertyValues& values, const Data& data, Reading& reading)
{
    if (!data.Is(DataKind::Map))
        return Reading::ReportKind(data, "a map of shader properties");
    for (const Data item : data) {
        const Property property = NamedBy(item.Key());
        if (item.Is(DataKind::Number)) {
            values.SetFloat(property, item.AsFloat());
        } else if (item.Is(DataKind::List)) {
            Vector4 value(0);
            Values::Read(value, item);
            values.SetVector(property, value);
        } else if (item.AsText().starts_with('#')) {
            Color color;
            Values::Read(color, item);
            values.SetColor(property, color);
        } else {
            std::shared_ptr<Texture> texture;
            ValueTraits<std::shared_ptr<Texture>>::Read(texture, item, reading);
            values.SetTexture(property, std::move(texture));
        }
    }
}

void ValueTraits<PropertyValues>::Write(const PropertyValues& values, DataWriter& out)
{
    out.BeginMap();
    for (const PropertyValues::Number& number : values.Numbers()) {
        out.Key(number.Name.Name() + std::string(number.Name.IsTiling() ? TilingEnding : ""));
        Values::Write(number.Value, out);
    }
    for (const PropertyValues::Picture& picture : values.Pictures()) {
        out.Key(picture.Name.Name());
        ValueTraits<std::shared_ptr<Texture>>::Write(picture.Value, out);
    }
    out.EndMap();
}

void ValueTraits<Color32>::Read(Color32& value, const Data& data, Reading&)
{
    Color color(value);
    Values::Read(color, data);
    value = Color32(color);
}

void ValueTraits<Color32>::Write(const Color32& value, DataWriter& out) { Values::Write(Color(value), out); }

} // namespace Engine
