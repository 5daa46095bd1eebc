#include "engine/scene/scene_object.h"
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
  Engine::NewObject("Off", &chest).SetActive(false);
  Engine::NewObject("Foot", &root);
  EXPECT_EQ(config.BoneNames(), (std::vector<std::string>{"All_joint", "Chest", "Head", "Foot"}));

  config.VerifyBoneNames({"Head", "Tail"});
  EXPECT_EQ(TakeLog(), std::vector<std::string>{"error: Bone name 'Tail' is not existed"});
}

}  // namespace
}  // namespace Skills
