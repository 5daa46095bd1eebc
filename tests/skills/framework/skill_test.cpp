/*
 * Drives a skill by hand through cast, updates, phases and interruption, and checks which elements
 * its events start and in what order these are called. The factory turns an event into an element,
 * and both write to one log owned by the factory, so a single list shows starts and calls in their
 * true sequence. Tests add events before OnCast, move the clock with Update and read the log with
 * TakeEvents, which also empties it for the next step.
 */
#include "skills/framework/skill.h"

#include <gmock/gmock.h>

#include "skills/config/actions/animation_action.h"
#include "skills/config/base_event.h"
#include "skills/framework/skill_casting_requirement.h"
#include "support/application_test.h"
#include "support/bodiless_character.h"
#include "support/idle_skill.h"

namespace {

using Skills::Loopable;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

using Log = std::vector<std::string>;

// Writes down what it hears.
class Element final : public Loopable {
 public:
  Element(std::string elementName, Log& sharedLog) : name(std::move(elementName)), log(sharedLog) {}

  void Update(float) override {
    // Written before the callback runs, so whatever the callback sets off appears after this
    // entry.
    log.push_back(name + " updates");
    if (whenUpdated) whenUpdated();
  }
  void LateUpdate(float) override { log.push_back(name + " updates late"); }
  void Interrupt() override { log.push_back(name + " is interrupted"); }
  void OnSkillEnd() override { log.push_back(name + " hears the end"); }
  bool IsFinished() const override { return isFinished; }

  std::function<void()> whenUpdated;
  bool isFinished = false;

 private:
  std::string name;
  Log& log;
};

// Makes an element of every event, named after the event's clip.
class ElementFactory final : public Skills::LoopableElementFactory {
 public:
  std::shared_ptr<Loopable> Produce(Skills::Skill&, const Skills::Skill::Event& event,
                                    const std::shared_ptr<TemplateArgs>&) override {
    const auto& action = dynamic_cast<const Skills::AnimationAction&>(*event->action);
    // Thrown before the name is logged, so a broken event leaves no trace among the started ones.
    if (action.name == "broken") throw Engine::Exception("no such clip");
    log.push_back(action.name);
    const auto element = std::make_shared<Element>(action.name, log);
    // Finished from the start, so the skill has nothing to update and the log shows just the
    // start.
    if (action.name == "short") element->isFinished = true;
    elements.push_back(element);
    return element;
  }

  // Elements hold a reference to this log. It is declared before them and so outlives the ones
  // kept here.
  Log log;
  std::vector<std::shared_ptr<Element>> elements;
};

class Blow final : public IdleSkill {
 public:
  using IdleSkill::IdleSkill;
  using Skill::AdvancePhase;  // as a hit does
};

Skills::Skill::Event MakeEvent(const std::string& name, std::shared_ptr<Skills::BaseTrigger> trigger) {
  const auto action = std::make_shared<Skills::AnimationAction>();
  action->name = name;
  const auto event = std::make_shared<Skills::BaseEvent>();
  event->trigger = std::move(trigger);
  event->SetAction(action);
  return event;
}

Skills::Skill::Event AtFrame(float frame, const std::string& name) {
  const auto trigger = std::make_shared<Skills::TimelineTrigger>();
  trigger->frame = frame;
  return MakeEvent(name, trigger);
}

Skills::Skill::Event WithId(int id, const std::string& name) {
  const auto trigger = std::make_shared<Skills::EventBasedTrigger>();
  trigger->id = id;
  return MakeEvent(name, trigger);
}

class SkillTest : public ApplicationTest {
 protected:
  Log TakeEvents() { return std::exchange(factory->log, {}); }

