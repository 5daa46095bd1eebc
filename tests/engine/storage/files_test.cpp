/*
 * Checks ReadFile and ReplaceFile on real files, including writes that fail or die halfway. Most
 * tests also list the folder afterwards, since a replacement must leave the one file and no
 * leftovers beside it. Failed writes are provoked with the process's own limit on file size.
 */
#include "engine/storage/files.h"

#include <gmock/gmock.h>
#include <sys/resource.h>

#include <csignal>
#include <fstream>

#include "engine/core/exception.h"
#include "support/application_test.h"
#include "support/message_of.h"

namespace Engine {
namespace {

using std::filesystem::path;
using testing::HasSubstr;
using testing::UnorderedElementsAre;

class FilesTest : public ApplicationTest {
 protected:
  std::vector<std::string> Names() const {
    std::vector<std::string> names;
    for (const auto& entry : std::filesystem::directory_iterator(data))
      names.push_back(entry.path().filename());
    return names;
  }

  const path file = data / "save";
};

// While it lives, no file can grow beyond the given size: the disk is full.
class FullDisk {
 public:
  // Lowers the soft limit only. The hard limit stays as it was, so that the destructor may raise
  // the soft one again without privileges.
  explicit FullDisk(rlim_t size) {
    getrlimit(RLIMIT_FSIZE, &before);
    const rlimit limit{size, before.rlim_max};
    setrlimit(RLIMIT_FSIZE, &limit);
  }
  ~FullDisk() {
    setrlimit(RLIMIT_FSIZE, &before);
    std::signal(SIGXFSZ, handler);
  }

 private:
  rlimit before;
  // Set before the constructor's body lowers the limit. By default SIGXFSZ kills the process;
  // while it is ignored, the write fails with "File too large" instead.
  void (*handler)(int) = std::signal(SIGXFSZ, SIG_IGN);
};

TEST_F(FilesTest, ReplacesContentOfAnyBytesAndSize) {
  // The length 5 keeps the bytes after the zero, where a plain literal would end. The empty text
  // comes after 200,000 bytes, so a replacement that didn't shorten the file would show.
  for (const std::string& content :
       {std::string("old"), std::string("a\0\r\n\xFF", 5), std::string(200'000, 'x'), std::string()}) {
    ReplaceFile(file, content);
    EXPECT_EQ(ReadFile(file), content);
  }
  EXPECT_THAT(Names(), UnorderedElementsAre("save"));
}

TEST_F(FilesTest, MakesMissingFolders) {
  ReplaceFile(data / "data" / "backup" / "save", "content");
  EXPECT_EQ(ReadFile(data / "data" / "backup" / "save"), "content");
}

TEST_F(FilesTest, AFullDiskLeavesTheOldFileWholeAndNothingBeside) {
  ReplaceFile(file, "old");
  {
    const FullDisk disk(4096);
    EXPECT_THAT(MessageOf([&] { ReplaceFile(file, std::string(10'000, 'x')); }),
                AllOf(HasSubstr(file.string()), HasSubstr("File too large")));
  }
  EXPECT_EQ(ReadFile(file), "old");
  EXPECT_THAT(Names(), UnorderedElementsAre("save"));
}

TEST_F(FilesTest, WhatAKilledProcessLeftBehindDoesNotHinder) {
  // Killed within the write, by the system, as the file grows over the limit.
  EXPECT_EXIT(
      {
        const FullDisk disk(4096);
        std::signal(SIGXFSZ, SIG_DFL);
        ReplaceFile(file, std::string(10'000, 'x'));
      },
      testing::KilledBySignal(SIGXFSZ), "");
  // The death test ran in a child process, so limit and signal are unchanged here. The one entry
  // is what the child left; the next replacement has to use it up or remove it.
  EXPECT_EQ(Names().size(), 1);

  ReplaceFile(file, "new");
  EXPECT_EQ(ReadFile(file), "new");
  EXPECT_THAT(Names(), UnorderedElementsAre("save"));
}

TEST_F(FilesTest, FailuresNameTheFileAndTheReason) {
  ReplaceFile(file, "a file, not a folder");
  std::filesystem::create_directory(data / "folder");
  // Lies below a regular file, so no folder can be made for it.
  const path below = file / "below";

  EXPECT_THAT(MessageOf([&] { ReadFile(data / "none"); }),
              AllOf(HasSubstr("none"), HasSubstr("No such file")));
  EXPECT_THAT(MessageOf([&] { ReadFile(data / "folder"); }), HasSubstr("Is a directory"));
  EXPECT_THAT(MessageOf([&] { ReplaceFile(below, "x"); }),
              AllOf(HasSubstr(below.string()), HasSubstr("Not a directory")));
  EXPECT_THAT(MessageOf([&] { ReplaceFile(data / "folder", "x"); }), HasSubstr("Is a directory"));
  EXPECT_THAT(Names(), UnorderedElementsAre("save", "folder"));
}

}  // namespace
}  // namespace Engine
