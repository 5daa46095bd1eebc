/*
 * Reads a Choice, a field holding the name of an enum value, from JSON and checks that a misspelt
 * name is kept as text in lenient reading but refused, with its position and the permitted names,
 * in strict reading.
 */
#include "foundation/text/choice.h"

#include <gtest/gtest.h>

#include "engine/json/json.h"
#include "support/message_of.h"

namespace {

enum class Side { Left, Right };

}  // namespace

// Specialises a template from outside the unnamed namespace, so it has to stand between the two
// halves of that namespace.
template <>
inline constexpr std::pair<Side, std::string_view> ENUM_NAMES<Side>[] = {{Side::Left, "Left"},
                                                                         {Side::Right, "Right"}};

namespace {

struct Gate {
  Choice<Side> side;
  void Members(Engine::MemberList& members) { members("side", side); }
};

TEST(ChoiceTest, AnUnknownNameIsOnlyRejectedWhereNoMistakesAreAllowed) {
  const auto read = [](std::string_view text, Engine::UnknownMembers unknown) {
    return Engine::ReadJson<Gate>(Engine::ParseJson(text, unknown)).side;
  };
  EXPECT_EQ(read("{'side': 'Lfet'}", Engine::UnknownMembers::Skip), "Lfet");
  EXPECT_EQ(read("{'side': 'Left'}", Engine::UnknownMembers::Reject), "Left");
  // Column 10 is the opening quote of the value: the brace, the quoted key, the colon and a blank
  // take up columns 1 to 9.
  EXPECT_EQ(MessageOf([&] { read("{'side': 'Lfet'}", Engine::UnknownMembers::Reject); }),
            "Line 1, column 10: \"side\": expected one of: Left, Right, found a text 'Lfet'");
}

}  // namespace
