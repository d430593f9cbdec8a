#pragma once

namespace Tarmora::StencilDrawing
{

void Register();

} // namespace Tarmora::StencilDrawing
