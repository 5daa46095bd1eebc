/*
 * Checks how a projectile and its model live and end together: trails that outlast the model, the
 * side it faces, the effect shown at its end, and models that come late or not at all. The tests
 * shoot through a Volley that belongs to the hero, run some frames and then look at the scene, the
 * projectile's entity or the log. Objects are held by Engine::Ref, which turns false once they are
 * destroyed, so their end can be checked afterwards.
 */
#include <gmock/gmock.h>

#include "engine/effects/particle_system.h"
#include "engine/scene/scene_manager.h"
#include "engine/tasks/task_runner.h"
#include "entity_world/components/entity_game_object_component.h"
#include "projectiles/model/destroy_delay_config.h"
#include "projectiles/volley.h"

namespace {

using testing::HasSubstr;

// The reference matters: the pointer is read after the wait, so the caller may fill it in after
// starting the task. A copy would stay null. The caller's variable has to outlive the task's last
// step.
Engine::Task DestroyInNextFrame(const std::shared_ptr<ProjectileComponent>& projectile) {
  co_await Engine::NextFrame();
  projectile->Destroy();
}

class ProjectileModelTest : public BattleTest {
 protected:
  static std::shared_ptr<Skills::Lifetime> EndingWith(const std::string& effect, float seconds) {
    const auto lifetime = std::make_shared<Skills::DurationLifetime>();
    lifetime->lifetimeInSeconds = seconds;
    lifetime->destroyVfx = {effect, 0.3f};
    return lifetime;
  }

  std::shared_ptr<Volley> volley = std::make_shared<Volley>(hero);
};

TEST_F(ProjectileModelTest, TrailsOutliveIt) {
  const auto rocket = Shoot(*volley, {});
  auto& component = rocket->Entity()->Require<EntityGameObjectComponent>();
  const Engine::Ref<Engine::SceneObject> model = component.GameObject();
  const auto addTrail = [&](float delay) {
    Engine::SceneObject& trail = Engine::NewObject("trail", model.Get());
    trail.Add<DestroyDelayConfig>().delay = delay;
    return Engine::Ref<Engine::SceneObject>(trail);
  };
  // Both are children of the model, but with delays of their own: 0.5 s and 0.2 s.
  const auto smoke = addTrail(0.5f), fire = addTrail(0.2f);
  auto& puffs = smoke->Add<Engine::ParticleSystem>();
  puffs.rate = 60;
  puffs.lifetime = {0.2f, 0.2f};
  RunFrames(6);
  component.Destroy();
  rocket->Destroy();
  RunFrames(2);
  EXPECT_FALSE(model);
  // Had the trails stayed children, they would have gone with the model.
  EXPECT_TRUE(smoke && fire);
  EXPECT_FALSE(puffs.Particles().empty());
  RunFrames(15);
  // 17 frames after the end the shorter delay is over and the longer one isn't. The last puffs
  // live 0.2 s, so an empty system means that no new ones came. The reference to it is good only
  // while the smoke exists.
  EXPECT_TRUE(smoke && !fire);
  EXPECT_TRUE(puffs.Particles().empty()) << "nothing leaves more of them";
  RunFrames(20);
  EXPECT_FALSE(smoke);
}

TEST_F(ProjectileModelTest, FacesAsItsCaster) {
  Launch launch;
  launch.model = "Effect/Hero/Wave";
  // Shoots anew on each call, so the second projectile is launched after the hero has turned.
  const auto sideShown = [&] {
    const auto wave = Shoot(*volley, launch);
    return wave->Entity()->Require<EntityGameObjectComponent>().GameObject()->transform.LocalScale().x;
  };
  EXPECT_EQ(sideShown(), 1);
  hero.SetFacingDirectionToLeft();
  EXPECT_EQ(sideShown(), -1);
}

TEST_F(ProjectileModelTest, OnlyTheLifetimeThatEndsItShowsItsEffect) {
  const auto find = [](const std::string& name) { return Engine::SceneManager::Current().FindObject(name); };
  hero.SetFacingDirectionToLeft();
  Launch launch;
  launch.position = {3, 4};
  // The first would show the projectile's own model as its effect, but its 5 s never run out here.
  // The second ends the projectile after 0.1 s and is the one whose effect must appear.
  launch.lifetimes = {EndingWith(launch.model, 5), EndingWith("Effect/Hero/RisingArc", 0.1f)};
  Shoot(*volley, launch);
  RunFrames(10);
  const Engine::Ref<Engine::SceneObject> effect = find("RisingArc");
  ASSERT_TRUE(effect);
  EXPECT_EQ(effect->transform.Position(), glm::vec3(launch.position, 0));
  EXPECT_EQ(effect->transform.LocalScale().x, -1) << "it should face where the projectile went";
  // Covers both the effect of the lifetime that didn't end it and the model of the projectile
  // itself.
  EXPECT_EQ(find("MeleeProjectile"), nullptr);
  RunFrames(20);
  EXPECT_FALSE(effect);
}

TEST_F(ProjectileModelTest, MayEndWithItsSkillBeforeItsModelComes) {
  Launch launch;
  const auto onHead = std::make_shared<Skills::JointFollowerTrajectoryConfig>();
  onHead->joint = "Head";
  launch.trajectory = onHead;
  std::shared_ptr<ProjectileComponent> projectile;
  // In the very frame in which its model comes, and before it.
  Engine::TaskRunner::Shared().Start(DestroyInNextFrame(projectile));
  // Assigned after the task has started but before it goes on in the next frame, when it finds the
  // projectile here.
  projectile = Load(*volley, launch);
  RunFrames(2);
  // No entity may be left over from a model that arrives for a projectile already destroyed.
  EXPECT_EQ(projectile->Entity(), nullptr);
}

TEST_F(ProjectileModelTest, HitsWithoutAModelOrEffects) {
  AddMonster(0);
  Launch launch;
  // Neither this model nor the effect below can be found. That is expected in the log, while the
  // hit and the end by time happen as usual.
  launch.model = "Nothing";
  launch.lifetimes = {EndingWith("Nowhere", 0.1f)};
  Shoot(*volley, launch);
  EXPECT_EQ(volley->TakeHits(), 1);
  RunFrames(10);
  EXPECT_EQ(volley->Take().back(), "ends by Duration");
  const auto log = TakeLog();
  EXPECT_THAT(log, testing::Contains(HasSubstr("Nothing")));
  EXPECT_THAT(log, testing::Contains(HasSubstr("Skill 1_NormalAttack1_1 error")));
}

}  // namespace
