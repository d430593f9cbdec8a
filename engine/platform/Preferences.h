#pragma once

#include <string>
#include <string_view>

// Small values that outlive the process, in the data folder. A change is on disk when the call returns. A value of the
// other kind counts as absent.
namespace Engine::Preferences
{

bool Has(std::string_view key);
int GetWhole(std::string_view key, int otherwise = 0);
std::string GetText(std::string_view key, std::string_view otherwise = {});

void SetWhole(std::string_view key, int value);
void SetText(std::string_view key, std::string_view value);

void Delete(std::string_view key);
void DeleteAll();

} // namespace Engine::Preferences
