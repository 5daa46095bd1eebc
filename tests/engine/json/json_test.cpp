/*
 * Checks how records become JSON text and come back. A record names its members once, in Members,
 * and writing, reading and copying build on that list. Where a member is declared as a base type,
 * a registered TypeName in the text tells the reader which record to make. The tests compare exact
 * texts, messages of failures and values read back. The Data and Save formats differ in these type
 * hints and in how they spell floats.
 */
#include "engine/json/json.h"

#include <gmock/gmock.h>

#include <bit>
#include <cmath>
#include <limits>

#include "engine/math/bounds.h"
#include "engine/math/color.h"
#include "engine/math/curve.h"
#include "engine/math/rect.h"

namespace Engine {
namespace {

enum class Rarity { Common, Rare, Epic };
enum class Slot : std::uint8_t { Head, Hand };

}  // namespace

// Limits the numbers read as a Rarity to 0 to 2, so 3 is refused. Slot declares no range here, and
// the 256 in the tests is refused by the limits of its underlying byte. A specialization has to
// stand in the template's own namespace, so the unnamed one is closed around it.
template <>
struct EnumRange<Rarity> {
  static constexpr Rarity first = Rarity::Common;
  static constexpr Rarity last = Rarity::Epic;
};

namespace {

// Abstract, so a reader can't make one by itself: it depends on the hint in the text and on the
// records added to RecordTypes<Trigger>.
struct Trigger {
  virtual ~Trigger() = default;
  virtual std::string Kind() const = 0;
  virtual void Members(MemberList& members) { members("name", name); }

  std::string name;
};

struct FrameTrigger : Trigger {
  static constexpr std::string_view TypeName = "Test.FrameTrigger";
  std::string Kind() const override { return "frame"; }
  // The order of the calls is the order in the text: frame first, then the name from the base.
  void Members(MemberList& members) override {
    members("frame", frame);
    Trigger::Members(members);
  }

  float frame = 7;
};

// Doesn't call the base's Members, so its name never reaches the text. As it owns the next
// trigger, a chain nests one record deeper with each link.
struct ChainTrigger : Trigger {
  static constexpr std::string_view TypeName = "Test.Chain+Trigger";
  std::string Kind() const override { return "chain"; }
  void Members(MemberList& members) override { members("next", next); }

  std::unique_ptr<Trigger> next;
};

struct Item {
  void Members(MemberList& members) {
    // Derived values are written but not read back: a text may hold anything under "Worth", and
    // "Level" doesn't touch level. The two names "Level" and "level" are distinct, as case counts.
    members.Derived("Worth", 10 * level);
    members.Derived("Level", level);
    members("level", level);
    members("rarity", rarity);
  }

  int level = 1;
  Rarity rarity = Rarity::Rare;
};

struct Event {
  static constexpr std::string_view TypeName = "Test.Event";
  void Members(MemberList& members) {
    members("enabled", enabled);
    members("slot", slot);
    members("scale", scale);
    members("trigger", trigger);
    members("others", others);
    members("items", items);
    members("best", best);
    members("first", first);
  }

  bool enabled = true;
  Slot slot = Slot::Hand;
  double scale = 1;
  std::unique_ptr<Trigger> trigger;
  std::vector<std::shared_ptr<Trigger>> others;
  std::map<std::string, Item> items;
  std::unique_ptr<Item> best;
  // Differs from the 1 of a plain Item, which lets a test see whether reading edits this record or
  // replaces it.
  Item first{.level = 5};
};

class Json : public testing::Test {
 protected:
  static void SetUpTestSuite() {
    // The second round adds the same records under the same names again, which has to be accepted.
    for (int i = 0; i < 2; ++i) {
      RecordTypes<Trigger>::Add<FrameTrigger>();
      RecordTypes<Trigger>::Add<ChainTrigger>();
    }
  }

