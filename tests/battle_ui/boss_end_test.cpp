/*
 * Fights a boss to its end: the hero strikes until the finishing button is offered, then a skill
 * key has to finish the boss and complete the run. The fixture finds the boss once its
 * introduction is over, and Strike uses that reference for each blow.
 */
#include <gmock/gmock.h>

#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "characters/hud/hud_pool.h"
#include "engine/input/input.h"
#include "entity_world/entities/entity_group.h"
#include "entity_world/movement/movement_component.h"
#include "modifiers/damage/die_system.h"
#include "modifiers/damage/health_component.h"
#include "support/run_test.h"

namespace {

// The hero beside Orrec, who has just been introduced.
class BossEndTest : public RunTest {
 protected:
  void SetUp() override {
    RunTest::SetUp();
    Enter(5);
    // The popup must first be seen; waiting only for its absence would succeed before it had come
    // up.
    WaitUntil([] { return IsShown("BossNamePopup"); });
    WaitUntil([] { return !IsShown("BossNamePopup"); });
    const auto meet = [this](Entity* monster) { boss = *monster; };
    Run()->World().VisitEntitiesByGroup(EntityGroup::GROUP_B, EntityType::Creature, meet);
  }

  void Strike() {
    const float place = boss->Require<MovementComponent>().Position().x;
    // The boss may have moved, so the hero is placed anew before each blow, 1.5 to its left and
    // facing it.
    Send(place - 1.5f);
    Ilven().Require<MovementComponent>().SetFacingDirection(Direction::Right);
    Ilven().Require<HeroStateMachines::HeroStateMachineComponent>().UserInput().StartComboAttack();
    RunFrames(1);
  }

  Engine::Ref<Entity> boss;
};

TEST_F(BossEndTest, ASkillKeyFinishesHimInAClearPicture) {
  boss->Require<HealthComponent>().SetHealth(10);
  std::set<std::string> numbers;
  while (!IsShown("btn_finish")) {
    Strike();
    // Gathered after every blow, as a number may be gone by the next.
    for (const auto* const label : HUDPool::GetRoot().FindAllInChildren<Engine::Label>())
      numbers.insert(label->text);
  }
  EXPECT_THAT(numbers, testing::Not(testing::Contains("0")));

  Engine::Input::Current().Press(Engine::Key::U);
  RunFrames(3);
  EXPECT_FALSE(IsShown("btn_attack"));
  WaitUntil([] { return Run()->Rules().Result() == DungeonLogic::DungeonResult::Completed; });
}

}  // namespace
