#pragma once

#include <string>

namespace Engine
{

// A file of the assets; throws an error that names it if it can't be read.
std::string ReadAsset(const std::string& path);

// Under which things made of that file are kept: tests have asset folders of their own.
std::string AssetKey(const std::string& path);

// Writes an error to the log the first time that it comes, and keeps it for the check over all assets.
void ReportOnce(const std::string& error);

} // namespace Engine
