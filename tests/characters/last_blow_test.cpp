/*
 * Lets the hero die by every attack of the monsters and checks that he ends up lying, rises from
 * where he lies and is whole again. The parameter shifts his death: at 0 the attack itself kills
 * him, otherwise he is killed that many frames after its first hit. Die stages the death, LastClip
 * then lets time pass and tells which animation he ended in. Each death is passed on as a signal
 * to the bound command.
 */
#include <gmock/gmock.h>

#include "dungeon/contexts/on_entity_death_command.h"
#include "engine/context/command_binder.h"
#include "entity_world/components/entity_game_object_component.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "modifiers/base/modifier.h"
#include "modifiers/damage/health_component.h"
#include "support/characters_test.h"

namespace {

using JsonConfig::Model::HeroAndMonsterConfig;
using JsonConfig::Model::MonsterConfig;

// The hero's death by each attack that monsters have, or so many frames after it has struck him.
class LastBlowTest : public CharactersTest, public testing::WithParamInterface<int> {
 protected:
  LastBlowTest() {
    commands.Bind<OnEntityDeathSignal>().To<OnEntityDeathCommand>();
    damageSystem->entityDeathEventHandlerLate.Subscribe(
        [this](const EntityDeathEventArgs& death) { binder.Get<OnEntityDeathSignal>()->Dispatch(death); });
  }

  // Leaves out the monsters of the environment and the skills of other categories. Only the group
  // is kept beside the skill, which is all that AddMindless needs.
  std::vector<std::pair<int, SkillId>> AllAttacks() const {
    std::vector<std::pair<int, SkillId>> attacks;
    for (const auto& [key, row] : configs->GetConfig<MonsterConfig>().constantStat) {
      if (row.ShowRole() == EntityRole::Environment) continue;
      const CharacterId monster(row.groupId, row.subId);
      for (const SkillId& skill :
           configs->GetConfig<HeroAndMonsterConfig>().ListAllSortedSkillIdOf(monster)) {
        if (skill.Category() == SkillCategory::Skill) attacks.emplace_back(row.groupId, skill);
      }
    }
    return attacks;
  }

  // False if the attack doesn't reach him.
  bool Die(const Entity& hero, const Entity& monster, const SkillId& attack) {
    auto& health = hero.Require<HealthComponent>();
    // With one health left, the first hit of the attack is his death.
    if (GetParam() == 0) health.SetHealth(1);
    Cast(monster, attack.StringValue());
    // Read after the health has been set, so that lowering it to 1 isn't taken for a hit.
    const int before = health.Health();
    for (int frame = 0; frame < 240 && health.Health() == before; ++frame) RunFrames(1);
    if (health.Health() == before) return false;
    // He is killed this many frames after the hit, in the middle of whatever the attack does to
    // him.
    RunFrames(GetParam());
    while (health.IsAlive()) {  // some attacks make him immune for a while
      Kill(hero);
      RunFrames(1);
    }
    return true;
  }

  // Which has left him as he is then.
  std::string LastClip(const Entity& hero, int frames) {
    std::string last;
    for (int frame = 0; frame < frames; ++frame) {
      RunFrames(1);
      const auto playing = FighterOf(hero).CurrentAnimationNames();
      // A frame without a clip keeps the name of the frame before.
      if (!playing.empty()) last = playing.back();
    }
    return last;
  }

  static glm::vec3 HeadOf(const Entity& hero) {
    const auto model = hero.Require<EntityGameObjectComponent>().GameObject();
    return model->FindDescendant("Head")->transform.Position();
  }

 private:
  // Comes before the command binder, which is built on it.
  Engine::InjectionBinder binder;
  Engine::CommandBinder commands{binder};
};

TEST_P(LastBlowTest, LeavesHimLyingAndWholeWhenHeRises) {
  for (const auto& [group, attack] : AllAttacks()) {
    SCOPED_TRACE(attack.StringValue());
    bool isDead = false;
    // The distances are tried until one is deadly. An attack that reaches him from none of them is
    // passed over without a check.
    for (const float distance : {1.5f, 3.0f, 8.0f}) {
      if (isDead) break;
      Entity& hero = AddReadyHero();
      Entity& monster = AddMindless(group, {-distance, 0});
      isDead = Die(hero, monster, attack);
      if (isDead) {
        EXPECT_THAT(LastClip(hero, 240), testing::AnyOf("Die", testing::HasSubstr("LieLoop")));
        // Taken once he has come to rest, as the mark for where the rising has to begin.
        const glm::vec3 headOnGround = HeadOf(hero);
        ButtonsOf(hero).StartSkill(SkillId("1_Resurrect1_1"));
        RunFrames(2);
        // Two frames into the rising the head may have moved by less than 0.2, so he can't snap
        // into another pose first.
        EXPECT_LT(glm::distance(HeadOf(hero), headOnGround), 0.2f);
        ButtonsOf(hero).StopSkill();
        EXPECT_THAT(LastClip(hero, 180), testing::StartsWith("Idle"));
        EXPECT_EQ(StateOf(hero), "Idle");
        EXPECT_THAT(FighterOf(hero).GetListModifiers(), testing::IsEmpty());
      }
      Remove(hero, monster);
    }
  }
}

// Death by the attack itself, soon after it and well after it.
INSTANTIATE_TEST_SUITE_P(Moments, LastBlowTest, testing::Values(0, 20, 80));

}  // namespace
