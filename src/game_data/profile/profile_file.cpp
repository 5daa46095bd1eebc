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

// When the game was saved, as the text itself has it.
std::string TimeIn(std::string_view text) {
  constexpr std::string_view NAME = R"("lastTimePlayed":)";
  const std::size_t place = text.rfind(NAME);
  if (place == std::string_view::npos) return {};
  text.remove_prefix(place + NAME.size());
  return std::string(text.substr(0, text.find(',')));
}

std::string Line(std::string_view fingerprint, std::string_view text) {
  return fmt::format("{} {}\n", fingerprint, TimeIn(text));
}
std::string FingerprintOf(std::string_view text) { return Line(Utils::Utils::MD5(text), text); }

// The file of fingerprints has a line for each text that may lie beside it. It ends with a fingerprint of
// its own: damage to it must not be held against the save.
std::filesystem::path FingerprintsOf(std::filesystem::path path) { return path += ".md5"; }

std::string ReadFingerprints(const std::filesystem::path& path) {
  try {
    const std::string content = Engine::ReadFile(FingerprintsOf(path));
    const std::string lines = content.substr(0, content.rfind('\n') + 1);
    return content == lines + Utils::Utils::MD5(lines) ? lines : "";
  } catch (const Engine::Exception&) {
    return {};
  }
}

void WriteFingerprints(const std::filesystem::path& path, const std::string& lines) {
  try {
    Engine::ReplaceFile(FingerprintsOf(path), lines + Utils::Utils::MD5(lines));
  } catch (const Engine::Exception&) {
    // The save matters more. If that can't be written either, it will say so.
  }
}

// Of the text that is there now; none when it can't be read.
std::string CurrentLine(const std::filesystem::path& path) {
  try {
    const std::string text = ProfileFile::Read(path);
    return ProfileFile::IsAltered(path) ? Line("altered", text) : FingerprintOf(text);
  } catch (const Engine::Exception&) {
    return {};
  }
}

}  // namespace

std::string ProfileFile::Read(const std::filesystem::path& path) {
  return std::string(TextIn(Engine::ReadFile(path)));
}

void ProfileFile::Write(const std::filesystem::path& path, std::string_view text) {
  const std::string current = CurrentLine(path);
  const std::string next = FingerprintOf(text);
  if (next == current) return;  // saves often come in twos and threes
  WriteFingerprints(path, next + current);

  std::string stream(START);
  stream += LengthBytes(text.size());
  stream += text;
  stream += END;
  Engine::ReplaceFile(path, stream);
}

bool ProfileFile::IsAltered(const std::filesystem::path& path) {
  const std::string known = ReadFingerprints(path);
  const std::string text = Read(path);
  const bool isKnown = known.find(FingerprintOf(text)) != std::string::npos;
  // Fingerprints of other times are those of other saves. A text that has lost its time matches any.
  const bool isMeant = known.find(TimeIn(text) + '\n') != std::string::npos;
  return isMeant && !isKnown;
}
