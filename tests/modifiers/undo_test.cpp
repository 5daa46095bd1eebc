/*
 * Checks that modifiers give back what they changed. UndoTest records the visible state of both
 * fighters as a map of named numbers, and the main test compares such maps before, during and
 * after each config from a list. It ends each modifier by time, by replacement and by
 * interruption, also while it is still waiting to take effect. The remaining tests cover pauses
 * held by others and the death of the target.
 */
#include <gmock/gmock.h>

#include "engine/rendering/mesh_renderer.h"
#include "entity_world/model/game_object_component.h"
#include "entity_world/movement/collider_config_data.h"
#include "entity_world/movement/movement_component.h"
#include "modifiers/families/body/collider_config.h"
#include "modifiers/families/body/hitbox_transform.h"
#include "modifiers/families/control/vanish.h"
#include "modifiers/families/looks/invisible.h"
#include "modifiers/families/looks/scale.h"
#include "modifiers/families/looks/vibrate.h"
#include "modifiers/families/numbers/stat_modifiers.h"
#include "modifiers/families/time/pause.h"
#include "modifiers/modifier_test.h"

namespace Modifiers {
namespace {

// What modifiers change of a fighter for a while.
using Traces = std::map<std::string, float>;

class UndoTest : public ModifierTest {
 protected:
  // Halving a speed of zero would change nothing, so the target needs one that shows it.
  UndoTest() { StatsOf(target, StatsType::MoveSpeed).SetBaseFloatValue(4); }

  // The caster is included, so that a change left on the wrong fighter is noticed too. Maps are
  // compared exactly, so values have to come back as they were, not just nearly.
  Traces Look() const {
    Traces traces;
    LookAt(caster, "caster ", traces);
    LookAt(target, "target ", traces);
    return traces;
  }

