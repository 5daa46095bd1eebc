/*
 * Covers a mixed set of helpers: localised character names, searching a tree of scene objects, the
 * shared Handles object, conversion between text and ASCII bytes, and MD5 digests. The tests that
 * need assets or scene objects run inside a test application, the others stand alone.
 */
#include "foundation/utils.h"

#include "engine/localization/localization.h"
#include "foundation/scene/handles.h"
#include "foundation/scene/util_method.h"
#include "foundation/text/md5.h"
#include "support/application_test.h"

namespace {

struct UtilsTest : ApplicationTest {};

TEST_F(UtilsTest, CharactersGoByTheirLocalisedNameOrItsKey) {
  WriteAsset("Localization/English.json", R"({"CHARACTER_1_1_NAME": "Ada"})");
  Engine::Localization::Current().SetLanguage("English");
  EXPECT_EQ(Utils::GetCharacterName(CharacterId(1, 1)), "Ada");
  // Has no entry in the language file, so the key itself comes back.
  EXPECT_EQ(Utils::GetCharacterName(CharacterId(2, 11)), "CHARACTER_2_11_NAME");
}

TEST_F(UtilsTest, NamedDescendantsAreFoundNearestFirst) {
  Engine::SceneObject& body = Engine::NewObject("body");
  Engine::SceneObject& arm = Engine::NewObject("arm", &body);
  // Created first but one level deeper than the other weapon, so a search that went down each
  // branch in turn would find this one and fail the test.
  Engine::NewObject("weapon", &arm);
  Engine::SceneObject& hand = Engine::NewObject("hand", &arm);
  Engine::SceneObject& weapon = Engine::NewObject("weapon", &body);
  EXPECT_EQ(UtilMethod::FindDeepChild(body, "weapon"), &weapon);
  EXPECT_EQ(UtilMethod::FindDeepChild(body, "hand"), &hand);
  // The search covers descendants only, never the object it starts from.
  EXPECT_EQ(UtilMethod::FindDeepChild(body, "body"), nullptr);
}

TEST_F(UtilsTest, HandlesComeBackWhenTheirObjectHasGone) {
  // The instance is tied to a scene object that can be destroyed from outside, and the next call
  // has to make a new one instead of returning the old.
  Engine::DestroyImmediate(Handles::Instance().Object());
  EXPECT_EQ(&Handles::Instance(), &Handles::Instance());
  EXPECT_EQ(Handles::Instance().Object().name, "Handles");
}

TEST(Utils, BytesAreAscii) {
  // The accented letter takes two bytes in UTF-8 but yields one question mark, so the conversion
  // goes by characters.
  EXPECT_EQ(Utils::GetBytes("aé"), (std::vector<std::uint8_t>{'a', '?'}));
  EXPECT_EQ(Utils::GetString({'a', 0xE9}), "a?");
}

TEST(Utils, MD5GivesThePublishedDigests) {
  EXPECT_EQ(Utils::MD5(""), "d41d8cd98f00b204e9800998ecf8427e");
  EXPECT_EQ(Utils::MD5("message digest"), "f96b697d7cb7938d525a2f31aaf161d0");
  EXPECT_EQ(Utils::MD5("12345678901234567890123456789012345678901234567890123456789012345678901234567890"),
            "57edf4a22be3c955ac49da2e2107b67a");
  // MD5 pads with at least nine bytes to blocks of 64, so 55 bytes still fit into one block and 56
  // need a second. The lengths tried lie on both sides of that and of a full block.
  for (int length = 54; length < 66; ++length) {
    EXPECT_EQ(Utils::MD5(std::string(length, 'a')).size(), 32) << length;
  }
}

}  // namespace
