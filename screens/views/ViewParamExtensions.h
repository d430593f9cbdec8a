#pragma once

#include "ui/views/ViewParam.h"

#include <memory>

namespace Ambrell::UI
{

// What a view was opened with under that key, or the default. A value of another type is an error.
template<class T>
T GetValueOrDefault(const std::shared_ptr<ViewParam>& viewParam, ParamKey<T> key,
                    std::type_identity_t<T> defaultValue = {})
{
    return viewParam && viewParam->ContainsKey(key) ? (*viewParam)[key] : std::move(defaultValue);
}

} // namespace Ambrell::UI
