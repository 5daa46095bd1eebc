#pragma once

#include "skills/classes/bosses/character50000_skill4.h"

namespace Skills {

// One wave: plans row after row, and lets what is planned come up in its time. It goes on until its skill
// ends.
class WaveLogic final : public Loopable {
 public:
  WaveLogic(const Character50000Skill4::Info& info, const Character50000Skill4::Wave& wave,
            Character50000Skill4& skill);

  void Start() override;
  void Update(float dt) override;
  void Interrupt() override { isInterrupted = true; }
  bool IsFinished() const override { return isInterrupted; }

 private:
  using Pack = Character50000Skill4::Pack;
  using Row = Character50000Skill4::Row;
  using Packs = std::vector<const Pack*>;

  void SpawnRow();
  Packs PickPacks(const Row& row) const;
  void PlanProjectilesLaunching(Packs packs, const Row& row);
  std::vector<float> RiseTimes(const Row& row, std::size_t packCount) const;
  void LaunchWhatIsDue();

  const Character50000Skill4::Info& info;  // the skill's, like the wave
  const Character50000Skill4::Wave& wave;
  Character50000Skill4& skill;  // owns it
  const float activeAt;         // seconds, like all times here
  const float interval;

  struct Planned {
    float launchAt;
    glm::vec2 position;
    bool isAnnounced = false;
    bool isLaunched = false;
  };
  std::vector<Planned> plan;

  float elapsed = 0;
  float intervalElapsed = 0;
  int rowCountSoFar = 0;
  bool isActivated = false;
  bool isInterrupted = false;
};

}  // namespace Skills
