/*
 * Leads a boss from its open guard to the hero's finishing move, as a small state machine. Prepare
 * subscribes to the events that tell who hero and boss are and when the boss is hit. The trigger
 * methods and CastFinishSkill only set flags or start skills, and Update polls in each damage pass
 * what came of them. The offer, the loss of reach and the end are passed on as events.
 */
#include "modifiers/damage/die_system.h"

#include <algorithm>

#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "engine/core/while_alive.h"
#include "entity_world/movement/movement_component.h"
#include "entity_world/promise_world.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/damage_system.h"
#include "modifiers/damage/health_component.h"
#include "skills/binding/equipped_skills_component.h"
#include "skills/binding/skill_component.h"
#include "skills/classes/finish_move_skill.h"
#include "skills/config/skill_frame_config.h"

namespace {

using Skills::EquippedSkills;

Skills::Character& CharacterOf(const Engine::Ref<Entity>& fighter) {
  return fighter->Require<Skills::SkillComponent>().Character();
}

const EquippedSkills& LoadoutOf(const Engine::Ref<Entity>& fighter) {
  return fighter->Require<Skills::EquippedSkillsComponent>().EquippedSkills();
}

HeroStateMachines::DefaultUserInput& ButtonsOf(const Engine::Ref<Entity>& fighter) {
  return fighter->Require<HeroStateMachines::HeroStateMachineComponent>().UserInput();
}

// The last one that is meant for that opponent.
EquippedSkills::Entry FindAgainst(const Engine::Ref<Entity>& opponent, const EquippedSkills::Entries& skills,
                                  SkillCategory category) {
  // A skill's minor id names the group of the opponent it is for: against group 7, only skills
  // with minor id 7 match.
  const int group = CharacterOf(opponent).CharacterId().GroupId();
  const auto found = std::find_if(skills.rbegin(), skills.rend(), [&](const EquippedSkills::Entry& skill) {
    return skill->SkillId().Category() == category && skill->SkillId().MinorId() == group;
  });
  return found == skills.rend() ? nullptr : *found;
}

bool IsFinishing(const Skills::Character& fighter) {
  const auto finishes = [&](const SkillId& id) {
    // Once the move is channeling its finish, the fighter counts as done with it.
    return id.Category() == SkillCategory::FinishMove && !fighter.FindOngoingSkill(id)->IsChannelingFinish();
  };
  return std::ranges::any_of(fighter.OngoingSkills(), finishes);
}

}  // namespace

DieSystem::DieSystem(PromiseWorld& world, DamageSystem& owner, std::int64_t uidOfHero)
    : promiseWorld(world), damageSystem(owner), uidOfCharacterToControl(uidOfHero) {}

// ---- who is who ----

void DieSystem::Prepare() {
  const auto meet = [this](const PromiseWorld::EntityCreationEventArg& created) {
    if (created.entityType == EntityType::Creature) OnEntityCreation(*created.entity);
  };
  promiseWorld.entityCreationEventHandler.Subscribe(Engine::WhileAlive(this, meet));
  damageSystem.entityBeHitEventHandler.Subscribe(
      Engine::WhileAlive(this, [this](const EntityBeHitEventArgs& hit) { OnEntityBeHit(hit); }));
}

void DieSystem::OnEntityCreation(Entity& creature) {
  if (creature.UniqueId() == uidOfCharacterToControl) {
    hero = creature;
  } else if (IsBoss(creature)) {
    boss = creature;
  }
}

bool DieSystem::IsBoss(const Entity& creature) {
  const EntityRole role = creature.Require<StatsComponent>().BasicStatsFromConfig().ShowRole();
  return role == EntityRole::Boss || role == EntityRole::MiniBoss;
}

DieSystem::Skill DieSystem::FindDiePrepareSkill() const {
  if (!hero || !boss) return nullptr;
  return FindAgainst(hero, LoadoutOf(boss).Passives(), SkillCategory::GuardBreak);
}

DieSystem::Skill DieSystem::FindFinishSkill() const {
  if (!hero || !boss) return nullptr;
  return FindAgainst(boss, LoadoutOf(hero).Actives(), SkillCategory::FinishMove);
}

