#include "entity_world/battle_utils.h"

#include "engine/core/per_application.h"
#include "engine/core/random.h"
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
  ++chance->count;
  Engine::Random::Current().Seed(chance->seed + chance->count);
  return Engine::Random::Current().Range(min, max);
}

}  // namespace

void InitSeed() {
  const Engine::DateTime now = Engine::WallClock::Current().Local();
  const auto sinceMonday = now - DateTimeExtension::StartOfWeek(now, std::chrono::Monday);
  chance->seed = static_cast<int>(std::chrono::floor<std::chrono::seconds>(sinceMonday).count());
}

float RandomRange(float min, float max) { return Draw(min, max); }
int RandomRange(int min, int max) { return Draw(min, max); }
bool RandomHit(float rate) { return rate >= RandomRange(0.0f, 1.0f); }

}  // namespace BattleUtils
