/*
 * Checks what modifiers show: spawned effects, camera shakes, animations, resized models, hit
 * boxes and reaching limbs. Most tests configure a modifier, put it on the target, run the fight
 * for part of its time and look at the scene, then run on past its end to see what is left.
 * Effects come from small templates built in memory, so that they can be found in the scene by
 * name. Times in configs are partly in frames, of which 30 make a second, while the fight itself
 * runs in steps of 1/64 s.
 */
#include <gmock/gmock.h>

#include "engine/camera/camera_shaker.h"
#include "engine/effects/limb_solver.h"
#include "engine/rendering/mesh_renderer.h"
#include "engine/scene/scene_manager.h"
#include "engine/scene/template.h"
#include "entity_world/movement/movement_component.h"
#include "modifiers/damage/health_component.h"
#include "modifiers/families/body/hitbox_transform.h"
#include "modifiers/families/body/ik.h"
#include "modifiers/families/control/stagger.h"
#include "modifiers/families/knock_up/knockdown.h"
#include "modifiers/families/looks/camera_shake_fx.h"
#include "modifiers/families/looks/impact_vfx.h"
#include "modifiers/families/looks/play_animation.h"
#include "modifiers/families/looks/scale.h"
#include "modifiers/modifier_test.h"
#include "skills/config/actions/base_vfx.h"

namespace Modifiers {
namespace {

class LooksTest : public ModifierTest {
 protected:
  // Searches the whole current scene by name, so effects within one test need different names.
  static bool IsThere(const char* effect) {
    return Engine::SceneManager::Current().FindObject(effect) != nullptr;
  }

  static std::shared_ptr<Skills::SpawnTemplateVfx> Spawning(const std::string& name,
                                                            const std::string& components = "") {
    // The template is stored under the same name as its path, so nothing has to be loaded from
    // assets. Doubled braces are fmt's escape for single ones: "Burst" with its tag gives {
    // "name": "Burst", "components": { "VfxTag": {} } }.
    auto vfx = std::make_shared<Skills::SpawnTemplateVfx>();
    vfx->vfxPath = name;
    vfx->TemporarilyStoreTemplate(
        name, Engine::Template::Read(
                  fmt::format(R"({{ "name": "{}", "components": {{ {} }} }})", name, components)));
    return vfx;
  }

