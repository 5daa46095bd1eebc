/*
 * Measures how the figures look in motion: whether a thrown body lands without a jerk, a dying one
 * stays on its back, a newcomer becomes fully visible and walking feet keep to the ground. The
 * fixture throws fighters by adding modifiers to them directly, without any attack, and reads the
 * joints of their models between frames. Its measures are relative to the model's own movement, so
 * they hold for fighters who travel while they are measured.
 */
#include "engine/animation/clip_player.h"
#include "engine/rendering/renderer.h"
#include "entity_world/components/entity_game_object_component.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "modifiers/base/interaction.h"
#include "modifiers/base/modifier_info.h"
#include "modifiers/base/modifier_origin.h"
#include "modifiers/base/wall_hit_config.h"
#include "modifiers/families/knock_up/blast.h"
#include "modifiers/families/knock_up/knockdown.h"
#include "support/characters_test.h"

namespace {

using namespace Modifiers;

// As quick as the shipped blows throw.
template <class Config>
std::shared_ptr<Config> MakeThrow(float timeToPeak, float timeToGround) {
  const auto config = std::make_shared<Config>();
  // Height and lying time are the same for all throws, so they differ in their kind and in how
  // fast they rise and fall.
  config->height = 1;
  config->timeToPeak = timeToPeak;
  config->timeToGround = timeToGround;
  config->timeToLie = 1;
  return config;
}

// The order matters: WhoComesFadesIn takes the front one, which is the knockdown. The blast is
// built apart because it also needs a roll duration, which MakeThrow doesn't set.
std::vector<std::shared_ptr<ThrowModifierConfig>> AllThrows() {
  const auto blast = MakeThrow<BlastModifierConfig>(0.24f, 0.26f);
  blast->rollDuration = 0.3f;
  return {MakeThrow<KnockdownModifierConfig>(0.14f, 0.2f), MakeThrow<LauncherModifierConfig>(0.24f, 0.28f),
          MakeThrow<TripModifierConfig>(0.24f, 0.28f), blast};
}

class FiguresTest : public CharactersTest {
 protected:
  // Where the parts of its body are, seen from where it stands.
  static std::vector<glm::vec2> BodyOf(const Entity& fighter) {
    // Subtracting the model's position cancels the flight of the whole figure and leaves only the
    // change of pose. The model must have all three joints, and their fixed order lets two results
    // be compared index by index.
    const Engine::SceneObject& model = *fighter.Require<EntityGameObjectComponent>().GameObject();
    std::vector<glm::vec2> body;
    for (const auto* const joint : {"Hips", "Chest", "Head"}) {
      body.emplace_back(model.FindDescendant(joint)->transform.Position() - model.transform.Position());
    }
    return body;
  }

  static bool IsLanding(const Entity& fighter) {
    // Judged by the first clip alone; a fighter who plays none isn't landing.
    const auto clips = FighterOf(fighter).CurrentAnimationNames();
    return !clips.empty() && clips.front().ends_with("_Fall2Lie");
  }

  void Throw(Entity& target, const std::shared_ptr<ThrowModifierConfig>& config) {
    // The target counts as its own source, so a throw needs no second fighter.
    const ModifierSource source{target, target};
    const ModifierServices services{*environment, *world, interactions, wallHit};
    FighterOf(target).AddModifier(
        config->CreateModifier({std::make_shared<const ModifierInfo>(config), source, services}));
  }

  // How far the body jumps when its fall turns into lying.
  float JumpOnLanding(Entity& fighter, const std::shared_ptr<ThrowModifierConfig>& config) {
    // Every check that finds the fighter still falling overwrites the pose in before, so at the
    // end it holds the last one ahead of the landing clip. The fighter must not be landing yet at
    // the first check, or there is no pose to compare with.
    Throw(fighter, config);
    std::vector<glm::vec2> before;
    WaitUntil([&] {
      if (IsLanding(fighter)) return true;
      before = BodyOf(fighter);
      return false;
    });
    const std::vector<glm::vec2> after = BodyOf(fighter);
    float jump = 0;
    // The joint that moved most decides: with 0.1 for the hips, 0.3 for the chest and 0.2 for the
    // head the jump is 0.3.
    for (std::size_t i = 0; i < after.size(); ++i) jump = std::max(jump, glm::distance(before[i], after[i]));
    return jump;
  }

