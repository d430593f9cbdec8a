#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Fields.h"

#include <string_view>

namespace Tarmora::Dialog
{

// The one who writes, as a figure that leans over the top of the phone and acts along with the chat.
class ChatPartner final : public Engine::Component
{
public:
    // A copy of this template takes the place of whoever was there. Without one, nobody is seen.
    void Show(Engine::Ref<Engine::SceneObject> figure);

    void Talk() { Act("Talk"); }
    void Cheer() { Act("Cheer"); }
    void Sulk() { Act("Sulk"); }

    static void Describe(Engine::Fields<ChatPartner>& fields);

private:
    void Act(std::string_view trigger);

    Engine::Ref<Engine::SceneObject> _figure;
};

} // namespace Tarmora::Dialog
