/*
 * Plays the hero by polling: Play subscribes to the run's input, and each poll makes PressButtons
 * choose one course, in the order of finishing a boss, evading, healing, waiting out an evasion,
 * fighting and running right. What he sees comes back as a way relative to the hero, whose sign
 * gives the direction to run. The time since the last evasion and the offer to finish are the
 * state that steers this choice from one poll to the next.
 */
#include "support/scripted_player.h"

#include <fmt/format.h>

#include "character_control/hero_state_machine.h"
#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "dungeon/run/logic_interface.h"
#include "engine/core/random.h"
#include "entity_world/entities/entity_group.h"
#include "entity_world/movement/movement_component.h"
#include "entity_world/promise_world.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/damage_system.h"
#include "modifiers/damage/die_system.h"
#include "modifiers/damage/health_component.h"
#include "projectiles/flight/projectile_movement_component.h"
#include "projectiles/projectile_component.h"
#include "skills/binding/equipped_skills_component.h"
#include "skills/binding/skill_component.h"
#include "skills/config/skill_frame_config.h"

namespace {

// Also the earliest moment at which he evades a blow, and the least age of a projectile that he
// notices; doubled, it spaces his attempts to finish a boss.
constexpr float REACTION = 0.3f;   // seconds from what he sees to what he does
constexpr float HASTE = 0.15f;     // so long before a blow he sets off
// Blows are decided by a random draw, projectiles by their ids.
constexpr float ATTENTION = 0.6f;  // so much of what comes at him he tries to evade
constexpr float REACH = 1.7f;      // of his blade
constexpr float PATIENCE = 0.8f;   // seconds from an evasion until the blow has gone by

// The others are the runes and the blood that monsters leave to him.
bool IsHostile(const Entity& monster) {
  return monster.Require<StatsComponent>().BasicStatsFromConfig().ShowRole() != EntityRole::Environment;
}

bool IsOpponent(const Entity& monster) {
  return IsHostile(monster) && monster.Require<HealthComponent>().IsAlive();
}

bool IsBlow(SkillCategory category) {
  return category == SkillCategory::Skill || category == SkillCategory::DashAttack ||
         category == SkillCategory::NormalAttack;
}

struct Blow {
  float time;   // from its cast until it strikes, in seconds
  float reach;  // how far it can be felt
};

// As he has learned by now. What isn't on a skill's timeline comes late and from afar.
Blow Recall(const Entity& monster, const SkillId& id) {
  const auto& equipped = monster.Require<Skills::EquippedSkillsComponent>().EquippedSkills();
  for (const auto& skill : equipped.Actives()) {
    if (!(skill->SkillId() == id)) continue;
    // Just the front element is looked at, so the collection must not be empty.
    const Skills::EventCollection& events = skill->SkillConfig()->eventCollection.front();
    for (const auto& event : events.FindEvents(Skills::ActionType::CastProjectile)) {
      const auto* const moment = dynamic_cast<const Skills::TimelineTrigger*>(event->trigger.get());
      // The cast gives null for other kinds of trigger, and those events are passed over. The
      // first one on the timeline decides.
      if (moment != nullptr) return {moment->ShowScaledFrameInSeconds(), 5};
    }
  }
  return {1.3f, 9};
}

LogicInterface& Dungeon() { return **Logic::instance; }

}  // namespace

void ScriptedPlayer::Play() {
  isFinishOffered = false;
  // After the pad, which takes everything back in each frame that isn't pressed there.
  Dungeon().OnInputPolling().Subscribe([self = Engine::Ref(*this)](float dt) {
    if (self && Dungeon().EntityToControl() != nullptr) self->PressButtons(dt);
  });
  // This just sets the flag, and the next poll acts on it. Play alone takes it back, so after the
  // first offer he does nothing but try to finish.
  DamageSystem::Instance().DieSystem().finishOffered.Subscribe([self = Engine::Ref(*this)] {
    if (self) self->isFinishOffered = true;
  });
}

