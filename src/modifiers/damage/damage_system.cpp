/*
 * Turns the hits and heals that health components have gathered into lost health, modifiers and
 * events. Begin queues the entities that were touched, Process resolves one entity's hits in the
 * order they came and then announces its heals, and End lets the boss's end move on. The hits on
 * one target share a Toll, from which the be-hit and death events are built after the last of
 * them. Hits and events run guarded, so a failure in one doesn't keep the next from its turn.
 */
#include "modifiers/damage/damage_system.h"

#include <cmath>

#include "engine/core/while_alive.h"
#include "entity_world/battle_utils.h"
#include "entity_world/entities/entity.h"
#include "foundation/dlog.h"
#include "foundation/text/integer_extension.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/aether_component.h"
#include "modifiers/damage/collector_system.h"
#include "modifiers/damage/damage_formula.h"
#include "modifiers/damage/die_system.h"
#include "modifiers/damage/modifier_gate.h"
#include "projectiles/projectile_system.h"
#include "skills/binding/flashing_color_component.h"
#include "skills/binding/skill_component.h"
#include "skills/preload/resource_preload.h"

namespace {

constexpr int HEALTH_OF_A_SPARED_BOSS = 10;

DamageSystem* instance = nullptr;

template <class Args>
void Raise(const Engine::Event<const Args&>& event, const Args& args) {
  DLog::Guarded([&] { event.Raise(args); });
}

bool IsAlive(const Entity* entity) {
  return entity != nullptr && entity->Require<HealthComponent>().IsAlive();
}

bool IsImmune(const Entity& target) {
  const Stats* const immune = target.Require<StatsComponent>().CharacterStats().FindStats(StatsType::Immune);
  return immune != nullptr && immune->BakedIntValue() > 0;
}

// Bosses die only of finishing moves, and of what is no skill.
bool IsSparedBy(const DamageFromAttack::Hit& hit, const Entity& target) {
  return DieSystem::IsBoss(target) && hit.skillId.has_value() &&
         hit.skillId->Category() != SkillCategory::FinishMove;
}

}  // namespace

// Members are built in the order the class declares them, and the later ones read dependencies, as
// own has been moved from. The DieSystem gets this object half built and only keeps the reference.
DamageSystem::DamageSystem(Dependencies own)
    : dependencies(std::move(own)),
      modifierServices{dependencies.environment, dependencies.promiseWorld, nullptr, nullptr},
      dieSystem(std::make_shared<::DieSystem>(dependencies.promiseWorld, *this,
                                              dependencies.uidOfCharacterToControl)) {
  instance = this;
}

DamageSystem::~DamageSystem() {
  // An older system that goes after a newer one was made must not unregister the newer.
  if (instance == this) instance = nullptr;
}

DamageSystem& DamageSystem::Instance() {
  if (instance == nullptr) throw Engine::NullReferenceException("There is no fight");
  return *instance;
}

void DamageSystem::Prepare() {
  dieSystem->Prepare();
  using namespace Skills::ResourcePreload;
  const auto takeInteractions = [this](const auto& interactions) {
    modifierServices.interactions = interactions;
    return LoadWallHitConfig();
  };
  const auto takeWallHit = [this](const auto& wallHit) { modifierServices.wallHitConfig = wallHit; };
  // The wall hit config is asked for once the interactions are there, and creationPromise settles
  // after both.
  LoadModifierInteractionConfig()
      .Then(Engine::WhileAlive(this, takeInteractions))
      .Then(Engine::WhileAlive(this, takeWallHit))
      .PassTo(creationPromise);
}

void DamageSystem::Begin() {
  const auto queueOnce = [this](Entity* entity) {
    // An entity can be in several of the lists, or still wait from the frame before, and would
    // otherwise be queued twice.
    if (!IsQueued(entity)) AddToQueue(entity);
  };
  for (Entity* const entity : dependencies.projectileSystem->CollidedEnemyEntities()) queueOnce(entity);
  for (Entity* const entity : dependencies.collectorSystem->EntitiesReceiveDirectDamage()) queueOnce(entity);
  for (Entity* const entity : dependencies.collectorSystem->EntitiesRecoverHealth()) queueOnce(entity);
}

