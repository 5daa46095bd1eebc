/*
 * Schedules a volley of projectile pairs, with a visual effect for each projectile, while the
 * skill is being constructed. The constructor reads the emitter settings, finds the projectile
 * event and the effect event to copy from, and adds the pairs one after another. AddProjectile
 * gives each copy its angle, place and delay, then queues a launch and an effect as pending
 * events. The originals serve as patterns for all the pairs, so each change has to go to a copy.
 */
#include "skills/classes/bosses/character40011_skill2.h"

#include "engine/json/member_list.h"
#include "entity_world/battle_utils.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "skills/classes/parts/manual_events.h"
#include "skills/classes/parts/volley.h"
#include "skills/config/actions/vfx_action.h"
#include "skills/config/record_as.h"
#include "skills/config/skill_frame_config.h"
#include "skills/framework/character.h"

namespace Skills {

namespace {

int Frames(float seconds) { return FrameAndSecondsConverter::_30Fps.SecondsToFrames(seconds); }

// Needs a ranged projectile whose direction is given as an angle.
float AngleOf(const BaseEvent& launch) {
  const auto projectile =
      RecordAs<RangerProjectile>(RecordAs<CastProjectileAction>(launch.action)->projectile);
  return RecordAs<AngleDirectionRepresentation>(projectile->trajectoryConfig->direction)->angle;
}

// A copy of the hit box whose middle, or corner, lies there. A cone keeps its place.
std::shared_ptr<HitBoxShape> MovedTo(const glm::vec2& place, const std::shared_ptr<HitBoxShape>& original) {
  // The hit box is copied first because moving the original would shift the pattern for the
  // projectiles still to come.
  std::shared_ptr<HitBoxShape> hitBox;
  Engine::Mapping<std::shared_ptr<HitBoxShape>>::Copy(original, hitBox);
  if (auto* const box = dynamic_cast<BoxShape*>(hitBox.get())) box->pivotRelativePosition = place;
  if (auto* const circle = dynamic_cast<CircleShape*>(hitBox.get())) circle->relativePositionOfCenter = place;
  if (auto* const capsule = dynamic_cast<CapsuleShape*>(hitBox.get()))
    capsule->relativePositionOfCenter = place;
  return hitBox;
}

Skill::Event ShowAt(int frame, const glm::vec2& position, const BaseEvent& original) {
  // Each level down to the attachment is copied, since the position lies at the bottom and the
  // original is held through shared pointers. Writing through those would move the effects queued
  // earlier as well.
  const auto action = std::make_shared<VfxAction>(*RecordAs<VfxAction>(original.action));
  const auto vfx = std::make_shared<SpawnTemplateVfx>(*RecordAs<SpawnTemplateVfx>(action->baseVfx));
  const auto place =
      std::make_shared<PresetPositionAttachment>(*RecordAs<PresetPositionAttachment>(vfx->attachment));
  place->position = position;
  vfx->attachment = place;
  action->baseVfx = vfx;

  const auto trigger = std::make_shared<TimelineTrigger>();
  trigger->frame = static_cast<float>(frame);
  auto shown = std::make_shared<BaseEvent>();
  shown->trigger = trigger;
  shown->action = action;
  return shown;
}

}  // namespace

void Character40011Skill2::SpawnPosition::Members(Engine::MemberList& members) {
  members("relativePos", relativePos);
  members("amplitude", amplitude);
  members("density", density);
}

// The side is 1 or -1 and mirrors only the middle of the range in x. The height and both
// amplitudes are the same on either side.
glm::vec2 Character40011Skill2::SpawnPosition::Draw(float side) const {
  const float x = BattleUtils::DiscreteRandom(relativePos.x * side, amplitude.x, static_cast<int>(density.x));
  const float y = BattleUtils::DiscreteRandom(relativePos.y, amplitude.y, static_cast<int>(density.y));
  return {x, y};
}

void Character40011Skill2::Emitter::Members(Engine::MemberList& members) {
  members("waitTime", waitTime);
  members("count", count);
  members("interval", interval);
  members("spawnPos", spawnPos);
  members("waitForLastProjectile", waitForLastProjectile);
  members("spawnVfxDelay", spawnVfxDelay);
}

void Character40011Skill2::Info::Members(Engine::MemberList& members) { members("emitter", emitter); }

Character40011Skill2::Character40011Skill2(const SkillDependencies& given)
    : DefaultSkill(given), emitter(given.skillConfig->Extras<Info>().emitter) {
  const Event projectile = FindProjectileFrame(*given.skillConfig);
  const Event effect = FindManual(*given.skillConfig, ActionType::Vfx);
  if (effect == nullptr) throw Engine::Exception("Cannot find spawn vfx frame");
  // Half the count is rounded down, so a count of 5 makes two pairs, which is four projectiles.
  for (int index = 0; index < emitter.count / 2; ++index) AddPair(index, *projectile, *effect);
}

void Character40011Skill2::AddPair(int index, const BaseEvent& projectile, const BaseEvent& effect) {
  const float angle = AngleOf(projectile);
  // The two angles mirror each other about the vertical: 60 degrees gives 120 and 60. Both shots
  // share one index and so the same launch frame.
  AddProjectile(index, 180 - angle, projectile, effect);
  AddProjectile(index, angle, projectile, effect);
}

void Character40011Skill2::AddProjectile(int index, float angle, const BaseEvent& original,
                                         const BaseEvent& effect) {
  const auto projectile = CopyProjectile(original, angle);
  // Angle and place already hold their side, so the flips by the caster's facing are switched off
  // here and below. Otherwise a caster who faces the other way would mirror them a second time.
  projectile->trajectoryConfig->direction->shouldFlipTowardCasterFacingDirection = false;
  projectile->flipRelativePositionTowardCasterFacingDirection = false;
  projectile->useOwnPivotPosition = true;
  // Taken when the skill is constructed, so later shots still start from there if the caster
  // moves.
  projectile->pivotPosition = Caster().Position();
  // An angle over 90 goes to the left, so 120 draws with -1 and 60 with 1. Each shot draws for
  // itself, so the places of a pair needn't mirror each other.
  projectile->hitBox = MovedTo(emitter.spawnPos.Draw(angle > 90 ? -1.0f : 1.0f), projectile->hitBox);
  if (emitter.waitForLastProjectile) {
    // Earlier pairs wait longer, so that all the delays end together. With a count of 6 and an
    // interval of 0.5, the pairs launch 0, 0.5 and 1 second after the wait time and are delayed by
    // 1, 0.5 and 0. This needs a CannonTrajectoryConfig, or the cast throws.
    const int pairsToCome = emitter.count / 2 - index - 1;
    dynamic_cast<CannonTrajectoryConfig&>(*projectile->trajectoryConfig).delay =
        emitter.interval * static_cast<float>(pairsToCome);
  }

  // With an interval of 0.5 and a wait time of 1, index 2 comes after 2 seconds, which is frame 60
  // at 30 frames a second.
  const int frame = Frames(emitter.interval * static_cast<float>(index) + emitter.waitTime);
  // Worked out after the hit box has been moved, so the effect appears where this projectile
  // starts.
  const glm::vec2 start = projectile->pivotPosition + projectile->hitBox->ShowRelativePositionOfCenterPivot();
  AddPendingEventFrame(LaunchAtFrame(frame, original, projectile));
  AddPendingEventFrame(ShowAt(frame + Frames(emitter.spawnVfxDelay), start, effect));
}

}  // namespace Skills
