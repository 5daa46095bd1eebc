/*
 * Builds many projectile launches from the one that a file describes. A salvo draws a time and an
 * angle for each launch, the projectile is copied with its own angle, and the copy is wrapped in
 * an event that a frame triggers. The loaded original is only read, so it can serve for any number
 * of copies.
 */
#include "skills/classes/parts/volley.h"

#include "engine/json/json.h"
#include "engine/json/member_list.h"
#include "entity_world/battle_utils.h"
#include "skills/classes/parts/manual_events.h"
#include "skills/config/record_as.h"
#include "skills/config/skill_frame_config.h"

namespace Skills {

// ---- angles ----

void LaunchAngle::Members(Engine::MemberList& members) {
  members("from", from);
  members("to", to);
  members("density", density);
}

AnglePool::AnglePool(const LaunchAngle& arc) {
  const float step = (arc.to - arc.from) / static_cast<float>(arc.density);
  // From 0 to 90 with a density of 3, the step is 30 and the pool holds 0, 30 and 60. A density of
  // 0 gives an empty pool.
  for (int i = 0; i < arc.density; ++i) pool.push_back(arc.from + step * static_cast<float>(i));
}

float AnglePool::ObtainAngle() {
  if (pool.empty()) throw Engine::Exception("Pool is empty");
  return BattleUtils::TakeRandom(pool);
}

// ---- launches ----

void Salvo::Members(Engine::MemberList& members) {
  members("count", count);
  members("interval", interval);
  members("intervalRandomness", intervalRandomness);
}

Salvo::Launches Salvo::Draw(const LaunchAngle& launchAngle) const {
  // A new pool for each draw, so angles are not repeated within a salvo but can be in the next
  // one. A count above the density runs out of angles and throws.
  AnglePool pool(launchAngle);
  Launches launches;
  float time = 0;
  for (int i = 0; i < count; ++i) {
    // Deviations add up: with an interval of 0.5 and a randomness of 0.1, the third launch comes
    // between 0.8 and 1.2. Times are sure to rise only while the randomness is smaller than the
    // interval.
    if (i > 0) time += interval + BattleUtils::RandomRange(-intervalRandomness, intervalRandomness);
    launches.times.push_back(time);
    launches.angles.push_back(pool.ObtainAngle());
  }
  return launches;
}

Skill::Event FindProjectileFrame(const SkillFrameConfig& file) {
  if (Skill::Event found = FindManual(file, ActionType::CastProjectile)) return found;
  throw Engine::Exception("Cannot find projectile frame");
}

std::shared_ptr<RangerProjectile> CopyProjectile(const BaseEvent& original, float angle) {
  const auto launched =
      RecordAs<RangerProjectile>(RecordAs<CastProjectileAction>(original.action)->projectile);
  // A copy, because setting the angle on the shared direction would turn the original too.
  const auto direction = std::make_shared<AngleDirectionRepresentation>(
      *RecordAs<AngleDirectionRepresentation>(launched->trajectoryConfig->direction));
  direction->angle = angle;

  auto copy = std::make_shared<RangerProjectile>(*launched);
  // Copying the projectile copies just the pointer to its trajectory, so the trajectory needs a
  // copy of its own before its direction is replaced.
  Engine::Mapping<std::shared_ptr<TrajectoryConfig>>::Copy(launched->trajectoryConfig,
                                                           copy->trajectoryConfig);
  copy->trajectoryConfig->direction = direction;
  return copy;
}

Skill::Event LaunchAtFrame(int frame, const BaseEvent& original,
                           std::shared_ptr<RangerProjectile> projectile) {
  // The original's trigger is not taken over; only the given frame decides when this is launched.
  const auto trigger = std::make_shared<TimelineTrigger>();
  trigger->frame = static_cast<float>(frame);
  const auto action = std::make_shared<CastProjectileAction>();
  action->projectile = std::move(projectile);
  // Shared: they hold what was loaded for them.
  action->plainEventsByOnHitPhases =
      RecordAs<CastProjectileAction>(original.action)->plainEventsByOnHitPhases;

  auto launch = std::make_shared<BaseEvent>();
  launch->trigger = trigger;
  launch->action = action;
  return launch;
}

}  // namespace Skills