  BodilessCharacter caster{nullptr};
  // Must stay above the skill, whose initializer takes both the caster and this factory.
  std::shared_ptr<ElementFactory> factory = std::make_shared<ElementFactory>();
  // Lasts 1 second, of which the first 0.5 are channeling.
  Blow skill{
      caster,
      factory,
      {SkillId("1_NormalAttack1_1"), SkillCastingSource::FromUserInput(), 1, 0.5f, AcceptWindow(0, 0)}};
};

TEST_F(SkillTest, EventsFireWhenTheirFrameIsReachedTheLastOneFirst) {
  skill.AddEventFrame(0, AtFrame(0, "wind-up"));
  skill.AddEventFrame(0, AtFrame(6, "slash"));
  skill.AddEventFrame(0, AtFrame(6, "dust"));
  skill.OnCast(caster);
  EXPECT_THAT(TakeEvents(), ElementsAre("wind-up"));

  skill.Update(0.1f);
  EXPECT_THAT(TakeEvents(), ElementsAre("wind-up updates"));
  // The clock now stands at 0.2 seconds, which is frame 6 at 30 frames per second; the update
  // before reached frame 3. Due events start first, the last added leading, and the new elements
  // are updated in the same call, after the older one.
  skill.Update(0.1f);
  EXPECT_THAT(TakeEvents(), ElementsAre("dust", "slash", "wind-up updates", "dust updates", "slash updates"));
}

TEST_F(SkillTest, AHitLeadsToTheNextPhaseOnTheSameClock) {
  skill.AddEventFrame(0, AtFrame(9, "miss"));
  skill.AddEventFrame(2, AtFrame(3, "short"));
  skill.OnCast(caster);
  skill.Update(0.2f);
  skill.AdvancePhase();
  // At 0.4 seconds the clock is at frame 12, past the frame 9 of "miss", but that event belongs to
  // phase 0, which was left at frame 6.
  skill.Update(0.2f);
  EXPECT_THAT(TakeEvents(), IsEmpty()) << "the phase between the two is an empty one";
  skill.AdvancePhase();
  // There is no phase after 2, and this extra call leaves the skill there. The clock wasn't reset,
  // so frame 12 is already beyond frame 3 and an update of no length is enough to fire the event.
  skill.AdvancePhase();
  skill.Update(0);
  EXPECT_THAT(TakeEvents(), ElementsAre("short"));
}

TEST_F(SkillTest, EventsWithAnIdFireWheneverItIsRaised) {
  skill.AddEventFrame(0, WithId(5, "short"));
  skill.AddEventFrame(0, WithId(6, "other"));
  skill.OnCast(caster);
  skill.TriggerEventWithId(5);
  skill.Update(0.9f);
  skill.TriggerEventWithId(5);
  EXPECT_THAT(TakeEvents(), ElementsAre("short", "short"));
}

TEST_F(SkillTest, AFailingEventIsLoggedAndTheSkillGoesOn) {
  skill.AddEventFrame(0, AtFrame(0, "short"));
  skill.AddEventFrame(0, AtFrame(0, "broken"));
  skill.OnCast(caster);
  EXPECT_THAT(TakeEvents(), ElementsAre("short"));
  // Taking the log also keeps the fixture's destructor from reporting this expected error as a
  // failure. The broken event was added last and so is tried first, which shows that "short" still
  // starts after it.
  EXPECT_THAT(TakeLog(), ElementsAre(AllOf(HasSubstr("Error trigger event of skill id 1_NormalAttack1_1"),
                                           HasSubstr("no such clip"))));
  EXPECT_THROW(skill.AddEventFrame(0, nullptr), Engine::ArgumentException);
}

TEST_F(SkillTest, ElementsMayStartEndAndInterruptWhileTheyRun) {
  skill.AddEventFrame(0, AtFrame(0, "a"));
  skill.AddEventFrame(0, AtFrame(0, "b"));
  skill.AddEventFrame(0, WithId(1, "c"));
  skill.AddEventFrame(0, AtFrame(3, "late"));
  skill.OnCast(caster);
  // The last added event starts first, so "b" has index 0 and "a" index 1.
  Element& b = *factory->elements[0];
  Element& a = *factory->elements[1];
  // Changes the running elements in the middle of their update: "a" is gone before its turn, while
  // "c" joins and is updated in the same pass.
  b.whenUpdated = [&] {
    skill.RemoveLoopable(a);
    skill.TriggerEventWithId(1);
  };
  TakeEvents();
  skill.Update(0.05f);
  EXPECT_THAT(TakeEvents(), ElementsAre("b updates", "c", "c updates"));

  b.isFinished = true;
  // With "b" finished, "c" is the one left to update, and it interrupts the skill from inside its
  // own update.
  factory->elements[2]->whenUpdated = [&] { skill.Interrupt(); };
  skill.Update(0.01f);
  EXPECT_THAT(TakeEvents(), ElementsAre("c updates", "c is interrupted"));
  EXPECT_TRUE(skill.IsFinish() && skill.IsChannelingFinish());

  // An interrupted skill ignores this second: the elapsed time stays at 0.05 + 0.01, and "late" at
  // frame 3 doesn't fire. The late update and the end still reach "c".
  skill.Update(1);
  skill.LateUpdate(1);
  skill.OnPreFinish(caster);
  EXPECT_THAT(TakeEvents(), ElementsAre("c updates late", "c hears the end"));
  EXPECT_FLOAT_EQ(skill.Elapsed(), 0.06f);
}

TEST_F(SkillTest, ItsTimesCanBeChanged) {
  // Negative amounts are ignored in both directions, and a reduction larger than what is left
  // stops at 0.
  skill.ReduceDurationBy(-1);
  skill.IncreaseDurationBy(-1);
  EXPECT_EQ(skill.Duration(), 1);
  skill.IncreaseDurationBy(0.5f);
  EXPECT_EQ(skill.Duration(), 1.5f);
  skill.ReduceDurationBy(9);
  EXPECT_EQ(skill.Duration(), 0);
  skill.IncreaseDurationBy(1);

  skill.OnCast(caster);
  skill.Update(0.3f);
  EXPECT_FALSE(skill.IsChannelingFinish());
  // Moves the end of channeling from 0.5 to 0.25 seconds, which the clock at 0.3 has already
  // passed. Restoring the original value makes the skill channel again.
  skill.EndChannelingSoonerBy(0.25f);
  EXPECT_TRUE(skill.IsChannelingFinish());
  skill.ReturnChannelingToOriginalValue();
  EXPECT_FALSE(skill.IsChannelingFinish());
}

}  // namespace