void DamageSystem::Process(Entity* entity) {
  auto& health = entity->Require<HealthComponent>();
  if (!health.ReceivedDamages().empty()) ResolveHits(*entity, health);
  // The health was already added when each heal was recorded; this only tells of it. The history
  // is cleared after the event, because the handlers get a reference to it.
  if (!health.HealthRecoveryHistory().empty()) {
    Raise(entityHealthRecoveryHandler, {entity, health.HealthRecoveryHistory()});
    health.ClearHealthRecoveryHistory();
  }
}

void DamageSystem::End() {
  DLog::Guarded([this] { dieSystem->Update(); });
}

void DamageSystem::ResolveHits(Entity& target, HealthComponent& health) {
  const std::shared_ptr<const DamageFromAttack> first = health.ReceivedDamages().front();
  // Taken before the hits, so that hitting a dead body doesn't announce its death again.
  const bool wasAlive = health.IsAlive();
  Toll toll;
  // What a hit sets off may hit the target again.
  for (std::size_t i = 0; i < health.ReceivedDamages().size(); ++i) {
    // The list is read anew on each turn, since a hit added meanwhile may move its storage. The
    // copied pointer keeps this hit alive while it is resolved.
    const std::shared_ptr<const DamageFromAttack> damage = health.ReceivedDamages()[i];
    DLog::Guarded([&] { Resolve(*damage, target, toll); });
  }

  if (toll.isReported) {
    Raise(entityBeHitEventHandler,
          {first->Values().caster.Get(), &target, toll.healthDrop, toll.damage, toll.isCritical});
  }
  if (wasAlive && health.IsDead()) AnnounceDeath(target, first->Values(), toll);
  health.ClearReceivedDamages();
}

// The Impact modifiers come first, so they land even from a hit without damage or on an immune
// target. healthBefore is read ahead of them, so healthDrop also counts health they change, while
// damage counts the full amount. A hit of 100 on a target with 30 left adds 100 to damage and 30
// to healthDrop.
void DamageSystem::Resolve(const DamageFromAttack& damage, Entity& target, Toll& toll) {
  const DamageFromAttack::Hit& hit = damage.Values();
  if (hit.requireCasterToBeAlive && !IsAlive(hit.caster.Get())) return;

  auto& health = target.Require<HealthComponent>();
  const int healthBefore = health.Health();
  toll.deathBehavior = hit.deathBehavior;
  AddModifiers(damage, Skills::OnHitPhase::Impact, target);
  if (hit.scale == 0) {
    toll.isReported = false;
    return;
  }
  if (IsImmune(target)) {
    toll.isReported = false;
    AddModifiers(damage, Skills::OnHitPhase::Nullified, target);
    Raise(entityImmuneToHitEventHandler, {hit.caster.Get(), &target});
    return;
  }

  const int amount = CalculateDamage(hit, target, toll);
  health.SetHealth(health.Health() - amount);
  toll.damage += static_cast<float>(amount);
  toll.healthDrop += static_cast<float>(healthBefore - health.Health());
  if (health.Health() != healthBefore) {
    auto* const flashing = target.GetComponent<Skills::FlashingColorComponent>();
    if (flashing != nullptr) flashing->StartFlashing();
  } else if (!hit.forceAddModifier) {
    // Nothing was lost, as with an amount of 0 or a target already dead, so the Damaged modifiers
    // and the aether are left out too.
    return;
  }
  AddModifiers(damage, Skills::OnHitPhase::Damaged, target);
  GenerateAetherAndAddToCaster(hit);
}

