#include "ui/views/LayerManager.h"

#include "engine/objects/Values.h"

namespace Ambrell::UI
{

void LayerManager::Describe(Engine::Fields<LayerManager>& fields)
{
    fields.Add<&LayerManager::_page, &LayerManager::_popup, &LayerManager::_messageBox>();
}

} // namespace Ambrell::UI
