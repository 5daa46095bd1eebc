/*
 * Checks that a CharacterId is identified by its text, two numbers joined by an underscore, and
 * which texts it refuses.
 */
#include "foundation/identifiers/character_id.h"

#include <gmock/gmock.h>

#include <unordered_set>

#include "engine/core/exception.h"

namespace {

using testing::ThrowsMessage;

TEST(CharacterId, IsItsText) {
  const CharacterId built(5, 3);
  EXPECT_EQ(built.StringValue(), "5_3");
  EXPECT_EQ(built.ToStringValueWithLevel(7), "5_3_7");
  EXPECT_EQ(CharacterId(-3, 0).StringValue(), "-3_0");

  const std::unordered_set<CharacterId> known{built};
  EXPECT_TRUE(known.contains(CharacterId("5_3")));

  // The zero is ignored in the number but kept in the text, and the text decides equality.
  const CharacterId padded("05_3");
  EXPECT_EQ(padded.GroupId(), 5);
  EXPECT_EQ(padded.SubId(), 3);
  EXPECT_FALSE(known.contains(padded));
}

TEST(CharacterId, RefusesOtherTexts) {
  for (const std::string text : {"", "5", "2_1_5"}) {
    // Braces are needed here: CharacterId(text); would declare a variable named text.
    EXPECT_THAT([&] { CharacterId{text}; },
                ThrowsMessage<Engine::Exception>("Invalid character config id: '" + text + "'"));
  }
  // These have two parts, but one of them isn't a number.
  for (const std::string text : {"_3", "3_", "1_2a", "a_1"}) {
    EXPECT_THROW(CharacterId{text}, Engine::FormatException) << text;
  }
  // Above 2147483647, the largest 32-bit int.
  EXPECT_THROW(CharacterId{"1_3000000000"}, Engine::OverflowException);
}

}  // namespace