  static Event MakeEvent() {
    Event event;
    event.trigger = std::make_unique<FrameTrigger>();
    event.others.push_back(std::make_shared<ChainTrigger>());
    event.others.push_back(nullptr);
    event.items["sword"] = {.level = 2, .rarity = Rarity::Epic};
    return event;
  }
};

// Returns the message of the JsonException, or an empty text if reading succeeds. An exception of
// another kind passes through and fails the test.
template <class T>
std::string FailureOf(std::string_view text) {
  try {
    ReadJson<T>(text);
  } catch (const JsonException& failure) {
    return failure.Message();
  }
  return "";
}

TEST_F(Json, WritesRecordsWithHintsWhereTheTypeIsNotTheDeclaredOne) {
  // The tail that both formats share. The sword's level of 2 gives a Worth of 10 * 2, and first,
  // with its level of 5, gives 50.
  const std::string common = R"(,"items":{"sword":{"Worth":20,"Level":2,"level":2,"rarity":2}},"best":null,)"
                             R"("first":{"Worth":50,"Level":5,"level":5,"rarity":1}})";
  EXPECT_EQ(WriteJson(MakeEvent(), JsonFormat::Data),
            R"({"enabled":true,"slot":1,"scale":1.0,)"
            R"("trigger":{"__type__":"Test.FrameTrigger, Game","__value__":{"frame":7.0,"name":""}},)"
            R"("others":[{"__type__":"Test.Chain+Trigger, Game","__value__":{"next":null}},null])" +
                common);
  EXPECT_EQ(WriteJson(MakeEvent(), JsonFormat::Save),
            R"({"enabled":true,"slot":1,"scale":1.0,"trigger":{"frame":7.0,"name":""},)"
            R"("others":[{"next":null},null])" +
                common);

  // The outermost value gets no hint, even in the Data format and although it is declared as a
  // Trigger. Its actual members are written all the same.
  const std::unique_ptr<Trigger> top = std::make_unique<FrameTrigger>();
  EXPECT_EQ(WriteJson(top, JsonFormat::Data), R"({"frame":7.0,"name":""})");
  EXPECT_EQ(WriteJson(*top, JsonFormat::Data), R"({"frame":7.0,"name":""})");
}

TEST_F(Json, WritesIndentedLines) {
  // Covers both a filled and an empty list; the empty one stays on a single line.
  const std::map<std::string, std::vector<int>> value{{"a", {1, 2}}, {"b", {}}};
  EXPECT_EQ(WriteJson(value, {.indent = 2}), "{\n  \"a\": [\n    1,\n    2\n  ],\n  \"b\": []\n}");
}

TEST_F(Json, ReadsBackWhatItWrites) {
  for (const int indent : {0, 2}) {
    // Hints have to be on: without "__type__" the reader refuses a trigger. The texts are compared
    // because that covers the nested records behind pointers too.
    const std::string text = WriteJson(MakeEvent(), {.typeHints = true, .indent = indent});
    const Event event = ReadJson<Event>(text);
    EXPECT_EQ(WriteJson(event, {.typeHints = true, .indent = indent}), text);
    EXPECT_EQ(event.trigger->Kind(), "frame");
  }
}

TEST_F(Json, ReadsMembersByName) {
  const Event event = ReadJson<Event>(R"({
    "unknown": {"deep": [1, {"er": null}]}, "Enabled": false,
    "items": {"a": {"Worth": "anything", "Level": 9, "level": 3}, "b": {}},
    "trigger": {"__type__": "Test.FrameTrigger", "__value__": {"frame": 12}},
    "others": null, "first": {"rarity": 0}})");
  // "Enabled" isn't "enabled": it is passed over like any unknown name, and the member keeps its
  // default.
  EXPECT_TRUE(event.enabled);
  EXPECT_EQ(event.items.at("a").level, 3);
  EXPECT_EQ(event.items.at("b").rarity, Rarity::Rare);
  EXPECT_EQ(dynamic_cast<FrameTrigger&>(*event.trigger).frame, 12);
  // A record in the text is a new one, whatever the member held.
  EXPECT_EQ(event.first.level, 1);
}

TEST_F(Json, ReadingMembersLeavesMissingOnesAlone) {
  Item item{.level = 4, .rarity = Rarity::Epic};
  MemberList members;
  item.Members(members);
  // The list refers to item's own members, so reading changes item in place. This differs from
  // reading a whole record, which starts from a new one.
  ReadMembers(ParseJson("{'rarity': 0}"), members);
  EXPECT_EQ(item.level, 4);
  EXPECT_EQ(item.rarity, Rarity::Common);
}

TEST_F(Json, RejectsWhatDoesNotFit) {
  using testing::HasSubstr;
  // Each text is paired with a part of its message. Positions point at the offending value and
  // columns start anew on each line: in the second line of the third text, the space, the name in
  // quotes, the colon and another space fill columns 1 to 12, so the 1 stands in column 13.
  const std::pair<std::string_view, std::string_view> cases[] = {
      {"[]", "Line 1, column 1: expected an object, found an array"},
      {"null", "expected an object, found null"},
      {"{\n \"enabled\": 1}", "Line 2, column 13: \"enabled\": expected a truth value, found an integer 1"},
      {"{'enabled': null}", "expected a truth value, found null"},
      {"{'slot': 'Head'}", "expected an integer, found a text"},
      {"{'slot': 256}", "expected an integer from 0 to 255"},
      {"{'scale': '1'}", "expected a number, found a text"},
      {"{'first': null}", "expected an object, found null"},
      {"{'first': {'level': 1.0}}", "\"level\": expected an integer, found a real number 1.0"},
      {"{'first': {'rarity': 3}}", "\"rarity\": expected a known number"},
      {"{'items': []}", "expected an object, found an array"},
      {"{'others': {}}", "expected an array, found an object"},
      {"{'trigger': {'frame': 1}}", "expected \"__type__\""},
      {"{'trigger': {'__value__': {}, '__type__': 'Test.FrameTrigger'}}", "expected \"__type__\""},
      {"{'trigger': {'__type__': 'Test.Nothing', '__value__': {}}}", "'Test.Nothing'"},
      {"{'trigger': {'__type__': 'Test.Event', '__value__': {}}}", "'Test.Event'"},
      {"{'trigger': {'__type__': ', Game', '__value__': {}}}", "expected the name of a type"},
      {"{'trigger': {'__type__': 'Test.FrameTrigger'}}", "expected \"__value__\""},
      {"{'trigger': {'__type__': 'Test.FrameTrigger', 'x': {}}}", "\"x\": expected the member \"__value__\""},
      {"{'trigger': {'__type__': 'Test.FrameTrigger', '__value__': {}, 'y': 1}}", "\"y\": expected the end"},
      {"{'__type__': 'Test.FrameTrigger', '__value__': {}}", "'Test.FrameTrigger'"},
  };
  for (const auto& [text, expected] : cases) {
    EXPECT_THAT(FailureOf<Event>(text), HasSubstr(std::string(expected))) << text;
  }
  // A hint around the outermost record is accepted if it names that record, and what follows the
  // first comma of the name is ignored. The last case above shows the refusal of another record's
  // name.
  EXPECT_EQ(FailureOf<Event>("{'__type__': 'Test.Event, Any, More', '__value__': {}}"), "");
}

TEST_F(Json, SurvivesAnyDamage) {
  // Holds many forms at once, such as escapes, a surrogate pair, both kinds of quotes and
  // comments, so that the damage below strikes in the middle of each.
  const std::string valid =
      R"({"x": [-2.5e+3, 'c\u00e9\uD83D\uDE00é'], /* x */ "enabled": true, "slot": 1, "scale": 1e2, // y
          "items": {"a": {"level": 12}}, "best": null,
          "trigger": {"__type__": "Test.FrameTrigger, Game", "__value__": {"frame": 1.5}}})";
  // Whether a damaged text can be read doesn't matter here. It may succeed or throw a
  // JsonException, but another exception fails the test.
  const auto tryToRead = [](std::string_view text) {
    // A copy of the exact size, so that the sanitizers see a step over the end.
    const std::vector<char> exact(text.begin(), text.end());
    try {
      ReadJson<Event>({exact.data(), exact.size()});
    } catch (const JsonException&) {
    }
  };
  EXPECT_EQ(FailureOf<Event>(valid), "");
  for (std::size_t i = 0; i < valid.size(); ++i) {
    // Cuts the text at each position and tries both the part before and the part after it.
    tryToRead(valid.substr(0, i));
    tryToRead(valid.substr(i));
    // The literal's closing zero takes part.
    for (const char byte : "\n \"'\\/*{}[],:-+.019eun\x80\xE0\xFF") {
      std::string damaged = valid;
      damaged[i] = byte;
      tryToRead(damaged);
    }
  }
}

