#pragma once

#include <filesystem>
#include <string>

// The form of the save file and its backups: one text in a stream of records (MS-NRBF). The text's
// fingerprint lies in a file beside it, because most damage, such as a changed digit, would still make sense.
namespace ProfileFile {

std::string Read(const std::filesystem::path& path);

// Killed at any moment, it leaves the old text or the new one, and neither counts as altered.
void Write(const std::filesystem::path& path, std::string text);

// Whether the text, which must be readable, isn't the one that was written last. Unknown, and so not, when
// the fingerprint is missing or damaged.
bool IsAltered(const std::filesystem::path& path);

}  // namespace ProfileFile