  // The start is in frames but the time to live in seconds: frame 15 means 0.5 s after the
  // modifier begins.
  static VfxConfig Effect(std::shared_ptr<Skills::BaseVfx> vfx, int frame, float seconds) {
    VfxConfig config;
    config.vfx = std::move(vfx);
    config.frame = frame;
    config.ttl = seconds;
    return config;
  }
};

TEST_F(LooksTest, EffectsGoWithTheirModifierUnlessTheyShowItsBeginning) {
  const auto stagger = std::make_shared<StaggerModifierConfig>();
  stagger->modifierDuration = 5;
  // Stars are due at 0.5 s, between the checks at 0.25 s and 0.5625 s. Burst starts at once and
  // carries a VfxTag. The third has no template stored, which costs one log entry but doesn't keep
  // the others from showing.
  stagger->vfx = {Effect(Spawning("Stars"), 15, 5), Effect(Spawning("Burst", R"("VfxTag": {})"), 0, 1),
                  Effect(std::make_shared<Skills::SpawnTemplateVfx>(), 0, 1)};
  Put(stagger);
  EXPECT_THAT(TakeLog(), testing::SizeIs(1)) << "one was never loaded";
  EXPECT_TRUE(IsThere("Burst"));
  Run(0.25f);
  EXPECT_FALSE(IsThere("Stars"));
  Run(0.3125f);
  EXPECT_TRUE(IsThere("Stars"));

  stagger->vfx.pop_back();
  // Replaces the running stagger at 0.5625 s. Stars vanish with the old one, and those of the new
  // one aren't due yet, while Burst lives on.
  Put(stagger);
  Run(0.0625f);
  EXPECT_TRUE(IsThere("Burst"));
  EXPECT_FALSE(IsThere("Stars"));
  // Now 1.0625 s after the first stagger, so the one second of its Burst is over. A second Burst,
  // begun with the second stagger, would still be visible until 1.5625 s.
  Run(0.4375f);
  EXPECT_FALSE(IsThere("Burst")) << "another stagger begins nothing new";
}

TEST_F(LooksTest, ARingShowsHowMuchOfAStunHasPassed) {
  const auto ring = Spawning("Ring", R"("Engine.MeshRenderer": {})");
  // The material has to be on the template before the effect is spawned from it.
  ring->ShowVfxTemplate()->Root().Require<Engine::MeshRenderer>().SetMaterials(
      {Engine::Material::Read(R"({ "numbers": { "_Cutoff": 0 } })")});
  const auto stun = std::make_shared<StunModifierConfig>();
  stun->duration = 1;
  stun->vfx = {Effect(ring, 0, 5)};
  Put(stun);
  Run(0.25f);
  auto& shown = Engine::SceneManager::Current().FindObject("Ring")->Require<Engine::MeshRenderer>();
  // A quarter of the one second has passed. The tolerance leaves room for one frame, which is
  // about 0.016 s.
  EXPECT_NEAR(shown.OwnMaterials().at(0)->GetNumber("_Cutoff"), 0.25f, 0.02f);
}

TEST_F(LooksTest, ALandingIsSeenForTenSeconds) {
  const auto vfx = std::make_shared<Skills::JumpAction::VfxEvent>();
  vfx->fx = Spawning("Dust");
  const auto shake = std::make_shared<Skills::JumpAction::CameraFxEvent>();
  // The cast is dereferenced unchecked, so it relies on a new CameraFxEvent already holding a
  // ShakeFx.
  std::dynamic_pointer_cast<Skills::ShakeFx>(shake->fx)->duration = 1;
  const auto disabled = std::make_shared<Skills::JumpAction::VfxEvent>();
  disabled->fx = Spawning("Mud");
  disabled->enable = false;

  const auto knockdown = std::make_shared<KnockdownModifierConfig>();
  knockdown->height = 1;
  // Up and down take 0.25 s each, so the landing is at about 0.5 s: after the first check, which
  // must not find dust, and before the second at 0.625 s.
  knockdown->timeToPeak = knockdown->timeToGround = 0.25f;
  knockdown->eventCollection.events = {vfx, shake, disabled};
  Put(knockdown);
  Run(0.25f);
  EXPECT_FALSE(IsThere("Dust"));
  Run(0.375f);
  EXPECT_EQ(Name(), "");
  EXPECT_TRUE(IsThere("Dust"));
  EXPECT_FALSE(IsThere("Mud"));
  EXPECT_TRUE(camera.Require<Engine::CameraShaker>().IsShaking());
  // At 9.625 s the dust is some nine seconds old and still there. One more second takes it past
  // its ten, long after the knockdown itself ended.
  Run(9);
  EXPECT_TRUE(IsThere("Dust"));
  Run(1);
  EXPECT_FALSE(IsThere("Dust"));
}

// For these kinds creating the modifier is the whole effect: Make returns null and nothing is left
// to add to a fighter.
TEST_F(LooksTest, SomeKindsAreDoneAtOnce) {
  const auto play = std::make_shared<PlayAnimationModifierConfig>();
  play->name = "Stun";
  // The animation is expected right after Make, without a frame being run, so this delay doesn't
  // hold it back.
  play->delayToApplyInFrames = 10;
  EXPECT_EQ(Make(play), nullptr);
  EXPECT_THAT(target.CurrentAnimationNames(), testing::ElementsAre("Stun"));

  const auto shake = std::make_shared<CameraShakeFxConfig>();
  shake->shake.duration = 1;
  EXPECT_EQ(Make(shake), nullptr);
  EXPECT_TRUE(camera.Require<Engine::CameraShaker>().IsShaking());

  const auto impact = std::make_shared<ImpactVfxModifierConfig>();
  impact->vfxTemplatePath = "Spark";
  impact->timeToLiveInSeconds = 0.5f;
  EXPECT_THROW(Make(impact), Engine::Exception) << "before it is loaded";
  impact->TemporarilyStoreTemplate(
      "Spark", Engine::Template::Read(R"({ "name": "Spark", "components": { "ParticleRotation": {} } })"));
  caster.SetFacingDirectionToLeft();
  EXPECT_EQ(Make(impact), nullptr);
  const Engine::Transform& spark = Engine::SceneManager::Current().FindObject("Spark")->transform;
  EXPECT_EQ(spark.Position(), target.Position());
  // Facing left shows as a negative width, taken from the caster although the spark appears at the
  // target.
  EXPECT_LT(spark.LocalScale().x, 0);
  Run(0.5625f);
  EXPECT_FALSE(IsThere("Spark"));
}

// Some models face left by a negative width.
TEST_F(LooksTest, AResizedOneMayTurn) {
  const auto scale = std::make_shared<ScaleModifierConfig>();
  scale->duration = 0.5f;
  scale->scaleValue = {2, 2, 1};
  Engine::Transform& model = target.SceneObject().transform;
  Put(scale);
  // Stands for a turn during the effect: the width is overwritten with a negative one while the
  // doubled height stays. The modifier must keep that sign when it applies its size again, and
  // must not bring back the old facing when it ends.
  model.SetLocalScale({-1, 2, 1});
  Run(0.25f);
  EXPECT_EQ(model.LocalScale(), glm::vec3(-2, 2, 1));
  Run(0.5f);
  EXPECT_EQ(model.LocalScale(), glm::vec3(-1, 1, 1));
}

TEST_F(LooksTest, ABodyIsHitWhereItsBoxesSay) {
  const auto boxes = std::make_shared<HitboxTransformModifierConfig>();
  boxes->durationInSeconds = 1;
  // Deliberately out of order. Sorted by frame, they start at 0 s, 0.2 s and 0.4 s, and the checks
  // come at 0.125 s, 0.25 s and 0.5 s.
  boxes->hitboxes = {{.frame = 12, .pivotRelativePosition = {0, 0}, .size = {2, 2}},
                     {.frame = 0, .pivotRelativePosition = {0, 0}, .size = {1, 2}},
                     {.frame = 6, .size = {0, 0}}};
  const auto& collider = target.SceneObject().Require<Engine::BoxCollider>();
  const glm::vec3 ownSize = collider.size;

  caster.AddModifier(Make(boxes));  // as a hit does
  Run(0.125f);
  // With the pivot at {0, 0} the center lies half the size away: {1, 2} gives {0.5, 1}.
  EXPECT_EQ(collider.center, glm::vec3(0.5f, 1, 0));
  EXPECT_EQ(collider.size, glm::vec3(1, 2, 0));
  Run(0.125f);
  // A box of size zero switches the collider off instead of shrinking it to a point.
  EXPECT_FALSE(collider.IsSwitchedOn());
  Run(0.25f);
  EXPECT_TRUE(collider.IsSwitchedOn());
  EXPECT_EQ(collider.size, glm::vec3(2, 2, 0));

  // Half of the modifier's second is left, so it is the loss of the target that ends it on the
  // caster.
  target.Entity().Delete();
  Run(0.0625f);
  EXPECT_TRUE(caster.GetListModifiers().empty()) << "it ends with whom it changed";
  EXPECT_EQ(collider.size, ownSize) << "the model will be used again";
}

TEST_F(LooksTest, ALimbReachesForTheEnemyAndComesBack) {
  Engine::SceneObject& shoulder = Engine::NewObject("Shoulder", &caster.SceneObject().Child(0));
  Engine::SceneObject& hand = Engine::NewObject("Hand", &shoulder);
  shoulder.transform.SetLocalPosition({0, 1, 0});
  hand.transform.SetLocalPosition({0.5f, 0, 0});
  hand.Add<Engine::RotationLimit>();
  auto& solver = caster.SceneObject().Child(0).Add<Engine::LimbSolver>();
  solver.bones = {shoulder, hand};
  // Off at first, so that switching it on can be put down to the modifier.
  solver.SwitchOn(false);

  const auto aim = std::make_shared<IkModifierConfig>();
  aim->offset = {0, 0.5f, 0};
  // The modifier sits on the target, yet the arm it moves is the caster's.
  target.AddModifier(Make(aim));
  Run(0.25f);
  EXPECT_TRUE(solver.IsSwitchedOn());
  // The config sets no times, so its defaults decide. At 1.125 s the limb has reached its aim, at
  // 1.5 s the solver still works, and by 2.125 s it is off and the modifier gone.
  Run(0.875f);
  EXPECT_NEAR(glm::distance(solver.target, target.Position() + aim->offset), 0, 1e-3);
  Run(0.375f);
  EXPECT_TRUE(solver.IsSwitchedOn());
  Run(0.625f);
  EXPECT_FALSE(solver.IsSwitchedOn());
  EXPECT_EQ(Name(), "");

  Of<HealthComponent>(target).SetHealth(0);
  EXPECT_THROW(Make(aim), Engine::Exception) << "there is nobody left to aim at";
}

}  // namespace
}  // namespace Modifiers
