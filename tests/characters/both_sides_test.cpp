/*
 * Films skills twice, cast to the right and to the left, and demands that the two films agree
 * number by number within 0.15. Duel uses the test fixture as a plain object: ListSkills reads the
 * skills from the configs, and Film sets up two fighters, casts and records boxes around what is
 * drawn. Each call runs on a Duel of its own that ends with the statement, so no fighter from one
 * film stands in the next.
 */
#include <gmock/gmock.h>

#include <set>

#include "engine/rendering/mesh_renderer.h"
#include "engine/rendering/skinned_mesh_renderer.h"
#include "engine/scene/scene_manager.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "modifiers/damage/aether_component.h"
#include "support/characters_test.h"

namespace {

using JsonConfig::Model::HeroAndMonsterConfig;
using JsonConfig::Model::MonsterConfig;

// A fight in a game of its own: in each of them the dice fall alike.
class Duel final : public CharactersTest {
 public:
  // Of everybody who turns.
  std::vector<SkillId> ListSkills() const {
    std::vector<CharacterId> fighters{CharacterId(1, 1)};
    for (const auto& [key, row] : configs->GetConfig<MonsterConfig>().constantStat) {
      const bool fights = row.ShowRole() != EntityRole::Environment;
      if (fights && !row.immovable) fighters.emplace_back(row.groupId, row.subId);
    }
    std::vector<SkillId> skills;
    for (const CharacterId& id : fighters) {
      for (const SkillId& skill : configs->GetConfig<HeroAndMonsterConfig>().ListAllSortedSkillIdOf(id)) {
        if (skill.Category() == SkillCategory::Skill) skills.push_back(skill);
      }
    }
    return skills;
  }

  // Casts it at somebody two steps ahead. Each frame shows the edges of every piece that has a shape: how
  // far ahead they are, and how high.
  std::vector<std::vector<float>> Film(const SkillId& skill, Direction facing) {
    const glm::vec2 ahead = DirectionMethods::ToNormalizedVector2(facing);
    const bool isHeros = skill.GroupId() == 1;
    const Entity& hero = AddReadyHero();
    // The caster looks along `ahead` in both cases: a casting hero has the monster at 2 in front,
    // while a casting monster stands at 2 behind, with the hero before it.
    const Entity& monster = AddMindless(isHeros ? 5006 : skill.GroupId(), ahead * (isHeros ? 2.0f : -2.0f));
    for (const Entity* const fighter : {&hero, &monster}) {
      auto& movement = fighter->Require<MovementComponent>();
      movement.SetFacingDirection((fighter == &hero) == isHeros ? facing
                                                                : DirectionMethods::Opposite(facing));
      movement.SetMovingDirection(DirectionMethods::ToNormalizedVector2(movement.FacingDirection()));
    }
    hero.Require<AetherComponent>().Add(100);
    Cast(isHeros ? hero : monster, skill.StringValue());

    std::vector<std::vector<float>> film;
    for (int frame = 0; frame < 120; ++frame) {
      RunFrames(1);
      std::vector<float>& picture = film.emplace_back();
      // Both visits below append to the same picture, skinned pieces first, so the order of the
      // numbers is part of what is compared.
      const auto add = [&](const Engine::Renderer& renderer) {
        if (!renderer.IsRunning()) return;
        Engine::Drawing drawing;
        renderer.Draw(drawing);
        for (const Engine::Drawing::Piece& piece : drawing.Pieces()) {
          // Starts inside out, so that the first point sets both corners.
          glm::vec2 low(1000), high(-1000);
          for (const glm::vec3& point : drawing.Outline(piece)) {
            // Facing left makes ahead.x -1, which turns a point at -2 into 2 and lets both films
            // be compared directly.
            const glm::vec2 place(point.x * ahead.x, point.y);
            low = glm::min(low, place);
            high = glm::max(high, place);
          }
          picture.insert(picture.end(), {low.x, low.y, high.x, high.y});
        }
      };
      Engine::SceneManager::Current().VisitComponents<Engine::SkinnedMeshRenderer>(add);
      Engine::SceneManager::Current().VisitComponents<Engine::MeshRenderer>(add);
    }
    return film;
  }

 private:
  // The base class leaves this pure, so without a body no Duel could be created by hand.
  void TestBody() override {}
};

// Only sparks and the like fall where they may.
TEST(BothSidesTest, SkillsLookAlike) {
  const std::set<std::string> exceptions{
      "40011_Skill2_1", "5007_Skill3_1", "50020_Skill1_1",  // the dice say to which side they go
      "5003_Skill2_1",  "5006_Skill2_1",                    // balls with spots, which only turn
  };
  for (const SkillId& skill : Duel().ListSkills()) {
    if (exceptions.contains(skill.StringValue())) continue;
    const auto right = Duel().Film(skill, Direction::Right);
    const auto left = Duel().Film(skill, Direction::Left);
    for (std::size_t frame = 0; frame < right.size(); ++frame) {
      // Pointwise also fails when the pictures differ in length, as when a piece is drawn on one
      // side only. The first mismatch ends the test, later skills included.
      ASSERT_THAT(left[frame], testing::Pointwise(testing::FloatNear(0.15f), right[frame]))
          << skill.StringValue() << " in frame " << frame;
    }
  }
}

}  // namespace