TEST_F(Json, WritesFloatsInBothForms) {
  // Data uses the fewest digits that identify the float, Save the digits of the same value as a
  // double, so 0.1f becomes 0.10000000149011612. The switch to exponents differs too: 16777216 has
  // one in Data but not in Save. As a double, 1e15f is 999999986991104, just below 1e15, and stays
  // plain in Save.
  struct {
    float value;
    std::string_view data;
    std::string_view save;
  } const cases[] = {
      {0, "0.0", "0.0"},
      {1, "1.0", "1.0"},
      {-2.5f, "-2.5", "-2.5"},
      {0.1f, "0.1", "0.10000000149011612"},
      {0.0001f, "0.0001", "9.9999997473787516E-05"},
      {0.00001f, "1E-05", "9.9999997473787516E-06"},
      {1234567, "1234567.0", "1234567.0"},
      {16777216, "1.6777216E+07", "16777216.0"},
      {1e15f, "1E+15", "999999986991104.0"},
      {1e20f, "1E+20", "1.0000000200408773E+20"},
  };
  for (const auto& [value, data, save] : cases) {
    EXPECT_EQ(WriteJson(value, JsonFormat::Data), data);
    EXPECT_EQ(WriteJson(value, JsonFormat::Save), save);
  }
  EXPECT_EQ(WriteJson(0.1, JsonFormat::Data), "0.1");
  EXPECT_EQ(WriteJson(0.1, JsonFormat::Save), "0.1");
  // The double is exactly 1e15 and gets the exponent that the float just misses.
  EXPECT_EQ(WriteJson(1e15, JsonFormat::Save), "1E+15");
}

