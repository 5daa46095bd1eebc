/*
 * Plans a wave of projectiles row by row and hands each one to the skill twice, first to announce
 * it and then to raise it. Start or Update sets the wave going, SpawnRow picks a row and its
 * packs, and PlanProjectilesLaunching turns them into positions and launch times. LaunchWhatIsDue
 * then goes through the plan at each update and drops what has been launched. Times are measured
 * on the skill's clock, and startupVfxPlayTimeOffset is how far an announcement runs ahead of its
 * launch.
 */
#include "skills/classes/bosses/wave_logic.h"

#include <algorithm>

#include "entity_world/battle_utils.h"
#include "foundation/text/string_extension.h"
#include "foundation/time/frame_and_seconds_converter.h"

namespace Skills {

namespace {

// The order-th choice, counted from 1.
template <class T>
const T& Pick(const std::vector<T>& catalogue, const std::string& pool, const std::string& mode, int order) {
  // Entries count from 1, and the pool needs at least one. In a cycle through "2,3,1", the orders
  // 1 to 4 give the places 0, 1, 2, 0 and so the entries 2, 3, 1, 2. An entry beyond the catalogue
  // makes at() throw.
  const std::vector<int> entries = StringExtension::SplitToIntArray(pool, ',');
  const int size = static_cast<int>(entries.size());
  const bool isCycle = ParseEnum<PickingMode>(mode) == PickingMode::Cycle;
  const int place = isCycle ? (order - 1) % size : BattleUtils::RandomRangeInt(0, size);
  return catalogue.at(static_cast<std::size_t>(entries[static_cast<std::size_t>(place)] - 1));
}

// In any order, each as likely as the others.
std::vector<float> Shuffled(std::vector<float> times) {
  std::vector<float> shuffled;
  while (!times.empty()) shuffled.push_back(BattleUtils::TakeRandom(times));
  return shuffled;
}

}  // namespace

// The two times are read from the member wave, so wave has to stay declared before them.
WaveLogic::WaveLogic(const Character50000Skill4::Info& skillInfo,
                     const Character50000Skill4::Wave& waveConfig, Character50000Skill4& owner)
    : info(skillInfo),
      wave(waveConfig),
      skill(owner),
      activeAt(FrameAndSecondsConverter::_30Fps.FramesToSeconds(wave.activeFrame)),
      interval(FrameAndSecondsConverter::_30Fps.FramesToSeconds(wave.interval)) {}

void WaveLogic::Start() {
  // Only a wave of frame 0 begins here; the others wait for Update.
  if (activeAt != 0) return;
  isActivated = true;
  SpawnRow();
}

// By the skill's time: whenever one wave starts an effect, the skill passes over the other for a frame.
void WaveLogic::Update(float) {
  const float dt = skill.Elapsed() - elapsed;
  elapsed = skill.Elapsed();
  // Begins early by the offset that RiseTimes adds again. With activeFrame 60 and an offset of
  // 0.5, the row is planned and its first pack announced at 1.5 seconds, and raised at 2.
  if (!isActivated && elapsed >= activeAt - info.startupVfxPlayTimeOffset) {
    isActivated = true;
    SpawnRow();
  }
  if (isActivated) {
    intervalElapsed += dt;
    if (intervalElapsed >= interval) {
      // Counts from zero again, so the time beyond the interval isn't carried over to the next
      // row.
      intervalElapsed = 0;
      SpawnRow();
    }
  }
  LaunchWhatIsDue();
}

void WaveLogic::LaunchWhatIsDue() {
  for (Planned& projectile : plan) {
    const bool isToBeSeen = elapsed >= projectile.launchAt - info.startupVfxPlayTimeOffset;
    // The exchange sets the mark while it reads it, so each projectile is announced once. This
    // comes before the launch, so the order holds even if both fall into one update.
    if (isToBeSeen && !std::exchange(projectile.isAnnounced, true)) skill.Announce(projectile.position);
    const bool isDue = elapsed >= projectile.launchAt;
    if (isDue && !std::exchange(projectile.isLaunched, true)) skill.Raise(projectile.position);
  }
  // Removed only after the loop, as erasing within it would invalidate its iterators.
  std::erase_if(plan, [](const Planned& projectile) { return projectile.isLaunched; });
}

// ---- rows ----

void WaveLogic::SpawnRow() {
  // Once all rows are planned, further calls do nothing, while Update goes on launching what is
  // left in the plan.
  if (rowCountSoFar >= wave.count) return;
  const Row& row = Pick(info.rows, wave.pool, wave.pickingMode, ++rowCountSoFar);
  PlanProjectilesLaunching(PickPacks(row), row);
}

WaveLogic::Packs WaveLogic::PickPacks(const Row& row) const {
  Packs packs;
  for (int order = 1; order <= row.count; ++order) {
    packs.push_back(&Pick(info.packs, row.pool, row.pickingMode, order));
  }
  return packs;
}

void WaveLogic::PlanProjectilesLaunching(Packs packs, const Row& row) {
  const auto discrete = [](float pivot, float amplitude, float density) {
    return BattleUtils::DiscreteRandom(pivot, amplitude, static_cast<int>(density));
  };
  glm::vec2 spot;
  spot.x = discrete(wave.pos.x, wave.amplitude.x, wave.density.x);
  spot.y = discrete(wave.pos.y, wave.amplitude.y, wave.density.y);
  float width = row.gap * static_cast<float>(row.count - 1);
  for (const Pack* const pack : packs) width += pack->gap * static_cast<float>(pack->count - 1);
  spot.x -= width / 2;

  std::vector<float> times = RiseTimes(row, packs.size());
  // Both lists are turned round together, so each pack keeps its time but changes its place. Packs
  // A and B with the times 2 and 2.2 become B on the left at 2.2 and A on the right at 2.
  if (ParseEnum<RisingMode>(row.risingMode) == RisingMode::RightToLeft) {
    std::ranges::reverse(packs);
    std::ranges::reverse(times);
  }
  for (std::size_t i = 0; i < packs.size(); ++i) {
    for (int order = 0; order < packs[i]->count; ++order) {
      // The projectiles of a pack share one time; only packs rise one after another.
      plan.push_back({times[i], spot});
      spot.x += packs[i]->gap;
    }
    spot.x += row.gap;
  }
}

std::vector<float> WaveLogic::RiseTimes(const Row& row, std::size_t packCount) const {
  std::vector<float> times;
  for (std::size_t i = 0; i < packCount; ++i) {
    // With a risingInterval of 6 frames, an offset of 0.5 and a row planned at 1.5 seconds, three
    // packs get 2, 2.2 and 2.4. The random mode deals out these same times in another order.
    const float delay =
        static_cast<float>(i) * FrameAndSecondsConverter::_30Fps.FramesToSeconds(row.risingInterval);
    times.push_back(elapsed + info.startupVfxPlayTimeOffset + delay);
  }
  return ParseEnum<RisingMode>(row.risingMode) == RisingMode::Random ? Shuffled(std::move(times)) : times;
}

}  // namespace Skills
