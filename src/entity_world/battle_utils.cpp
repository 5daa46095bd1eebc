/*
 * Draws the fight's random numbers and places collision spheres. Each draw goes through Draw,
 * which counts it and seeds the generator anew, so a result depends on the seed, the count and the
 * range asked for. Adding or leaving out one draw therefore shifts all later ones.
 */
#include "entity_world/battle_utils.h"

#include "engine/core/per_application.h"
#include "engine/core/random.h"
#include "engine/math/rotation.h"
#include "engine/scene/transform.h"
#include "entity_world/movement/collider_config_data.h"
#include "foundation/time/date_time_extension.h"

namespace BattleUtils {
namespace {

struct Chance {
  int seed = 0;
  int count = 0;  // of draws
};
const Engine::PerApplication<Chance> chance;

template <class T>
T Draw(T min, T max) {
  // With a seed of 100 the third draw seeds with 103, whatever else has used the generator in
  // between.
  ++chance->count;
  Engine::Random::Current().Seed(chance->seed + chance->count);
  return Engine::Random::Current().Range(min, max);
}

bool IsTurnedToTheOtherSide(const glm::quat& rotation) {
  const bool isLevel = rotation.x == 0 && rotation.y == 0;  // as nearly always, and told without any angles
  return !isLevel && Engine::DegreesFromRotation(rotation).y != 0;
}

}  // namespace

void InitSeed() {
  const Engine::DateTime now = Engine::WallClock::Current().Local();
  const auto sinceMonday = now - DateTimeExtension::StartOfWeek(now, std::chrono::Monday);
  // Ten seconds into Tuesday gives 86410. The count of draws isn't reset here.
  chance->seed = static_cast<int>(std::chrono::floor<std::chrono::seconds>(sinceMonday).count());
}

float RandomRange(float min, float max) { return Draw(min, max); }
int RandomRange(int min, int max) { return Draw(min, max); }
int RandomRangeInt(int min, int max) { return Draw(min, max); }
bool RandomHit(float rate) { return rate >= Draw(0.0f, 1.0f); }

float DiscreteRandom(float pivot, float amplitude, int density) {
  // Drawn even when density is 1, so that the count goes up all the same. The early return then
  // avoids a division by zero. Pivot 10, amplitude 4 and density 5 give 8, 9, 10, 11 or 12.
  const int chosen = RandomRangeInt(0, density);
  if (density == 1) return pivot;
  return pivot - amplitude / 2 + static_cast<float>(chosen) * amplitude / static_cast<float>(density - 1);
}

glm::vec3 SpherePosition(const glm::vec3& centerPoint, const CollisionSphere& sphere,
                         const glm::quat& rotation) {
  const float side = IsTurnedToTheOtherSide(rotation) ? -1.0f : 1.0f;
  return centerPoint + glm::vec3(side * sphere.offset.x, sphere.offset.y, 0);
}

glm::vec3 SpherePosition(const Engine::Transform& transform, const CollisionSphere& sphere) {
  return SpherePosition(transform.Position(), sphere, transform.LocalRotation());
}

}  // namespace BattleUtils
