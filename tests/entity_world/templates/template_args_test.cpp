/*
 * Checks the typed store of arguments that is passed to entity templates. A name carries the type
 * of its value and a text, which appears in error messages. The type decides what a missing entry
 * does: numbers, flags, vectors and enums read as a default, while others, such as CharacterId,
 * throw.
 */
#include "entity_world/templates/template_args.h"

#include <gtest/gtest.h>

#include "entity_world/templates/simple_pool.h"
#include "projectiles/projectile_template_args.h"
#include "support/message_of.h"

namespace {

TEST(TemplateArgsTest, MissingValuesReadAsZeroAndMissingReferencesFail) {
  const TemplateArgs args;
  EXPECT_EQ(args.GetEntry(TemplateArgsName::Level), 0);
  EXPECT_FALSE(args.GetEntry(TemplateArgsName::Debug));
  EXPECT_EQ(args.GetEntry(TemplateArgsName::Position), glm::vec3(0));
  EXPECT_EQ(args.GetEntry(TemplateArgsName::EntityType), EntityType::Undefined);
  // A missing direction reads as Front, so it takes Contains to tell it from a Front that was set.
  EXPECT_EQ(args.GetEntry(TemplateArgsName::Projectile_BlockDirection),
            ProjectileComponent::BlockDirection::Front);
  // Generic because the names differ in type, and GetEntry takes its result type from the name.
  const auto expectFailure = [&](auto name) {
    EXPECT_EQ(MessageOf([&] { args.GetEntry(name); }), fmt::format("Null entry of name: '{}'", name.text));
  };
  expectFailure(TemplateArgsName::CharacterId);
  expectFailure(TemplateArgsName::Group);
  expectFailure(TemplateArgsName::MapColliderBoundaries);
  expectFailure(TemplateArgsName::CharacterGameObjectPool);
  expectFailure(TemplateArgsName::Projectile_HitBoxes);
}

TEST(TemplateArgsTest, KeepsTheLastValueAndRefusesNull) {
  TemplateArgs args;
  args.SetEntry(TemplateArgsName::Level, 0);
  // A stored 0 counts as present, though GetEntry returns the same for a missing level.
  EXPECT_TRUE(args.Contains(TemplateArgsName::Level));
  args.SetEntry(TemplateArgsName::CharacterId, CharacterId(1, 1));
  args.SetEntry(TemplateArgsName::CharacterId, CharacterId(2, 1));
  EXPECT_EQ(args.GetEntry(TemplateArgsName::CharacterId), CharacterId(2, 1));

  EXPECT_EQ(MessageOf([&] { args.SetEntry(TemplateArgsName::MainCharacterData, nullptr); }),
            "Attempt to set null entry of name: 'MainCharacterData'");
  // The refused null leaves no entry behind.
  EXPECT_FALSE(args.Contains(TemplateArgsName::MainCharacterData));
  SimplePool pool;
  args.SetEntry(TemplateArgsName::CharacterGameObjectPool, &pool);
  EXPECT_EQ(args.GetEntry(TemplateArgsName::CharacterGameObjectPool), &pool);

  args.Clear();
  EXPECT_FALSE(args.Contains(TemplateArgsName::Level));
  EXPECT_FALSE(args.Contains(TemplateArgsName::CharacterGameObjectPool));
}

}  // namespace
