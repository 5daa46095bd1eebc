#include "game_data/profile/profile_file.h"

#include <algorithm>
#include <bit>
#include <cstring>
#include <fstream>

#include "engine/core/exception.h"
#include "engine/storage/files.h"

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

// Each step can be undone, so no change within one word goes unseen. MD5 would take longer than writing the
// text.
std::uint64_t Hash(std::string_view text) {
  constexpr std::uint64_t ODD = 0x9E3779B97F4A7C15;
  std::uint64_t hash = text.size();
  while (!text.empty()) {
    std::uint64_t word = 0;
    const std::size_t size = std::min(text.size(), sizeof word);
    std::memcpy(&word, text.data(), size);
    text.remove_prefix(size);
    hash = std::rotl((hash ^ word) * ODD, 29);
  }
  return hash;
}

// Twice the same, so that damage to the fingerprint isn't held against the save.
std::string FingerprintOf(std::string_view text) { return fmt::format("{0:016x}{0:016x}", Hash(text)); }

std::filesystem::path FingerprintFile(std::filesystem::path path) { return path += ".fingerprint"; }

// None when it is missing or damaged. A loss of power can leave nothing but zeros.
std::string ReadFingerprint(const std::filesystem::path& path) {
  try {
    const std::string content = Engine::ReadFile(FingerprintFile(path));
    constexpr std::size_t HALF = 16;
    const bool isWhole = content.size() == 2 * HALF && content.substr(0, HALF) == content.substr(HALF) &&
                         content.front() != '\0';
    return isWhole ? content : "";
  } catch (const Engine::Exception&) {
    return {};
  }
}

}  // namespace

std::string ProfileFile::Read(const std::filesystem::path& path) {
  return std::string(TextIn(Engine::ReadFile(path)));
}

void ProfileFile::Write(const std::filesystem::path& path, std::string text) {
  const std::string fingerprint = FingerprintOf(text);
  // Saves often come in twos and threes.
  if (fingerprint == ReadFingerprint(path) && std::filesystem::exists(path)) return;

  std::string stream = std::move(text);  // too long to be copied for nothing
  stream.insert(0, std::string(START) + LengthBytes(stream.size()));
  stream += END;
  // The fingerprint goes before the text that it belongs to, and comes after it.
  std::error_code ignored;
  std::filesystem::remove(FingerprintFile(path), ignored);
  Engine::ReplaceFile(path, stream);
  std::ofstream(FingerprintFile(path)) << fingerprint;
}

bool ProfileFile::IsAltered(const std::filesystem::path& path) {
  const std::string fingerprint = ReadFingerprint(path);
  return !fingerprint.empty() && fingerprint != FingerprintOf(Read(path));
}