  // How fast a foot on the ground slides over it, as part of the way that the body makes.
  float Slip(const Engine::SceneObject& model) {
    const std::array feet{model.FindDescendant("FootRight"), model.FindDescendant("FootLeft")};
    std::vector<std::pair<float, float>> slips;  // each with the height of the foot
    // RunFrames is inside the inner loop, so each sample has a frame of its own: 45 rounds with
    // two feet give 90 samples over 90 frames.
    for (int frame = 0; frame < 45; ++frame) {
      for (const Engine::SceneObject* const foot : feet) {
        const glm::vec2 place = foot->transform.Position();
        const float body = model.transform.Position().x;
        RunFrames(1);
        const float way = model.transform.Position().x - body;
        // A planted foot gives 0, one that is carried along with the body gives 1. The body has to
        // move in each frame, as its way is the divisor.
        slips.emplace_back(place.y, (foot->transform.Position().x - place.x) / way);
      }
    }
    constexpr int onGround = 20;
    // Pairs sort by their first value, the height, so the 20 lowest of the 90 samples come first
    // and stand for the feet on the ground.
    std::ranges::sort(slips);
    float sum = 0;
    // The absolute value keeps slides forward and backward from cancelling each other.
    for (int i = 0; i < onGround; ++i) sum += std::abs(slips[i].second);
    return sum / onGround;
  }

  const std::shared_ptr<CollectionOfInteractions> interactions = std::make_shared<CollectionOfInteractions>();
  const std::shared_ptr<WallHitConfig> wallHit = std::make_shared<WallHitConfig>();
};

TEST_F(FiguresTest, WhoIsThrownLiesWhenHeLands) {
  // Group 1 is the hero, put in by hand because the loop reads only the monsters. Those whose
  // knockdown weight is Ultimate or more are left out.
  std::vector<int> groups{1};
  for (const auto& [key, row] : configs->GetConfig<JsonConfig::Model::MonsterConfig>().constantStat) {
    if (row.ShowKnockdownWeight() < WeightLevel::Ultimate) groups.push_back(row.groupId);
  }
  for (const int group : groups) {
    for (const auto& config : AllThrows()) {
      Entity& fighter = group == 1 ? AddReadyHero() : AddMindless(group, {0, 0});
      EXPECT_LT(JumpOnLanding(fighter, config), 0.35f) << group << " " << config->modifierType;
      Remove(fighter);
    }
  }
}

// A turn of more than 180 degrees blends with others the long way round.
TEST_F(FiguresTest, ADyingClingerStaysOnItsBackWhenItBeginsToFall) {
  const Engine::SceneObject& model = FighterOf(AddMindless(5004, {0, 0})).SceneObject();
  auto& clips = *model.FindInChildren<Engine::ClipPlayer>();
  clips.CrossFade("Die", 0);
  RunFrames(30);
  clips.CrossFade("Blast_FallLoop", 0.1f);
  // Each frame is checked because a turn the wrong way would show only in the middle of the blend.
  // At 60 frames a second a blend of 0.1 seconds takes six frames, so eight go past its end.
  for (int frame = 0; frame < 8; ++frame) {
    RunFrames(1);
    EXPECT_LT(model.FindDescendant("Hips")->transform.Up().y, 0) << frame;
  }
}

// Nothing that happens meanwhile leaves it half transparent.
TEST_F(FiguresTest, WhoComesFadesIn) {
  const auto alpha = [](const Entity& monster) {
    const auto model = monster.Require<EntityGameObjectComponent>().GameObject();
    return model->FindInChildren<Engine::Renderer>()->OwnMaterials().at(0)->GetColor("_MainColor").a;
  };
  const std::function<void(Entity&)> events[] = {
      [](Entity&) {},
      [](Entity& monster) { Kill(monster); },
      [this](Entity& monster) { Throw(monster, AllThrows().front()); },
  };
  for (const auto& happen : events) {
    Entity& monster = Add(CharacterId(5006, 1), {0, 0});
    RunFrames(3);
    // Makes sure that the event falls into the middle of the fading, and not after it.
    EXPECT_LT(alpha(monster), 0.5f);
    happen(monster);
    RunFrames(20);
    // Exactly 1 is asked even of the monster that was killed: 20 frames later it must have
    // finished fading in.
    EXPECT_EQ(alpha(monster), 1);
    Remove(monster);
  }
}

TEST_F(FiguresTest, WhoWalksStandsOnTheGround) {
  const std::pair<int, bool> walks[] = {{1, false},    {1, true},     {1102, false}, {5003, false},
                                        {5005, false}, {5006, false}, {5006, true},  {40012, false}};
  for (const auto& [group, isBackward] : walks) {
    Entity& fighter = group == 1 ? AddReadyHero() : AddMindless(group, {-8, 0});
    ButtonsOf(fighter).StartRun();
    ButtonsOf(fighter).SetRunDirection(Direction::Right, isBackward);
    // Leaves the start of the walk out of the measurement.
    RunFrames(30);
    const auto model = fighter.Require<EntityGameObjectComponent>().GameObject();
    // On average a foot on the ground may slide at most a fifth of the way the body makes.
    EXPECT_LT(Slip(*model), 0.2f) << group << " " << isBackward;
    Remove(fighter);
  }
}

}  // namespace