TEST_F(Json, FloatsComeBackExactly) {
  std::uint32_t bits = 1;
  for (int i = 0; i < 20'000; ++i) {
    // The unsigned product wraps around at 32 bits, which is well defined. With a fixed start,
    // each run tests the same patterns.
    bits = bits * 1664525 + 1013904223;
    const float value = std::bit_cast<float>(bits);
    // Some patterns stand for infinity or NaN, which WriteJson refuses.
    if (!std::isfinite(value)) continue;
    for (const JsonFormat& format : {JsonFormat::Data, JsonFormat::Save}) {
      const std::string text = WriteJson(value, format);
      ASSERT_EQ(ReadJson<float>(text), value) << text;
      // A point or an exponent marks the text as a real number, even for a whole value such as
      // 1.0.
      ASSERT_NE(text.find_first_of(".E"), std::string::npos) << text;
    }
  }
}

TEST_F(Json, WritesTextsInAscii) {
  EXPECT_EQ(WriteJson(std::string("a/'\"\\\n\r\t\f\b\x01\x7F é€😀"), JsonFormat::Save),
            R"("a/'\"\\\n\r\t\f\b\u0001\u007F \u00E9\u20AC\uD83D\uDE00")");
  // A broken name must not keep a profile from being saved.
  EXPECT_EQ(WriteJson(std::string("a\xFF"), JsonFormat::Save), R"("a\uFFFD")");
}

TEST_F(Json, RefusesNumbersWithoutAForm) {
  EXPECT_THROW(WriteJson(std::numeric_limits<float>::quiet_NaN(), JsonFormat::Data), JsonException);
  EXPECT_THROW(WriteJson(std::numeric_limits<double>::infinity(), JsonFormat::Save), JsonException);
}

TEST_F(Json, BoundsTheDepthOfRecords) {
  // Builds the chain from its end: each round wraps what exists so far, so the innermost record
  // holds the null.
  const auto chain = [](int length) {
    std::unique_ptr<Trigger> top;
    for (int i = 0; i < length; ++i) {
      auto outer = std::make_unique<ChainTrigger>();
      outer->next = std::move(top);
      top = std::move(outer);
    }
    return top;
  };
  // The null at the end is one level more. What can be written can be read, hints and all.
  const std::string deepest = WriteJson(chain(100), JsonFormat::Data);
  EXPECT_NO_THROW(ReadJson<ChainTrigger>(deepest));
  EXPECT_THROW(WriteJson(chain(101), JsonFormat::Data), JsonException);
}

// Checks both directions: the value gives exactly this text, and the text gives an equal value.
template <class T>
void ExpectForm(const T& value, std::string_view text) {
  EXPECT_EQ(WriteJson(value, JsonFormat::Data), text);
  EXPECT_TRUE(ReadJson<T>(text) == value) << text;
}

TEST_F(Json, KnowsTheFormsOfMathValues) {
  ExpectForm(glm::vec2(1, 2), R"({"x":1.0,"y":2.0})");
  ExpectForm(glm::vec3(1, 2, 3), R"({"x":1.0,"y":2.0,"z":3.0})");
  ExpectForm(glm::vec4(1, 2, 3, 4), R"({"x":1.0,"y":2.0,"z":3.0,"w":4.0})");
  // The constructor of glm::quat takes w first, so the 4 comes last in the text.
  ExpectForm(glm::quat(4, 1, 2, 3), R"({"x":1.0,"y":2.0,"z":3.0,"w":4.0})");
  ExpectForm(glm::ivec2(1, -2), R"({"x":1,"y":-2})");
  ExpectForm(Color::YELLOW, R"({"r":1.0,"g":0.92,"b":0.016,"a":1.0})");
  ExpectForm(Color32(1, 2, 3, 255), R"({"r":1,"g":2,"b":3,"a":255})");
  ExpectForm(Rect{1, 2, 3, 4}, R"({"x":1.0,"y":2.0,"width":3.0,"height":4.0})");
  ExpectForm(Bounds{glm::vec3(1), glm::vec3(2)},
             R"({"center":{"x":1.0,"y":1.0,"z":1.0},"size":{"x":2.0,"y":2.0,"z":2.0}})");
  ExpectForm(
      Curve{{{0, 1}, {2, 3}}, WrapMode::Clamp, WrapMode::Loop},
      R"({"keys":[{"time":0.0,"value":1.0},{"time":2.0,"value":3.0}],"preWrapMode":0,"postWrapMode":1})");
  // Tangents aren't part of a curve's form, so the one in the text is skipped as an unknown name.
  EXPECT_EQ(ReadJson<Curve>("{'keys': [{'time': 1, 'inTangent': 5}]}").keys[0].inTangent, 0);
}

TEST_F(Json, CopiesShareNothing) {
  struct Holder {
    void Members(MemberList& members) {
      members("event", event);
      members("curve", curve);
    }
    Event event;
    Curve curve;
  };
  Holder from{MakeEvent(), Curve::Linear(0, 0, 1, 1)};
  Holder to;
  Mapping<Holder>::Copy(from, to);
  EXPECT_EQ(WriteJson(to, JsonFormat::Data), WriteJson(from, JsonFormat::Data));
  // The copy owns a new record with equal content, not a second pointer to the same one.
  EXPECT_NE(to.event.others[0], from.event.others[0]);
  // The text compared above leaves out tangents, so the curves are also compared directly.
  EXPECT_EQ(to.curve, from.curve);
}

TEST_F(Json, ANameStandsForOneRecord) {
  // Inherits FrameTrigger's TypeName and so claims a name already taken by another record. Adding
  // the same record twice is accepted, but this is refused.
  struct Impostor : FrameTrigger {};
  EXPECT_THROW(RecordTypes<Trigger>::Add<Impostor>(), ArgumentException);
}

}  // namespace
}  // namespace Engine
