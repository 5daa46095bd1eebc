/*
 * Measures one frame of many characters, each caught inside a skill whose events stay ahead of it.
 * RunningSkills sets up the casters, EndlessSkills builds a skill for each cast, and the measured
 * lambda then only advances the casters. With 8 events and 8 loopables a skill, 50 casters hold
 * 400 of each.
 */
#include <benchmark/benchmark.h>

#include <deque>
#include <filesystem>

#include "engine/application.h"
#include "measure.h"
#include "skills/config/actions/animation_action.h"
#include "skills/config/base_event.h"
#include "skills/framework/skill_casting_requirement.h"
#include "support/bodiless_character.h"
#include "support/idle_skill.h"

// A frame of fighters who are all in the middle of a skill: its events are still to come, and what it has
// started goes on. Nothing is allocated.

namespace {

constexpr float STEP = 1.0f / 60;

class Effect final : public Skills::Loopable {
 public:
  void Update(float dt) override { elapsed += dt; }
  // elapsed starts at 0 and grows with each time step, so this stays false and the skill keeps its
  // effect.
  bool IsFinished() const override { return elapsed < 0; }

 private:
  float elapsed = 0;
};

class EndlessSkills final : public Skills::SkillFactory {
 public:
  std::shared_ptr<Skills::Skill> Create(Skills::Character& caster, const SkillId& id,
                                        const SkillCastingSource& source) override {
    const auto skill = std::make_shared<IdleSkill>(
        caster, nullptr, Skills::Skill::Config{id, source, 1e9f, 1e9f, AcceptWindow(0, 0)});
    for (int i = 0; i < 8; ++i) {
      const auto trigger = std::make_shared<Skills::TimelineTrigger>();
      // So far off that the event just waits while frames are measured.
      trigger->frame = 1e9f;
      const auto event = std::make_shared<Skills::BaseEvent>();
      event->trigger = trigger;
      event->action = std::make_shared<Skills::AnimationAction>();
      skill->AddEventFrame(0, event);
      skill->AddLoopable(std::make_shared<Effect>());
    }
    return skill;
  }
};

void RunningSkills(benchmark::State& state) {
  const auto folder = std::filesystem::temp_directory_path() / "game-bench";
  Engine::Application app({folder, folder});
  const SkillId id("1_NormalAttack1_1");
  // A deque leaves its elements in place as it grows, so references to earlier casters stay valid;
  // a vector could move them.
  std::deque<BodilessCharacter> casters;
  for (int i = 0; i < state.range(0); ++i) {
    BodilessCharacter& caster = casters.emplace_back(std::make_shared<EndlessSkills>());
    caster.AddSkillCastingRequirement(id, Skills::SkillCastingRequirement::None());
    caster.CastSkill(id, SkillCastingSource::FromUserInput());
  }

  MeasureFrames(state, [&] {
    // Every caster finishes Update before the first LateUpdate begins.
    for (BodilessCharacter& caster : casters) caster.Update(STEP);
    for (BodilessCharacter& caster : casters) caster.LateUpdate(STEP);
  });
}
BENCHMARK(RunningSkills)->ArgName("casters")->Arg(50)->Unit(benchmark::kMicrosecond);

}  // namespace
