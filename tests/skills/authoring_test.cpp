/*
 * Checks two authoring aids: listing a model's joints by name, and writing a collection of
 * modifier presets out and reading it back.
 */
#include "engine/scene/scene_object.h"
#include "modifiers/families/control/stagger.h"
#include "modifiers/modifier_records.h"
#include "skills/authoring/modifier_preset_collection_config.h"
#include "skills/authoring/skill_event_frame_config.h"
#include "support/application_test.h"

namespace Skills {
namespace {

using AuthoringTest = ApplicationTest;

TEST_F(AuthoringTest, AModelsJointsAreThoseBelowAllJoint) {
  Engine::SceneObject& model = Engine::NewObject("Model");
  const auto& config = model.Add<ActiveSkillEventFrameConfig>();
  EXPECT_TRUE(config.BoneNames().empty());

  Engine::SceneObject& root = Engine::NewObject("All_joint", &model);
  Engine::SceneObject& chest = Engine::NewObject("Chest", &root);
  Engine::NewObject("Head", &chest);
  // An inactive object is left out. The others are listed from the root down, each branch to its
  // end before the next one, so Head comes before Foot.
  Engine::NewObject("Off", &chest).SetActive(false);
  Engine::NewObject("Foot", &root);
  EXPECT_EQ(config.BoneNames(), (std::vector<std::string>{"All_joint", "Chest", "Head", "Foot"}));

  // An unknown name is logged as an error and doesn't throw; Head exists and leaves no line.
  config.VerifyBoneNames({"Head", "Tail"});
  EXPECT_EQ(TakeLog(), std::vector<std::string>{"error: Bone name 'Tail' is not existed"});
}

TEST_F(AuthoringTest, PresetsKeepTheirIdsAndKindsInTheirFile) {
  using Config = ModifierPresetCollectionConfig;
  Modifiers::NameRecords();
  Config config;
  for (int i = 0; i < 2; ++i) config.presetCollection.Add(std::make_shared<Config::Preset>());
  // The empty entry doesn't survive the round trip, so two presets come back. The first never had
  // its modifier set and returns as Stagger, the default.
  config.presetCollection.Add(nullptr);
  config.presetCollection.presets[1]->modifierConfig = std::make_shared<Modifiers::StunModifierConfig>();
  config.SerializePresetCollection();

  config.presetCollection = {};
  config.DeserializePresetCollection();
  const auto& presets = config.presetCollection.presets;
  ASSERT_EQ(presets.size(), 2u);
  EXPECT_EQ(presets[1]->ToString(), "Id: '2' Name: ''");
  EXPECT_EQ(presets[0]->modifierConfig->modifierType, "Stagger");
  EXPECT_EQ(presets[1]->modifierConfig->modifierType, "Stun");
}

}  // namespace
}  // namespace Skills
