#include "skills/config/config_records.h"

#include <gtest/gtest.h>

#include "engine/json/json.h"
#include "skills/config/actions/jump_action.h"
#include "skills/config/actions/spawn_character_action.h"
#include "skills/config/actions/teleport_action.h"
#include "skills/config/actions/vfx_action.h"
#include "skills/config/cast_projectile_action.h"
#include "skills/config/skill_class_full_name.h"
#include "skills/config/skill_frame_config.h"

namespace Skills {
namespace {

class ConfigRecordsTest : public testing::Test {
 protected:
  ConfigRecordsTest() { NameConfigRecords(); }

  // What a phase has in its "events".
  static EventCollection Phase(std::string_view events) {
    return Engine::ReadJson<EventCollection>(fmt::format("{{'events': [{}]}}", events));
  }
};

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
  for (const auto& [type, name] : ENUM_NAMES<ActionType>) {
    SCOPED_TRACE(name);
    const auto phase = Phase(fmt::format(
        "{{'action': {{'__type__': 'Zevo.Combat.Skills.Events.Actions.{}Action', '__value__': {{}}}}}}",
        name));
    EXPECT_EQ(phase.events.front()->action->ShowActionType(), type);

    const std::string text = Engine::WriteJson(phase, Engine::JsonFormat::Data);
    const auto again = Engine::ReadJson<EventCollection>(text);
    EXPECT_EQ(Engine::WriteJson(again, Engine::JsonFormat::Data), text);
  }
}

}  // namespace
}  // namespace Skills
