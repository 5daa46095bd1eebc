/*
 * Collects the joint names of a model by walking its scene objects, and checks given names against
 * them.
 */
#include "skills/authoring/skill_event_frame_config.h"

#include "engine/scene/scene_object.h"
#include "foundation/dlog.h"

namespace Skills {
namespace {

void AddNamesBelow(const Engine::SceneObject& joint, std::vector<std::string>& names) {
  for (std::size_t i = 0; i < joint.ChildCount(); ++i) {
    const Engine::SceneObject& child = joint.Child(i);
    // An inactive joint is left out together with everything below it.
    if (!child.IsActive()) continue;
    names.push_back(child.name);
    AddNamesBelow(child, names);
  }
}

}  // namespace

SkillConfig::SkillConfig() {
  skillClassName.clear();
  lifetimeInSeconds = 0;
}

std::vector<std::string> SkillEventFrameConfig::BoneNames() const {
  // The root must be the first child and bear exactly this name. Otherwise the list is empty, and
  // VerifyBoneNames logs every name it is given.
  if (Object().ChildCount() == 0 || Object().Child(0).name != "All_joint") return {};
  std::vector<std::string> names{"All_joint"};
  AddNamesBelow(Object().Child(0), names);
  return names;
}

void SkillEventFrameConfig::VerifyBoneNames(const std::vector<std::string>& names) const {
  const std::vector<std::string> known = BoneNames();
  for (const std::string& name : names) {
    if (std::find(known.begin(), known.end(), name) != known.end()) continue;
    DLog::LogError(fmt::format("Bone name '{0}' is not existed", name));
  }
}

}  // namespace Skills