// ---- the open guard ----

void DieSystem::TriggerVulnerableState() {
  // A skill that was found proves that hero and boss are both there, so boss needs no check of its
  // own.
  if (const Skill opening = FindDiePrepareSkill()) {
    CharacterOf(boss).CastSkill(opening->SkillId(), SkillCastingSource::FromDiePrepare());
  }
}

void DieSystem::TriggerVulnerableStateAndStartDistanceTracking() {
  isOpenGuardAwaited = true;
  ongoingGuardBreakSkill = nullptr;
}

void DieSystem::Update() {
  // Distance comes before the open guard, so a new offer is first measured in the next pass, and
  // finishOutOfReach can't come in the same pass as finishOffered.
  if (shouldTrackDistance) TrackDistance();
  if (isOpenGuardAwaited) AwaitOpenGuard();
  if (isFinishOffered) AwaitFinish();
}

void DieSystem::AwaitOpenGuard() {
  if (ongoingGuardBreakSkill == nullptr) {
    const Skill opening = FindDiePrepareSkill();
    if (opening == nullptr) return;
    // Stays null until the boss has begun the skill, and is then looked up again in the next pass.
    // Once found it is kept, so later passes ask the same cast.
    ongoingGuardBreakSkill = CharacterOf(boss).FindOngoingSkill(opening->SkillId());
  }
  if (ongoingGuardBreakSkill == nullptr || !ongoingGuardBreakSkill->IsChannelingFinish()) return;
  isOpenGuardAwaited = false;
  StartDistanceTracking();
}

// ---- the finish ----

void DieSystem::StartDistanceTracking() {
  if (!hero || !boss) return;
  shouldTrackDistance = true;
  // Without a finishing move the reach stays as it was, 3 if no earlier offer has changed it.
  if (const Skill finish = FindFinishSkill()) {
    finishDistance = finish->SkillConfig()->extras.Read<Skills::FinishMoveSkill::Info>().distance;
  }
  isFinishOffered = true;
  ButtonsOf(hero).ReleaseAllInput();
  finishOffered.Raise();
}

void DieSystem::TrackDistance() {
  if (!hero || !boss) return;
  const glm::vec2 from = hero->Require<MovementComponent>().Position();
  const glm::vec2 to = boss->Require<MovementComponent>().Position();
  if (glm::distance(from, to) <= finishDistance) return;
  // Switched off before the event, so it is raised once for an offer and not again when the hero
  // comes back.
  shouldTrackDistance = false;
  finishOutOfReach.Raise();
}

void DieSystem::CastFinishSkill() {
  shouldTrackDistance = false;
  // Set even when no move is found or the hero is at it already; from then on a hit on the boss
  // ends its guard break.
  isFinishAsked = true;
  const Skill finish = FindFinishSkill();
  if (finish == nullptr || IsFinishing(CharacterOf(hero))) return;
  // The dead are only asked to rise.
  if (hero->Require<HealthComponent>().IsAlive()) ButtonsOf(hero).OrderSkill(finish->SkillId());
}

void DieSystem::AwaitFinish() {
  // A boss that has gone counts as dead. While the hero's move still runs, the question is put
  // again in the next pass.
  const bool isBossAlive = boss && boss->Require<HealthComponent>().IsAlive();
  if (isBossAlive || !hero || IsFinishing(CharacterOf(hero))) return;
  isFinishOffered = isFinishAsked = shouldTrackDistance = false;
  finishOver.Raise();
}

// A boss that is being finished doesn't lie still.
void DieSystem::OnEntityBeHit(const EntityBeHitEventArgs& hit) {
  // With the boss gone, Get gives null and no target matches, so CharacterOf isn't reached.
  if (!isFinishAsked || hit.target != boss.Get()) return;
  Skills::Character& fighter = CharacterOf(boss);
  for (const SkillId& id : fighter.OngoingSkills()) {
    if (id.Category() == SkillCategory::GuardBreak) fighter.InterruptSkill(id);
  }
}