  // A kind whose change isn't recorded here fails the check that something changed, so a new entry
  // in the list below may need a new trace.
  void LookAt(const Skills::Character& fighter, const std::string& who, Traces& traces) const {
    for (const StatsType type :
         {StatsType::KnockbackWeight, StatsType::KnockdownWeight, StatsType::MoveSpeed}) {
      traces[who + EnumText(type)] = StatsOf(fighter, type).BakedFloatValue();
    }
    traces[who + "Immune"] = static_cast<float>(StatsOf(fighter, StatsType::Immune).BakedIntValue());
    traces[who + "Invisible"] = StatsOf(fighter, StatsType::Invisible).BoolValue();
    traces[who + "Vanish"] = StatsOf(fighter, StatsType::Vanish).BoolValue();
    // Read from the buff stats, unlike the others, because that is where the change of Def shows.
    traces[who + "Def"] =
        Of<StatsComponent>(fighter).BuffStats().FindStats(StatsType::Def)->BakedFloatValue();

    const Engine::SceneObject& model = fighter.SceneObject();
    // One axis stands for the whole size, so a config that scales only x or z would go unnoticed.
    // The same holds for the box and the head below, where y is read, and for the shake, where x
    // is.
    traces[who + "scale"] = model.transform.LocalScale().y;
    traces[who + "shown"] = model.Child(0).IsSwitchedOn();
    traces[who + "head shown"] = model.FindDescendant("Head")->IsSwitchedOn();
    traces[who + "drawn"] = model.FindInChildren<Engine::MeshRenderer>(Engine::Search::All)->IsSwitchedOn();
    traces[who + "shake"] = model.Child(0).transform.LocalPosition().x;
    traces[who + "box"] = model.Require<Engine::BoxCollider>().size.y;
    traces[who + "head"] = model.Require<ColliderConfigData>().GetHeadSphere()->offset.y;
    traces[who + "paused"] = Of<MovementComponent>(fighter).IsPaused();
  }
};

// Config has to be named by the caller, while the type of the lambda is deduced. The lambda sees
// the concrete config, and the list gets it as its base.
template <class Config, class Set>
std::shared_ptr<BaseModifierConfig> Configured(const Set& set) {
  const auto config = std::make_shared<Config>();
  set(*config);
  return config;
}

// Each lasts half a second.
std::vector<std::shared_ptr<BaseModifierConfig>> AllThatChangeSomething() {
  return {
      Configured<StatsModifierConfig>([](auto& config) {
        config.statsType = "Def";
        config.statsModifierOperator = "Addition";
        config.statsModifierValue = 50;
        config.duration = 0.5f;
      }),
      Configured<MoveSpeedModifierConfig>([](auto& config) {
        config.percentage = 0.5f;
        config.duration = 0.5f;
      }),
      Configured<SuperArmorModifierConfig>([](auto& config) {
        config.weightIncrement = 2;
        config.duration = 0.5f;
      }),
      Configured<WeakArmorModifierConfig>([](auto& config) {
        config.weightIncrement = 1;
        config.duration = 0.5f;
      }),
      Configured<KnockbackWeightModifierConfig>([](auto& config) {
        config.weight = "Heavy";
        config.duration = 0.5f;
      }),
      Configured<KnockdownWeightModifierConfig>([](auto& config) {
        config.weight = "Heavy";
        config.duration = 0.5f;
      }),
      Configured<ImmuneModifierConfig>([](auto& config) { config.duration = 0.5f; }),
      Configured<ScaleModifierConfig>([](auto& config) {
        config.scaleValue = {2, 2, 2};
        config.duration = 0.5f;
      }),
      Configured<ScaleModifierConfig>([](auto& config) {
        config.mode = "Increment";
        config.scaleValue = {0.5f, 0.5f, 0};
        config.duration = 0.5f;
      }),
      Configured<InvisibleModifierConfig>([](auto& config) {
        config.sceneObjectsName = "Head";
        config.durationInSeconds = 0.5f;
      }),
      Configured<VanishModifierConfig>([](auto& config) { config.durationInSeconds = 0.5f; }),
      Configured<VibrateModifierConfig>([](auto& config) {
        config.xAmplitude = 0.25f;
        config.frequency = 60;
        config.duration = 0.25f;  // of steps that take longer than they count
      }),
      Configured<HitboxTransformModifierConfig>([](auto& config) {
        config.hitboxes.push_back({.size = {1, 5}});
        config.durationInSeconds = 0.5f;
      }),
      Configured<ColliderConfigModifierConfig>([](auto& config) {
        config.headOffset = {0, 0.8f};
        config.duration = 0.5f;
      }),
      Configured<PauseMovementModifierConfig>([](auto& config) { config.durationInSeconds = 0.5f; }),
  };
}

TEST_F(UndoTest, LeavesNoTraceWhicheverWayItEnds) {
  // Taken once for the whole list, so a leftover of one kind also fails the checks of those after
  // it.
  const Traces before = Look();
  for (const auto& config : AllThatChangeSomething()) {
    SCOPED_TRACE(config->modifierType);
    Put(config);
    Run(0.25f);
    // Guards against a config that does nothing, which would pass the checks for undoing without
    // proving them.
    EXPECT_NE(Look(), before);
    // 0.75 s in total, past the end of each config.
    Run(0.5f);
    EXPECT_EQ(Look(), before) << "at its end";

    Put(config);
    Run(0.125f);
    // The second comes while the first is in effect. If it took the changed state for the original
    // one, the interruption would bring back the wrong values.
    Put(config);
    Run(0.125f);
    EXPECT_EQ(target.GetListModifiers().size(), 1U);
    target.InterruptOngoingModifiers();
    // Compared without running a frame, so interrupting has to undo the change by itself.
    EXPECT_EQ(Look(), before) << "replaced, and the next one interrupted";

    // The config is altered for good, which is why the delayed round comes last. 15 frames are 0.5
    // s, twice as long as the run before the interruption.
    config->delayToApplyInFrames = 15;
    Put(config);
    Run(0.25f);
    EXPECT_EQ(Look(), before) << "before it took effect";
    target.InterruptOngoingModifiers();
    EXPECT_EQ(Look(), before) << "interrupted before it took effect";
    // Lets some frames pass before the next config is put on the same target.
    Run(0.125f);
  }
}

// Others may hold the same fighter.
TEST_F(UndoTest, APauseTakesBackNoMoreThanItsOwn) {
  auto& movement = Of<MovementComponent>(target);
  // A pause from elsewhere, which has to outlast that of the modifier.
  movement.Pause();
  const auto pause = std::make_shared<PauseMovementModifierConfig>();
  pause->durationInSeconds = 0.25f;
  Put(pause);
  target.OnCharacterDeath(target);
  // Death is reported twice and the time runs out as well, yet the modifier may release its pause
  // once. A second release would use up the one held above.
  target.OnCharacterDeath(target);
  Run(0.5f);
  EXPECT_EQ(Name(), "");
  EXPECT_TRUE(movement.IsPaused());
  // One release is enough to move again, which shows that the modifier left no pause of its own
  // behind.
  movement.Unpause();
  EXPECT_FALSE(movement.IsPaused());
}

TEST_F(UndoTest, APauseThatIsYetToComeSparesTheDead) {
  const auto pause = std::make_shared<PauseMovementModifierConfig>();
  pause->durationInSeconds = 1;
  // Due after 0.1 s. The death comes first, and the run of 0.25 s goes past that moment to show
  // that the pause never arrives.
  pause->delayToApplyInFrames = 3;
  Put(pause);
  target.OnCharacterDeath(target);
  Run(0.25f);
  EXPECT_FALSE(Of<MovementComponent>(target).IsPaused());
}

TEST_F(UndoTest, ADeathEndsAShake) {
  const auto vibrate = std::make_shared<VibrateModifierConfig>();
  vibrate->xAmplitude = 0.25f;
  vibrate->duration = 10;
  Put(vibrate);
  // The shake is visible right after it is put on, before a frame has run.
  EXPECT_NE(target.SceneObject().Child(0).transform.LocalPosition().x, 0);
  target.OnCharacterDeath(target);
  // The model is back in place at once, while the modifier itself is given a few frames to leave
  // the list.
  EXPECT_EQ(target.SceneObject().Child(0).transform.LocalPosition().x, 0);
  Run(0.0625f);
  EXPECT_EQ(Name(), "");
}

}  // namespace
}  // namespace Modifiers
