/*
 * Checks that OpenAddress hands an address to xdg-open as a single unchanged argument. The fixture
 * makes its own folder the whole PATH and puts a script of that name there, which writes its
 * arguments to a file that the test then reads.
 */
#include "host/open_address.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <thread>

#include "engine/storage/files.h"
#include "support/application_test.h"

namespace {

// A program in the place of the system's own, that writes down how it was called.
class OpenAddressTest : public ApplicationTest {
 protected:
  OpenAddressTest() {
    const std::filesystem::path program = folder / "xdg-open";
    // The script writes a bar after each argument, so a split address would show more than one.
    // Moving the finished file into place means that it never appears half written. mv needs its
    // full path because PATH holds just this folder.
    Engine::ReplaceFile(program, fmt::format("#!/bin/sh\nprintf '%s|' \"$@\" > '{0}.part'\n"
                                             "/bin/mv '{0}.part' '{0}'\n",
                                             heard.string()));
    std::filesystem::permissions(program, std::filesystem::perms::owner_all);
    setenv("PATH", folder.c_str(), 1);
  }
  ~OpenAddressTest() override { setenv("PATH", path.c_str(), 1); }

  // Members are initialised before the constructor body runs, so this keeps the PATH from before
  // the change for the destructor.
  const std::string path = std::getenv("PATH");
  const std::filesystem::path heard = folder / "heard";
};

TEST_F(OpenAddressTest, TheWholeAddressIsOneArgument) {
  // A shell that read this address would take the ampersand, the quotes and the semicolon as its
  // own syntax.
  const std::string address = "https://example.com/?a=1&b='$(touch x)'; touch y";
  Host::OpenAddress(address);
  // The program may still be running when OpenAddress returns, so the test waits for its file,
  // giving up after 5000 rounds of at least 1 ms.
  for (int i = 0; i < 5000 && !std::filesystem::exists(heard); ++i) {
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  EXPECT_EQ(Engine::ReadFile(heard), address + "|");
}

}  // namespace
