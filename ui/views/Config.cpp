#include "ui/views/Config.h"

#include "engine/objects/Values.h"

namespace Ambrell::UI
{

void Config::Describe(Engine::Fields<Config>& fields)
{
    fields.Add<&Config::_disableCameraWhenAllPopupsClosed, &Config::_disableCameraWhenAllMessageBoxClosed,
               &Config::_allowOneFrameClick>();
}

} // namespace Ambrell::UI