void ScriptedPlayer::PressButtons(float dt) {
  if (Hero().Require<HealthComponent>().IsDead()) return;
  sinceEvasion += dt;
  if (isFinishOffered) return FinishBoss(dt);
  Buttons().StopSkill();
  // For 0.8 seconds after an evasion Evade declines and healing is still tried, but fighting or
  // running on would turn him back into the blow. As sinceEvasion starts at 0, he also holds still
  // like this at the start.
  if (Evade(dt) || Heal() || sinceEvasion < PATIENCE) return;
  const Target target = FindNearestMonster();
  if (target.isThere) return Fight(target);
  Run(1);
}

std::string ScriptedPlayer::DescribeScene() {
  std::string scene;
  // Whoever has health must also have movement, a state machine and skills here, since each is
  // required.
  Dungeon().World().VisitEntities(Aspect::All<HealthComponent>(), [&](const Entity* fighter) {
    const glm::vec2 place = fighter->Require<MovementComponent>().Position();
    const auto& control = fighter->Require<HeroStateMachines::HeroStateMachineComponent>();
    scene += fmt::format("{} is at {:.1f}, {:.1f} in {} with {} left\n",
                         fighter->Require<Skills::SkillComponent>().Character().CharacterId().StringValue(),
                         place.x, place.y, control.HeroStateMachine().GetCurrentStateName(),
                         fighter->Require<HealthComponent>().Health());
  });
  return scene;
}

// ---- what he does ----

void ScriptedPlayer::FinishBoss(float dt) {
  sinceFinish += dt;
  // Counted from the first poll after the offer: he casts after 0.6 seconds and again every 0.6
  // seconds, in case a cast didn't finish the boss.
  if (sinceFinish < REACTION * 2) return;
  sinceFinish = 0;
  DamageSystem::Instance().DieSystem().CastFinishSkill();
}

bool ScriptedPlayer::Evade(float dt) {
  if (sinceEvasion < PATIENCE) return false;
  const float wayOut = WayOutOfBlow(dt);
  // A blow goes before a projectile, which isn't even looked for then. 0 stands for no danger in
  // both.
  const float way = wayOut != 0 ? wayOut : WayThroughProjectile();
  if (way == 0) return false;
  sinceEvasion = 0;
  // The direction is set first, so that the dash has one to follow.
  Run(way);
  Buttons().StartDash();
  return true;
}

void ScriptedPlayer::Fight(const Target& target) {
  if (std::abs(target.way.x) > REACH) return Run(target.way.x);
  const bool faces = (target.way.x < 0) == (Character().FacingDirection() == Direction::Left);
  // Within 0.3 he strikes without turning; otherwise a monster almost on his spot would have him
  // swing round with each small step.
  if (!faces && std::abs(target.way.x) > 0.3f) Run(target.way.x);
  // For a target higher than 1.8 he jumps first and strikes once he is in the air; skills are left
  // for targets below that.
  if (target.way.y > 1.8f) {
    if (Character().IsOnGround()) return Buttons().StartJump();
  } else if (CastSkill()) {
    return;
  }
  Buttons().StartComboAttack();
}

bool ScriptedPlayer::Heal() const {
  const SkillId healing(Character().CharacterId().GroupId(), SkillCategory::Healing, 1, 1);
  // At exactly half his health he doesn't heal yet.
  if (Hero().Require<HealthComponent>().Percent() >= 0.5f || !Character().IsSkillCastable(healing))
    return false;
  Buttons().StartSkill(healing);
  return true;
}

bool ScriptedPlayer::CastSkill() {
  const SkillId skill(Character().CharacterId().GroupId(), SkillCategory::Skill, skillToCast, 1);
  if (!Character().IsSkillCastable(skill)) return false;
  Buttons().StartSkill(skill);
  // Drawn anew only after a cast. Until the chosen skill is castable this method returns false,
  // and Fight falls back on the combo attack.
  skillToCast = Engine::Random::Current().Range(1, 4);
  return true;
}

void ScriptedPlayer::Run(float way) const {
  Buttons().SetRunDirection(way < 0 ? Direction::Left : Direction::Right, false);
  Buttons().StartRun();
}

// ---- what he sees ----

