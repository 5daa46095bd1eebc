/*
 * Reads and replaces whole files through system calls, and turns failures into exceptions with the
 * reason from errno. A replacement is written to a neighbouring file, synced and then renamed over
 * the path, so a failure before the rename leaves the old content in place.
 */
#include "engine/storage/files.h"

#include <fcntl.h>
#include <unistd.h>

#include <array>
#include <cerrno>
#include <system_error>

#include "engine/core/exception.h"

namespace Engine {
namespace {

// The reason is what the last system call left in errno.
[[noreturn]] void Fail(std::string_view action, const std::filesystem::path& path) {
  throw Exception(
      fmt::format("Can't {} '{}': {}", action, path.string(), std::generic_category().message(errno)));
}

class Descriptor {
 public:
  Descriptor(const std::filesystem::path& path, int flags)
      : number(open(path.c_str(), flags | O_CLOEXEC, 0644)) {}
  ~Descriptor() {
    if (IsOpen()) close(number);
  }
  Descriptor(const Descriptor&) = delete;
  Descriptor& operator=(const Descriptor&) = delete;

  bool IsOpen() const { return number >= 0; }

  const int number;
};

bool WriteThrough(const std::filesystem::path& path, std::string_view content) {
  const Descriptor file(path, O_WRONLY | O_CREAT | O_TRUNC);
  if (!file.IsOpen()) return false;
  // A write may take less than it was given: of 10 bytes perhaps 6, and the next round offers the
  // other 4.
  while (!content.empty()) {
    const ssize_t count = write(file.number, content.data(), content.size());
    if (count < 0) return false;
    content.remove_prefix(static_cast<std::size_t>(count));
  }
  // Has to come before the rename in ReplaceFile, or a loss of power could leave the new name
  // without its content.
  return fsync(file.number) == 0;
}

}  // namespace

std::string ReadFile(const std::filesystem::path& path) {
  const Descriptor file(path, O_RDONLY);
  if (!file.IsOpen()) Fail("read", path);
  std::string content;
  std::array<char, 1 << 16> piece;
  // Zero is the end of the file. A failure is negative, so it enters the loop and is caught there.
  while (const ssize_t count = read(file.number, piece.data(), piece.size())) {
    if (count < 0) Fail("read", path);
    content.append(piece.data(), static_cast<std::size_t>(count));
  }
  return content;
}

void ReplaceFile(const std::filesystem::path& path, std::string_view content) {
  std::error_code error;
  // Made absolute because a bare file name has no parent path to create.
  std::filesystem::create_directories(std::filesystem::absolute(path).parent_path(), error);
  if (error) {
    errno = error.value();
    Fail("write", path);
  }

  // Always the same name, so that what a killed process left behind is written over.
  std::filesystem::path beside = path;
  beside += ".new";
  if (!WriteThrough(beside, content) || rename(beside.c_str(), path.c_str()) != 0) {
    // Kept, since unlink can set errno itself and Fail would then give the wrong reason.
    const int reason = errno;
    unlink(beside.c_str());
    errno = reason;
    Fail("write", path);
  }
}

void SetAside(const std::filesystem::path& path) {
  std::filesystem::path aside = path;
  aside += ".broken";
  if (rename(path.c_str(), aside.c_str()) != 0) Fail("set aside", path);
}

}  // namespace Engine
