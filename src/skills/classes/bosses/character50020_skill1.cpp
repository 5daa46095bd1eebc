/*
 * Teleports the caster around its enemy and, once that is over, lets it fly up, aim and rush along
 * the aimed direction. Each stage is an object behind a pointer that is null until it begins, so
 * none begins twice. OnUpdate starts the teleports, then counts the time since they ended, and the
 * frame offsets of the other three stages are measured against that time. The stages then run as
 * loopables of the skill.
 */
#include "skills/classes/bosses/character50020_skill1.h"

#include "engine/json/member_list.h"
#include "entity_world/battle_utils.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "skills/classes/bosses/rush_at_head.h"
#include "skills/classes/parts/manual_events.h"
#include "skills/config/actions/vfx_action.h"
#include "skills/config/skill_frame_config.h"
#include "skills/elements/teleport/teleport_around_target_logic.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

// The strings are the keys of the settings, so they must keep their spelling even when a field is
// renamed.
void Character50020Skill1::Info::Members(Engine::MemberList& members) {
  members("teleportActiveFrame", teleportActiveFrame);
  members("count", count);
  members("random", random);
  members("randomness", randomness);
  members("duration", duration);
  members("interval", interval);
  members("beginEventId", beginEventId);
  members("endEventId", endEventId);
  members("lightningDuration", lightningDuration);
  members("ligntningColapseDuration", ligntningColapseDuration);
  members("ligntningExpandDuration", ligntningExpandDuration);
  members("column", column);
  members("row", row);
  members("size", size);
  members("relativePos", relativePos);
  members("blacklistRadius", blacklistRadius);
  members("rushPrepareBeginEventId", rushPrepareBeginEventId);
  members("flyUpwardOffsetFrame", flyUpwardOffsetFrame);
  members("flyUpwardDuration", flyUpwardDuration);
  members("flyUpwardDistance", flyUpwardDistance);
  members("aimOffsetFrame", aimOffsetFrame);
  members("aimDuration", aimDuration);
  members("rushOffsetFrame", rushOffsetFrame);
  members("speed", speed);
  members("rushBeginEventId", rushBeginEventId);
}

// The orientation set here is the identity, as glm takes w first.
Character50020Skill1::Character50020Skill1(const SkillDependencies& given)
    : DefaultSkill(given),
      info(given.skillConfig->Extras<Info>()),
      firstTeleport(info.teleportActiveFrame, given.skillConfig->scaleTime) {
  // The last rush has left it lying in the air.
  given.caster.Entity().Require<MovementComponent>().SetOrientation({1, 0, 0, 0});
}

void Character50020Skill1::OnCast(Character& character) {
  DefaultSkill::OnCast(character);
  // Tried here too, so that a teleport due from the start does not wait for the first update.
  StartToTeleportIfHavent();
}

void Character50020Skill1::OnUpdate(float dt) {
  StartToTeleportIfHavent();
  if (teleport == nullptr || !teleport->IsTeleportActionFinished()) return;
  // The update that first finds the teleports finished already counts, so an offset of 0 is due at
  // once. An offset of 15 is due after 0.5 seconds.
  sinceLastTeleport += dt;
  const auto isDue = [this](int frame) {
    return sinceLastTeleport >= FrameAndSecondsConverter::_30Fps.FramesToSeconds(frame);
  };
  if (flyUpward == nullptr && isDue(info.flyUpwardOffsetFrame)) FlyUp();
  // Has to stay ahead of the rush: when one long update makes both due, the rush already finds the
  // aim.
  if (aim == nullptr && isDue(info.aimOffsetFrame)) Aim();
  if (rush == nullptr && isDue(info.rushOffsetFrame)) RushAtAim();
}

void Character50020Skill1::TriggerEventWithId(int id, const std::shared_ptr<TemplateArgs>& args) {
  // Events triggered without arguments take place where the caster is at that moment.
  DefaultSkill::TriggerEventWithId(id, args != nullptr ? args : ArgsAt(Caster().Position()));
}

