#pragma once

#include <string>

// The language and country that the system asks for, as "pt_BR" or "pt"; empty when unknown.
namespace Engine::Locale
{

const std::string& Get();
void Set(std::string locale);

// What the process's environment says.
std::string FromEnvironment();

} // namespace Engine::Locale