ScriptedPlayer::Target ScriptedPlayer::FindNearestMonster() const {
  Target nearest;
  const auto consider = [&](const Entity* monster) {
    if (!IsOpponent(*monster)) return;
    const glm::vec2 way = monster->Require<MovementComponent>().Position() - Place();
    // Nearness is measured sideways alone: a monster 1 away and 3 up comes before one 2 away on
    // the ground. Of two equally near, the first visited stays.
    if (!nearest.isThere || std::abs(way.x) < std::abs(nearest.way.x)) nearest = {way, true};
  };
  Dungeon().World().VisitEntitiesByGroup(EntityGroup::GROUP_B, EntityType::Creature, consider);
  return nearest;
}

// Away from who stands, and through below who swoops down.
float ScriptedPlayer::WayOutOfBlow(float dt) const {
  float found = 0;
  const auto consider = [&](const Entity* monster) {
    if (!IsOpponent(*monster)) return;
    const glm::vec2 way = monster->Require<MovementComponent>().Position() - Place();
    const Skills::Character& character = monster->Require<Skills::SkillComponent>().Character();
    const auto cast = character.ShowChannelingSkillId();
    if (!cast || !IsBlow(cast->Category())) return;
    const Blow blow = Recall(*monster, *cast);
    const auto skill = character.FindOngoingSkill(*cast);
    if (std::abs(way.x) > blow.reach || skill == nullptr) return;
    // A blow at 1.3 seconds is answered at 1.15. One at 0.35 would give 0.2, which is raised to
    // 0.3, as he can't react sooner.
    const float moment = std::max(blow.time - HASTE, REACTION);
    // The window is as wide as one poll, so a cast gets about one draw. Drawing in every poll
    // would let him evade nearly everything. A moment that falls into the wait after an evasion
    // goes by unseen.
    const bool isJustSeen = skill->Elapsed() >= moment && skill->Elapsed() < moment + dt;
    if (!isJustSeen || Engine::Random::Current().Value() >= ATTENTION) return;
    // A monster on the left that stands gives 1, away from it; on the left and more than 1 above
    // it gives -1, through beneath it. The right side mirrors this. With several blows at once,
    // the last one visited decides.
    found = (way.x < 0) == (way.y > 1) ? -1.0f : 1.0f;
  };
  Dungeon().World().VisitEntitiesByGroup(EntityGroup::GROUP_B, EntityType::Creature, consider);
  return found;
}

float ScriptedPlayer::WayThroughProjectile() const {
  float found = 0;
  const auto consider = [&](const Entity* entity) {
    const auto& projectile = entity->Require<ProjectileComponent>();
    // The parent is tested for null before its group and entity are read. Projectiles without one
    // are ignored, as are those of his own group and of the environment.
    if (projectile.AgeInSeconds() < REACTION || !projectile.ParentCharacter() ||
        projectile.ParentCharacter()->Group() == Character().Group() ||
        !IsHostile(projectile.ParentCharacter()->Entity())) {
      return;
    }
    const glm::vec2 way = entity->Require<ProjectileMovementComponent>().Position() - Place();
    // The id decides instead of a draw, so the answer stays the same in each frame: an id ending
    // in 3 is seen, one ending in 8 isn't.
    const bool isSeen = static_cast<float>(entity->UniqueId() % 10) < ATTENTION * 10;
    // He goes towards the projectile, to pass through it: one at -1.5 gives -1.
    if (isSeen && std::abs(way.x) < 2 && std::abs(way.y) < 2.5f) found = way.x < 0 ? -1.0f : 1.0f;
  };
  Dungeon().World().VisitEntities(Aspect::All<ProjectileComponent>(), consider);
  return found;
}

// ---- who he is ----

Entity& ScriptedPlayer::Hero() const { return *Dungeon().EntityToControl(); }

// Looked up afresh on each call, so no reference to the hero is kept from one poll to the next.
Skills::Character& ScriptedPlayer::Character() const {
  return Hero().Require<Skills::SkillComponent>().Character();
}

HeroStateMachines::DefaultUserInput& ScriptedPlayer::Buttons() const {
  return Hero().Require<HeroStateMachines::HeroStateMachineComponent>().UserInput();
}

glm::vec2 ScriptedPlayer::Place() const { return Hero().Require<MovementComponent>().Position(); }
