/*
 * Reads skill events from JSON and checks the records that come out: their defaults, their
 * classes, their scaled times and the searches over them. The fixture first names the records, and
 * Phase then wraps a list of events into a whole collection. Most tests cast the results down to a
 * concrete class by reference, which throws on a wrong class and so checks the kind as well. The
 * last test stands apart and covers the full names of skill classes.
 */
#include "skills/config/config_records.h"

#include <gtest/gtest.h>

#include "engine/json/json.h"
#include "modifiers/base/base_modifier_config.h"
#include "modifiers/modifier_records.h"
#include "skills/config/actions/vfx_action.h"
#include "skills/config/base_event.h"
#include "skills/config/projectiles/cast_projectile_action.h"
#include "skills/config/skill_class_full_name.h"

namespace Skills {
namespace {

class ConfigRecordsTest : public testing::Test {
 protected:
  // Both sets of names are needed before anything is read, since the texts below pick skill and
  // modifier classes by their "__type__".
  ConfigRecordsTest() {
    NameConfigRecords();
    Modifiers::NameRecords();
  }

  // What a phase has in its "events".
  static EventCollection Phase(std::string_view events) {
    // Doubled braces come out of the formatting as single ones, so "{}" becomes {'events': [{}]}.
    // The reader accepts single quotes, which spares the tests from escaping.
    return Engine::ReadJson<EventCollection>(fmt::format("{{'events': [{}]}}", events));
  }
};

// Every field is left out, so all that is checked here are defaults, including the classes chosen
// for trigger, action and projectile.
TEST_F(ConfigRecordsTest, AnEventThatSaysNothingCastsAPlainBlowAtOnce) {
  const auto event = Phase("{}").events.front();

  EXPECT_TRUE(event->enable);
  EXPECT_EQ(dynamic_cast<TimelineTrigger&>(*event->trigger).ShowScaledFrameInSeconds(), 0);

  const auto& action = dynamic_cast<CastProjectileAction&>(*event->action);
  const auto& blow = dynamic_cast<MeleeProjectile&>(*action.projectile);
  EXPECT_EQ(action.ShowActionType(), ActionType::CastProjectile);
  EXPECT_TRUE(blow.hitBoxes.empty());
  EXPECT_TRUE(blow.lifetimes.empty());
  EXPECT_EQ(blow.damageTickerConfig->ShowDamageTickerType(), DamageTickerType::TargetInterval);
  EXPECT_EQ(blow.anchor->ShowFollowerMode(), FollowerMode::None);
  EXPECT_EQ(blow.ShowDeathBehavior(), DeathBehavior::Neutral);
  EXPECT_TRUE(action.ShowEnabledModifiersByOnHitPhase(OnHitPhase::Nullified).empty());
}

// Every kind survives a trip through text with its class, its defaults and its own kind's text.
TEST_F(ConfigRecordsTest, EveryActionIsWrittenAndReadAsItsOwnKind) {
  // Goes by the enum itself, so a kind added there is tested too and needs a class named after it
  // with "Action" at the end.
  for (const auto& [type, name] : ENUM_NAMES<ActionType>) {
    SCOPED_TRACE(name);
    const auto phase = Phase(fmt::format(
        "{{'action': {{'__type__': 'Zevo.Combat.Skills.Events.Actions.{}Action', '__value__': {{}}}}}}",
        name));
    EXPECT_EQ(phase.events.front()->action->ShowActionType(), type);

    const std::string text = Engine::WriteJson(phase, Engine::JsonFormat::Data);
    const auto again = Engine::ReadJson<EventCollection>(text);
    // Compares texts, not objects: whatever the first reading filled in must be written the same
    // way after a second one.
    EXPECT_EQ(Engine::WriteJson(again, Engine::JsonFormat::Data), text);
  }
}

TEST_F(ConfigRecordsTest, AFasterCastBringsTriggersHitBoxesAndEffectsForwardButNotLifetimes) {
  const auto events = Phase(R"(
      {'trigger': {'__type__': 'Zevo.Combat.Skills.Events.Triggers.TimelineTrigger', '__value__': {'frame': 7}},
       'action': {'__type__': 'Zevo.Combat.Skills.Events.Actions.CastProjectileAction', '__value__': {
         'projectile': {'__type__': 'Zevo.Combat.Skills.Events.Actions.CastProjectileAction+MeleeProjectile',
           '__value__': {
             'lifetimes': [{'__type__':
               'Zevo.Combat.Skills.Events.Actions.CastProjectileAction+DurationLifetime',
               '__value__': {'lifetimeInSeconds': 2}}],
             'hitBoxes': [{'__type__': 'Zevo.Combat.Skills.Events.Actions.CastProjectileAction+BoxShape',
               '__value__': {'frame': 15, 'pivotRelativePosition': [-1, 1], 'size': [4, 2]}}]}}}}},
      {'action': {'__type__': 'Zevo.Combat.Skills.Events.Actions.VfxAction',
         '__value__': {'timeToLiveInSeconds': 2}}})")
                          .events;
  // Scaling an action reaches the hit boxes and effects inside it. The trigger belongs to the
  // event and has a scale of its own, set separately below.
  for (const auto& event : events) event->action->SetScaleTime(1.5f);
  auto& trigger = dynamic_cast<TimelineTrigger&>(*events[0]->trigger);
  trigger.scaleTime = 1.5f;

  const auto& blow =
      dynamic_cast<MeleeProjectile&>(*dynamic_cast<CastProjectileAction&>(*events[0]->action).projectile);
  // Frame 7 is 7 / 30 = 0.2333 seconds, rounded to 0.233 before it is divided by the scale. The
  // comparison is exact, so rounding after the division would fail it.
  EXPECT_EQ(trigger.ShowScaledFrameInSeconds(), 0.233f / 1.5f);
  // Frame 15 is 0.5 seconds, which the scale shortens to a third of a second.
  EXPECT_EQ(blow.hitBoxes[0]->ShowAppearTimeInSeconds(), 0.5f / 1.5f);
  // The center is the pivot plus half the size: (-1, 1) + (4, 2) / 2 = (1, 2).
  EXPECT_EQ(blow.hitBoxes[0]->ShowRelativePositionOfCenterPivot(), glm::vec2(1, 2));
  // The lifetime stays at its written 2 seconds, while the effect's 2 seconds below shrink to
  // 1.33.
  EXPECT_EQ(dynamic_cast<DurationLifetime&>(*blow.lifetimes[0]).ShowLifetimeSeconds(), 2);
  EXPECT_EQ(dynamic_cast<VfxAction&>(*events[1]->action).ShowTimeToLiveInSeconds(), 2 / 1.5f);
}

TEST_F(ConfigRecordsTest, ABlowsEnabledModifiersAreGatheredByPhase) {
  const auto events = Phase(R"(
      {'action': {'__type__': 'Zevo.Combat.Skills.Events.Actions.CastProjectileAction', '__value__': {
        'plainEventsByOnHitPhases': [
          {'onHitPhase': 'Damaged', 'plainEvents': [
            {'modifierConfig': {'__type__': 'Zevo.Combat.Modifiers.StaggerModifierConfig', '__value__': {}}},
            {'enable': false, 'modifierConfig': {
              '__type__': 'Zevo.Combat.Modifiers.ImpactVfxModifierConfig',
              '__value__': {'vfxTemplatePath': 'Effect/Star'}}}]},
          {'onHitPhase': 'Impact', 'plainEvents': []},
          {'onHitPhase': 'Damaged', 'plainEvents': [{}]}]}}})")
                          .events;
  const auto& action = dynamic_cast<CastProjectileAction&>(*events[0]->action);

  const auto& damaged = action.ShowEnabledModifiersByOnHitPhase(OnHitPhase::Damaged);
  // Two separate entries for the same phase are merged in their order. The first gives the
  // stagger, its disabled effect is left out, and the empty event of the last entry falls back to
  // a stun.
  ASSERT_EQ(damaged.size(), 2u);
  EXPECT_EQ(damaged[0]->ShowModifierType(), ModifierConfigs::ModifierType::Stagger);
  EXPECT_EQ(damaged[1]->ShowModifierType(), ModifierConfigs::ModifierType::Stun);
  EXPECT_EQ(action.ShowEnabledModifiers().front().first, OnHitPhase::Damaged);
  EXPECT_EQ(action.ListAllTemplatePaths(), std::vector<std::string>{"Effect/Star"}) << "of disabled ones too";
}

TEST_F(ConfigRecordsTest, EventsAreFoundByKindAndByTheIdThatRaisesThem) {
  const EventCollection phase = Phase(R"(
      {}, {'action': {'__type__': 'Zevo.Combat.Skills.Events.Actions.JumpAction', '__value__': {}}},
      {'trigger': {'__type__': 'Zevo.Combat.Skills.Events.Triggers.EventBasedTrigger', '__value__': {'id': 3}}},
      {'trigger': {'__type__': 'Zevo.Combat.Skills.Events.Triggers.EventBasedTrigger', '__value__': {'id': 4}}})");
  const auto& events = phase.events;

  // Pointers are compared, so the searches must return the collection's own events and not equal
  // copies.
  EXPECT_EQ(phase.FindEvents(ActionType::Jump), std::vector{events[1]});
  EXPECT_EQ(phase.FindEvents(TriggerType::Event, 3), std::vector{events[2]});
  // The jump in between is passed over: the neighbor found has the same kind of action, even
  // though its trigger is of another kind.
  EXPECT_EQ(phase.FindLowerEvent(*events[0]), events[2]);
  EXPECT_EQ(phase.FindUpperEvent(*events[3]), events[2]);
  EXPECT_EQ(phase.FindUpperEvent(*events[0]), nullptr);
  // An event that is not in the collection has no place to start from, so the search begins at the
  // top.
  EXPECT_EQ(phase.FindLowerEvent(BaseEvent()), events[0]);
}

TEST(SkillClassFullNameTest, ClassesOfAGroupLieInItsArea) {
  EXPECT_EQ(SkillClassFullName::ObtainFrom("DefaultSkill"), "Zevo.Combat.Skills.DefaultSkill");
  // The part before "Skill3" becomes an area of its own in the full name, while a plain name lies
  // directly under the common prefix. The lookup throws on a lower-case first letter.
  EXPECT_EQ(SkillClassFullName::ObtainFrom("Character40011Skill3"),
            "Zevo.Combat.Skills.Character40011.Character40011Skill3");
  EXPECT_THROW(SkillClassFullName::ObtainFrom("defaultSkill"), Engine::ArgumentException);
}

}  // namespace
}  // namespace Skills
