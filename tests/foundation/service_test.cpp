/*
 * Checks a registry with one slot for each class. A filled slot refuses a second instance until it
 * is unset, and a restart or full reset empties the slots. Destructors write to a shared string,
 * which shows the order of release.
 */
#include "foundation/service.h"

#include <gmock/gmock.h>

#include "support/application_test.h"

namespace {

using testing::ThrowsMessage;

std::string gone;

struct Sound {
  static constexpr std::string_view TypeName = "Audio.Sound";
  ~Sound() { gone += "Sound "; }
};
struct Picture {
  static constexpr std::string_view TypeName = "Picture";
  ~Picture() { gone += "Picture "; }
};

using ServiceTest = ApplicationTest;

TEST_F(ServiceTest, HoldsOneInstanceOfAClass) {
  const auto sound = std::make_shared<Sound>();
  Service::Set(sound);
  EXPECT_THAT([] { Service::Set(std::make_shared<Sound>()); },
              ThrowsMessage<Engine::Exception>(
                  "An instance of this service class has already been set! Audio.Sound"));
  EXPECT_EQ(Service::Get<Sound>(), sound);
  EXPECT_FALSE(Service::IsSet<Picture>());

  Service::Unset<Sound>();
  // An empty slot gives null rather than throwing.
  EXPECT_EQ(Service::Get<Sound>(), nullptr);
  Service::Set(std::make_shared<Sound>());
  Restart();
  EXPECT_FALSE(Service::IsSet<Sound>()) << "the next launch begins with none";
}

TEST_F(ServiceTest, EmptiesAllSlotsNewestFirst) {
  Service::ResetAll();
  Service::Set(std::make_shared<Picture>());
  Service::Set(std::make_shared<Sound>());
  // Anything released by earlier steps or tests may have written here already.
  gone.clear();
  Service::ResetAll();
  // Sound was set last and goes first.
  EXPECT_EQ(gone, "Sound Picture ");
  // A slot emptied by the reset can be filled again.
  Service::Set(std::make_shared<Picture>());
}

}  // namespace