void Character50020Skill1::OnProjectileHitObstacles(ProjectileComponent&,
                                                    const std::vector<Engine::Ref<Engine::SceneObject>>&) {
  // Hits before the rush has begun have no effect here.
  if (rush != nullptr) rush->Interrupt();
}

// ---- teleports ----

void Character50020Skill1::StartToTeleportIfHavent() {
  if (teleport != nullptr || !firstTeleport.IsReached(Elapsed())) return;
  // Leaves teleport null, so each update tries again until there is an enemy. The later stages
  // wait for it as well.
  if (dependencies.environment.FindEnemy(Caster()) == nullptr) return;
  teleport = std::make_shared<TeleportAroundTargetLogic>(*DescribeTeleports(), Caster(),
                                                         dependencies.environment, *this);
  AddLoopable(teleport);
  teleport->Start();
}

// The teleport logic takes its settings as an event, so one is put together here from the skill's
// own.
std::shared_ptr<BaseEvent> Character50020Skill1::DescribeTeleports() const {
  const auto mode = std::make_shared<TeleportAction::AroundTargetMode>();
  mode->count = info.count;
  if (info.random) {
    // The upper bound is exclusive, hence the 1: a count of 5 with a randomness of 2 gives 3 to 7.
    mode->count = BattleUtils::RandomRangeInt(info.count - info.randomness, info.count + info.randomness + 1);
  }
  mode->duration = info.duration;
  mode->interval = info.interval;
  mode->beginEventId = info.beginEventId;
  mode->endEventId = info.endEventId;
  mode->cDuration = info.lightningDuration;
  mode->cColapseDuration = info.ligntningColapseDuration;
  mode->cExpandDuration = info.ligntningExpandDuration;
  mode->column = info.column;
  mode->row = info.row;
  mode->size = info.size;
  mode->relativePos = info.relativePos;
  mode->blacklistRadius = info.blacklistRadius;

  const Event lightning = FindManual(*dependencies.skillConfig, ActionType::Vfx, "lightningVfx");
  const auto* const vfx =
      lightning == nullptr
          ? nullptr
          : dynamic_cast<const SpawnTemplateVfx*>(dynamic_cast<VfxAction&>(*lightning->action).baseVfx.get());
  // Without such an event, or when it spawns something other than a template, the mode is left
  // without one.
  if (vfx != nullptr) {
    mode->cTemplate = vfx->vfxPath;
    // Stored under the same path that cTemplate names, so that the two belong together.
    mode->TemporarilyStoreTemplate(vfx->vfxPath, vfx->ShowVfxTemplate());
  }

  const auto action = std::make_shared<TeleportAction>();
  action->mode = mode;
  auto event = std::make_shared<BaseEvent>();
  event->action = action;
  return event;
}

// ---- the rush ----

void Character50020Skill1::FlyUp() {
  // flyUpward stays null without an enemy, so the next update tries again and the event is not
  // triggered in vain.
  if (dependencies.environment.FindEnemy(Caster()) == nullptr) return;
  TriggerEventWithId(info.rushPrepareBeginEventId);
  flyUpward = std::make_shared<FlyUpRight>(Caster(), info.flyUpwardDistance, info.flyUpwardDuration);
  AddLoopable(flyUpward);
}

void Character50020Skill1::Aim() {
  Character* const target = dependencies.environment.FindEnemy(Caster());
  // Here too the next update tries again, but once the rush has begun a later aim no longer alters
  // its course.
  if (target == nullptr) return;
  aim = std::make_shared<AimAtHead>(Caster(), *target, info.aimDuration);
  AddLoopable(aim);
}

void Character50020Skill1::RushAtAim() {
  // Without an aim it stays where it is.
  const glm::vec2 direction = aim == nullptr ? glm::vec2(0) : aim->DirectionTowardTarget();
  // The velocity is fixed at this point: a direction of (0.6, 0.8) at speed 10 gives (6, 8). The
  // rush is created even when that is zero, which keeps it from being started again.
  rush = std::make_shared<Rush>(Caster(), direction * info.speed);
  AddLoopable(rush);
  TriggerEventWithId(info.rushBeginEventId);
}

}  // namespace Skills
