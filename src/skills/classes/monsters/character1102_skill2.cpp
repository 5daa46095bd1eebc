/*
 * Keeps up a shield with a limited number of blocks. The cast fills the caster's ShieldBlock stat,
 * launches hand the block direction to the projectiles through template args, and each successful
 * block triggers a follow-up event. Once the stat is used up, the shield's renderer is disabled
 * and the guard break event is triggered.
 */
#include "skills/classes/monsters/character1102_skill2.h"

#include "engine/json/member_list.h"
#include "entity_world/model/game_object_component.h"
#include "game_data/stats/stats_component.h"
#include "projectiles/projectile_template_args.h"
#include "skills/classes/parts/character_queries.h"
#include "skills/config/skill_frame_config.h"
#include "skills/framework/character.h"

namespace Skills {

void Character1102Skill2::Info::Members(Engine::MemberList& members) {
  members("blockCount", blockCount);
  members("blockDirection", blockDirection);
  members("eventId", eventId);
  members("eventIdGuardBreak", eventIdGuardBreak);
  members("shieldName", shieldName);
}

ProjectileComponent::BlockDirection Character1102Skill2::Info::ShowBlockDirection() const {
  return ParseEnum<ProjectileComponent::BlockDirection>(blockDirection);
}

Character1102Skill2::Character1102Skill2(const SkillDependencies& given)
    : DefaultSkill(given),
      info(given.skillConfig->Extras<Info>()),
      shieldBlock(StatsOf(given.caster, StatsType::ShieldBlock)) {}

void Character1102Skill2::OnCast(Character& character) {
  // Charges are filled only while the stat has no modifier. With a blockCount of 3 the first cast
  // adds 3, and a recast while that modifier is there adds nothing.
  if (shieldBlock.ShowModifierCount() == 0) {
    shieldBlock.AddModifier(StatsModifierOperator::Addition, static_cast<float>(info.blockCount));
  }
  DefaultSkill::OnCast(character);
}

Skill::Projectiles Character1102Skill2::LaunchProjectiles(const Event& event) {
  const auto args = std::make_shared<TemplateArgs>();
  args->SetEntry(TemplateArgsName::Projectile_BlockDirection, info.ShowBlockDirection());
  // Stored before the base launches the event, so the direction is there when it does.
  argsByBaseEvent[event] = args;
  return DefaultSkill::LaunchProjectiles(event);
}

void Character1102Skill2::OnSuccessulShieldBlock(ProjectileComponent&) {
  TriggerEventWithId(info.eventId);
  // Read after the block event, since the skill's events take the charges off. If that brings 1
  // down to 0, the shield breaks on this very hit.
  if (shieldBlock.BakedIntValue() <= 0) BreakShield();
}

void Character1102Skill2::BreakShield() {
  // The cast is by reference, so an entity with another kind of game object component makes it
  // throw instead of giving null.
  auto& body = dynamic_cast<GameObjectComponent&>(Caster().Entity().Require<EntityGameObjectComponent>());
  body.DisableRendererComponent(info.shieldName);
  TriggerEventWithId(info.eventIdGuardBreak);
}

}  // namespace Skills
