#include "game_data/profile/profile_file.h"

#include "engine/core/exception.h"
#include "engine/storage/files.h"
#include "foundation/md5.h"

namespace {

using namespace std::string_view_literals;

// The header of the stream, and the start of a record that holds a text. Its length follows, then its bytes.
constexpr std::string_view START =
    "\x00\x01\x00\x00\x00\xFF\xFF\xFF\xFF\x01\x00\x00\x00\x00\x00\x00\x00"
    "\x06\x01\x00\x00\x00"sv;
constexpr char END = '\x0B';

// Seven bits a byte, the lowest first. The high bit says that more follow.
std::string LengthBytes(std::size_t length) {
  std::string bytes;
  for (; length >= 0x80; length >>= 7) bytes += static_cast<char>(length | 0x80);
  return bytes += static_cast<char>(length);
}

std::uint64_t TakeLength(std::string_view& stream) {
  constexpr int MAX_BYTES = 5;
  std::uint64_t length = 0;
  for (int i = 0; i < MAX_BYTES && !stream.empty(); ++i) {
    const auto byte = static_cast<unsigned char>(stream.front());
    stream.remove_prefix(1);
    length |= std::uint64_t{byte & 0x7Fu} << (7 * i);
    if (byte < 0x80) return length;
  }
  throw Engine::FormatException("The length of the text is damaged");
}

std::string_view TextIn(std::string_view stream) {
  if (!stream.starts_with(START)) throw Engine::FormatException("This doesn't begin as a save file does");
  stream.remove_prefix(START.size());
  const std::uint64_t length = TakeLength(stream);
  if (length >= stream.size() || stream[length] != END) {
    throw Engine::FormatException("The text doesn't end where it should");
  }
  return stream.substr(0, length);
}

std::filesystem::path FingerprintsOf(std::filesystem::path path) { return path += ".md5"; }

std::string ReadOrNothing(const std::filesystem::path& path) {
  try {
    return Engine::ReadFile(path);
  } catch (const Engine::Exception&) {
    return {};
  }
}

// Of the text in the file; empty when there is none.
std::string Fingerprint(const std::filesystem::path& path) {
  try {
    return Utils::Utils::MD5(ProfileFile::Read(path));
  } catch (const Engine::Exception&) {
    return {};
  }
}

}  // namespace

std::string ProfileFile::Read(const std::filesystem::path& path) {
  return std::string(TextIn(Engine::ReadFile(path)));
}

void ProfileFile::Write(const std::filesystem::path& path, std::string_view text) {
  const std::string written = IsAltered(path) ? "" : Fingerprint(path);
  const std::string next = Utils::Utils::MD5(text);
  if (next == written) return;  // saves often come in twos and threes
  Engine::ReplaceFile(FingerprintsOf(path), next + '\n' + written);

  std::string stream(START);
  stream += LengthBytes(text.size());
  stream += text;
  stream += END;
  Engine::ReplaceFile(path, stream);
}

bool ProfileFile::IsAltered(const std::filesystem::path& path) {
  const std::string fingerprints = ReadOrNothing(FingerprintsOf(path));
  return !fingerprints.empty() && fingerprints.find(Fingerprint(path)) == std::string::npos;
}
