/*
 * Checks that preloading a character with its skills fetches what they need, reports progress, and
 * fails with the path of a missing file. The fixture writes a small set of assets into the test's
 * own folder: a character, an effect, two skills that show it, and the shared combat configs. The
 * tests start the load and run frames until it has settled, then look at the configs or at the
 * reason for the failure.
 */
#include "skills/preload/resource_preload.h"

#include "engine/scene/template.h"
#include "modifiers/base/interaction.h"
#include "modifiers/base/wall_hit_config.h"
#include "skills/config/actions/vfx_action.h"
#include "skills/config/config_records.h"
#include "skills/config/flashing_color_config.h"
#include "skills/config/skill_frame_config.h"
#include "support/application_test.h"

namespace Skills {
namespace {

class ResourcePreloadTest : public ApplicationTest {
 protected:
  ResourcePreloadTest() {
    // The record types have to be known by name before a load, because the files written below
    // name their type in '__type__'.
    NameConfigRecords();
    Engine::RecordTypes<Engine::DataAsset>::Add<Modifiers::ModifiersInteractionConfig>();
    Engine::RecordTypes<Engine::DataAsset>::Add<Modifiers::WallHitConfigContainer>();

    WriteAsset("Characters/Group_2/1/2_1.template", "{}");
    WriteAsset("Effect/Slash.template", "{}");
    WriteSkill("2_Skill1_1");
    WriteSkill("2_Skill2_1");
    // Writes one file for each modifier type in use, since a single missing one makes the whole
    // load fail.
    for (const auto type : Modifiers::ModifiersInteractionConfig::modifierTypesToUse) {
      WriteRecord(Modifiers::ModifiersInteractionConfig::ResourcePath(type), "ModifiersInteractionConfig");
    }
    WriteRecord(FlashingColorConfig::ResourcePath, "FlashingColorConfig");
    WriteRecord(Modifiers::WallHitConfigContainer::ResourcePath, "WallHitConfigContainer");
  }

  void WriteRecord(const std::string& path, std::string_view type, std::string_view value = "{}") const {
    // Doubled braces come out as single ones. The value is passed as an argument, so its own
    // braces are not taken for placeholders.
    WriteAsset(path + ".asset", fmt::format("{{'__type__': '{}', '__value__': {}}}", type, value));
  }

  // Shows the slash, twice.
  void WriteSkill(const std::string& id) const {
    const std::string slash =
        "{'action': {'__type__': 'Zevo.Combat.Skills.Events.Actions.VfxAction', '__value__': {'baseVfx': "
        "{'__type__': 'Zevo.Combat.Skills.Events.Actions.VfxAction+SpawnTemplateVfx', '__value__': "
        "{'vfxPath': 'Effect/Slash'}}}}}";
    // Both events sit in one phase and name the same template, which shows that a path used twice
    // is filled in for each action.
    WriteRecord("Characters/Group_2/SkillConfig/Active/" + id, "SkillFrameConfig",
                fmt::format("{{'events': [{{'events': [{}, {}]}}]}}", slash, slash));
  }

  const CharacterId monster{2, 1};
  const std::vector<SkillId> skills{SkillId("2_Skill1_1"), SkillId("2_Skill2_1")};
};

TEST_F(ResourcePreloadTest, EveryActionGetsWhatItShowsAndProgressIsToldInOrder) {
  std::vector<float> progress;
  const auto done = ResourcePreload::Load({monster, skills}, [&](float part) { progress.push_back(part); });
  RunFrames(60);
  ASSERT_TRUE(done.IsResolved());
  // Five equal steps, rising and ending at exactly 1; a step told twice or out of order would
  // break the comparison.
  EXPECT_EQ(progress, (std::vector<float>{0.2f, 0.4f, 0.6f, 0.8f, 1}));

  // At once, and whatever is asked for: the character has its skills.
  std::vector<std::string> loaded;
  // No frame runs between this call and the check of the names, so the callback has to be called
  // immediately. The empty list of skills still yields both that were loaded before.
  ResourcePreload::LoadSkillConfigs(monster, {}).Then([&](const ResourcePreload::SkillConfigs& configs) {
    for (const auto& [skillId, config] : configs) {
      loaded.push_back(skillId.StringValue());
      for (const auto& event : config->eventCollection.at(0).events) {
        const auto& vfx = dynamic_cast<SpawnTemplateVfx&>(*dynamic_cast<VfxAction&>(*event->action).baseVfx);
        // Compares with what the resources return for the path, so the action must hold that same
        // template and not one of its own.
        EXPECT_EQ(vfx.ShowVfxTemplate(), Engine::Resources::Current().Load("Effect/Slash"));
      }
    }
  });
  EXPECT_EQ(loaded, (std::vector<std::string>{"2_Skill1_1", "2_Skill2_1"}));
}

TEST_F(ResourcePreloadTest, WhateverIsMissingEndsTheLoad) {
  for (const std::string missing :
       {"Characters/Group_2/1/2_1.template", "Characters/Group_2/SkillConfig/Active/2_Skill2_1.asset",
        "Effect/Slash.template", "Config/Combat/ModiferInteraction/Ragdoll.asset",
        "Config/Combat/Vfx/OnHitFlashingColor.asset", "Config/Combat/Modifiers/WallHit.asset"}) {
    SCOPED_TRACE(missing);
    // Begins each round with a fresh application, since a resource kept from the round before
    // would hide the missing file.
    Restart();
    // Moved aside and not deleted, so that it can be put back before the next round takes away
    // another file.
    std::filesystem::rename(assets / missing, assets / "away");
    std::string reason;
    ResourcePreload::Load({monster, skills}).Catch([&](const std::exception_ptr& failure) {
      reason = Engine::Describe(failure).message;
    });
    RunFrames(60);
    std::filesystem::rename(assets / "away", assets / missing);
    // The message names the path without its extension: for "Effect/Slash.template" it is
    // 'Effect/Slash'.
    EXPECT_EQ(reason,
              fmt::format("Resource with path '{}' does not exist", missing.substr(0, missing.find('.'))));
  }
}

}  // namespace
}  // namespace Skills
