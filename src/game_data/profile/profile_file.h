#pragma once

#include <filesystem>
#include <string>
#include <string_view>

// The form of the save file and its backups: one text in a stream of records (MS-NRBF). A file of
// fingerprints lies beside each, because most damage to the text, such as a changed digit, would still make
// sense.
namespace ProfileFile {

std::string Read(const std::filesystem::path& path);

// Killed at any moment, it leaves the old text or the new one, and neither counts as altered.
void Write(const std::filesystem::path& path, std::string_view text);

// Whether the text, which must be readable, has changed since the game wrote it. Unknown, and so not, when
// the fingerprints are missing, damaged or those of another save, as after a copy from another device.
bool IsAltered(const std::filesystem::path& path);

}  // namespace ProfileFile
