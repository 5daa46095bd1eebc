/*
 * Runs a finishing blow that lands on targets of one group and hides the UI camera along the way.
 * Hits are filtered before the base skill handles them. The update switches the camera off when
 * the configured frame comes, and OnPreFinish switches it on again.
 */
#include "skills/classes/finish_move_skill.h"

#include "engine/json/member_list.h"
#include "engine/scene/scene_object.h"
#include "skills/config/skill_frame_config.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

void FinishMoveSkill::Info::Members(Engine::MemberList& members) {
  members("distance", distance);
  members("hideUIAt", hideUIAt);
}

FinishMoveSkill::FinishMoveSkill(const SkillDependencies& given)
    : DefaultSkill(given), hidingOfInterface(given.skillConfig->extras.Read<Info>().hideUIAt) {}

void FinishMoveSkill::OnProjectileHitTargets(ProjectileComponent& projectile,
                                             const std::vector<Character*>& hitTargets,
                                             const std::vector<float>& weights,
                                             const std::vector<glm::vec2>& impactPositions) {
  for (std::size_t i = 0; i < hitTargets.size(); ++i) {
    // The lists run in parallel, so a target goes on with the weight and position of its own
    // index. Groups 7, 8, 7 with minor id 7 make two calls to the base, for indices 0 and 2.
    if (hitTargets[i]->CharacterId().GroupId() != ShowSkillId().MinorId()) continue;
    DefaultSkill::OnProjectileHitTargets(projectile, {hitTargets[i]}, {weights[i]}, {impactPositions[i]});
  }
}

void FinishMoveSkill::OnPreFinish(Character& character) {
  DefaultSkill::OnPreFinish(character);
  dependencies.environment.GetUICamera().SetActive(true);  // the boss may not have been the last enemy
}

void FinishMoveSkill::OnUpdate(float) {
  if (hidingOfInterface.Comes(Elapsed())) dependencies.environment.GetUICamera().SetActive(false);
}

}  // namespace Skills