int DamageSystem::CalculateDamage(const DamageFromAttack::Hit& hit, const Entity& target, Toll& toll) const {
  const int health = target.Require<HealthComponent>().Health();
  float value = 0;
  if (hit.isHpPercent) {
    // A share of the health left now, not of the maximum, plus 1 so that a small share still takes
    // something: 0.25 of 200 gives 51. The formula, and with it defence and critical hits, plays
    // no part.
    value = hit.scale * static_cast<float>(health) + 1;
  } else {
    DamageFormula::Hit formulaHit{.damageFrameScale = hit.scale, .targetColliderWeight = hit.weight};
    if (hit.skillId.has_value()) {
      const auto* const skill = dependencies.heroAndMonsterConfig->TryFindSkillStats(*hit.skillId);
      if (skill == nullptr) {
        throw Engine::KeyNotFoundException("There are no stats for the skill " + hit.skillId->StringValue());
      }
      formulaHit.skillCategory = hit.skillId->Category();
      formulaHit.skillDamageScale = static_cast<float>(skill->damageScale);
    }
    const auto& stats = target.Require<StatsComponent>();
    const DamageFormula::Damage dealt = DamageFormula::Calculate(
        formulaHit, {*hit.characterStats, *hit.buffStats}, {stats.CharacterStats(), stats.BuffStats()});
    toll.isCritical |= dealt.isCritical;
    value = dealt.value;
  }
  // Rounds to the nearest whole number, halves to the even one in the default rounding mode: 2.5
  // becomes 2.
  const int amount = IntegerExtension::ToInt(std::nearbyint(value));
  // At 200 health a hit of 500 is cut to 190, which leaves 10. Without the test for health above
  // 0, a boss already dead would get 0 - 10 = -10 as damage and rise again with 10.
  const bool isSpared = health > 0 && amount >= health && IsSparedBy(hit, target);
  return isSpared ? health - HEALTH_OF_A_SPARED_BOSS : amount;
}

void DamageSystem::GenerateAetherAndAddToCaster(const DamageFromAttack::Hit& hit) const {
  if (!hit.caster || !hit.skillId.has_value()) return;
  auto* const aether = hit.caster->GetComponent<AetherComponent>();
  // A hit by percentage never looked up its skill's stats, so they may be missing here, and then
  // no aether is given.
  const auto* const skill = dependencies.heroAndMonsterConfig->TryFindSkillStats(*hit.skillId);
  if (aether != nullptr && skill != nullptr) aether->Add(skill->aetherGenerated);
}

// The killer and the positions come from the first hit, the death behaviour from the last one that
// wasn't skipped for its caster. The events are guarded separately, so a failing early handler
// doesn't stop the late ones.
void DamageSystem::AnnounceDeath(Entity& target, const DamageFromAttack::Hit& firstHit, const Toll& toll) {
  DLog::Guarded([&] { target.Require<HealthComponent>().deathHandler.Raise(); });
  const EntityDeathEventArgs death{.byWhom = firstHit.caster.Get(),
                                   .entity = &target,
                                   .projectilesPosition = {firstHit.projectilePosition},
                                   .impactPositions = {firstHit.impactPosition},
                                   .deathBehavior = toll.deathBehavior};
  Raise(entityDeathEventHandlerEarly, death);
  Raise(entityDeathEventHandlerLate, death);
}

// ---- modifiers ----

void DamageSystem::AddModifiers(const DamageFromAttack& damage, Skills::OnHitPhase phase, Entity& target) {
  const DamageFromAttack::Infos& infos = damage.ModifierInfos(phase);
  const DamageFromAttack::Hit& hit = damage.Values();
  // A modifier's source needs a caster to refer to, so a hit whose caster has gone gives none,
  // even where the hit itself still counts.
  if (infos.empty() || !hit.caster) return;
  AddModifiersToCharacter(infos, {.caster = *hit.caster,
                                  .target = target,
                                  .projectilePosition = hit.projectilePosition,
                                  .impactPosition = hit.impactPosition,
                                  .skill = hit.skill,
                                  .skillId = hit.skillId,
                                  .damageScale = hit.scale});
}

void DamageSystem::AddModifiersToCharacter(const DamageFromAttack::Infos& infos,
                                           const Modifiers::ModifierSource& source) {
  for (const auto& info : infos) {
    if (!BattleUtils::RandomHit(info->ShowSuccessRate())) continue;
    DLog::Guarded([&] {
      const std::shared_ptr<Modifiers::Modifier> modifier = CreateModifier(info, source);
      if (modifier == nullptr) return;
      const Entity& bearer = info->Target() == Modifiers::Target::Self ? source.caster : source.target;
      bearer.Require<Skills::SkillComponent>().Character().AddModifier(modifier);
    });
  }
}

std::shared_ptr<Modifiers::Modifier> DamageSystem::CreateModifier(
    const std::shared_ptr<const Modifiers::ModifierInfo>& info, const Modifiers::ModifierSource& source) {
  const auto effective = Modifiers::WeighAgainst(source.target, info);
  if (effective == nullptr) return nullptr;
  // Built from what WeighAgainst gave back, which also goes into the modifier, and not from info.
  return effective->Config().CreateModifier({effective, source, modifierServices});
}
