/*
 * Shows effects through Skills::Vfx and checks how they look while they run and what is left when
 * they run out, are interrupted or lose their skill. Show builds an element from the shared action
 * and starts it; the record in action->baseVfx decides what appears, so it is set up first. Some
 * tests follow a spawned object named Slash, others read the materials on the hero's body. Run
 * steps an element at 60 frames to the second, while RunFrames moves the scene on without updating
 * the element.
 */
#include "skills/elements/vfx.h"

#include <gmock/gmock.h>

#include "engine/rendering/mesh_renderer.h"
#include "engine/scene/template.h"
#include "entity_world/templates/template_args.h"
#include "skills/config/actions/vfx_action.h"
#include "skills/config/base_event.h"
#include "skills/config/skill_frame_config.h"
#include "skills/preload/resource_preload.h"
#include "skills/vfx/spawn_template.h"
#include "support/skirmish_test.h"

namespace {

using Engine::SceneObject;
using testing::ElementsAre;
using testing::HasSubstr;

class VfxTest : public SkirmishTest {
 protected:
  std::shared_ptr<Skills::Vfx> Show(const SkillCastingSource& source = SkillCastingSource::FromUserInput(),
                                    const std::shared_ptr<TemplateArgs>& args = nullptr) {
    const auto element = std::make_shared<Skills::Vfx>(EventOf(action), *environment, hero, source, args);
    element->Start();
    return element;
  }

  std::shared_ptr<Skills::VfxAction> action = std::make_shared<Skills::VfxAction>();
  Skills::Character& hero = Add({.group = "A", .role = "Hero"});
};

// ---- spawned objects ----

class SpawnTemplateTest : public VfxTest {
 protected:
  SpawnTemplateTest() {
    action->baseVfx = record;
    record->vfxPath = "Slash";
    SetTemplate(R"({ "name": "Slash", "position": [1, 1], "components": { "ParticleRotation": {} } })");
  }
  void SetTemplate(const std::string& content) {
    record->TemporarilyStoreTemplate("Slash", Engine::Template::Read(content));
  }
  template <class Attachment>
  std::shared_ptr<Attachment> AttachBy() {
    const auto attachment = std::make_shared<Attachment>();
    record->attachment = attachment;
    return attachment;
  }
  static SceneObject* Slash() { return Engine::SceneManager::Current().FindObject("Slash"); }
  // Rounds to hundredths so that places can be compared with EXPECT_EQ. The object must exist, as
  // Slash gives null once it is gone.
  static glm::vec2 Place() { return glm::round(glm::vec2(Slash()->transform.Position()) * 100.0f) / 100.0f; }
  static bool IsMirrored() { return Slash()->transform.LocalScale().x < 0; }

  std::shared_ptr<Skills::SpawnTemplateVfx> record = std::make_shared<Skills::SpawnTemplateVfx>();
};

TEST_F(SpawnTemplateTest, AppearsBesideItsCasterTheWayThatSomebodyFaces) {
  const auto beside = AttachBy<Skills::RelativePositionAttachment>();
  beside->relativePosition = {2, 1};
  hero.SetFacingDirectionToLeft();
  struct Case {
    SkillCastingSource source;
    bool isMirrored;
  };
  const SkillCastingSource::KillingHit fromLeft{Direction::Right, {}, {{5, 5}}};
  // The hero faces left, yet only the user's cast is mirrored; the AI cast and the hit with
  // Direction::Right are not. Mirroring turns the offset too, so x = 2 becomes -2 while y stays 1.
  for (const Case& c :
       {Case{SkillCastingSource::FromUserInput(), true}, Case{SkillCastingSource::FromAI(), false},
        Case{SkillCastingSource::FromKilledByEnemy(fromLeft), false}}) {
    const auto element = Show(c.source);
    EXPECT_EQ(Place(), glm::vec2(c.isMirrored ? -2 : 2, 1));
    EXPECT_EQ(IsMirrored(), c.isMirrored);
    element->OnSkillEnd();
    // The removal is looked for a frame after the skill's end. The next round finds Slash by name,
    // so the old one has to be gone by then.
    RunFrames(1);
    EXPECT_EQ(Slash(), nullptr) << "it goes with its skill";
  }

  const auto args = std::make_shared<TemplateArgs>();
  args->SetEntry(TemplateArgsName::Position, {10, 0, 0});
  Show(SkillCastingSource::FromAI(), args);
  // Position replaces the caster's place but the offset still counts: 10 + 2 = 12 and 0 + 1 = 1.
  EXPECT_EQ(Place(), glm::vec2(12, 1));
}

TEST_F(SpawnTemplateTest, StaysWithWhatItIsAttachedTo) {
  AttachBy<Skills::RelativePositionAttachment>()->followCaster = true;
  auto element = Show();
  hero.SetPosition({3, 0, 0});
  Run(*element, 1);
  EXPECT_EQ(Place(), glm::vec2(3, 0));
  element->OnSkillEnd();

  const auto joint = AttachBy<Skills::JointAttachment>();
  joint->jointName = "Head";
  joint->updateType = "LateUpdate";
  joint->_2d = true;
  RunFrames(1);
  element = Show();
  SceneObject& head = *hero.SceneObject().FindDescendant("Head");
  // The head turns and the hero moves after Show, so the new place and the tilted up vector can
  // come only from following the joint during the update.
  head.transform.SetUp({1, 0, 0});
  hero.SetPosition({4, 0, 0});
  Run(*element, 1);
  EXPECT_EQ(Place(), glm::vec2(4, 2));
  EXPECT_NEAR(Slash()->transform.Up().x, 1, near);
  element->OnSkillEnd();

  const auto before = AttachBy<Skills::CameraAttachment>();
  before->relativePosition = {1, 0, 5};
  before->xOnly = true;
  RunFrames(1);
  element = Show();
  EXPECT_EQ(Place(), glm::vec2(1, 5));
  // With xOnly, x follows the camera to 6 + 1 = 7, while y keeps its 5 although the camera is now
  // at 8.
  camera.transform.SetPosition({6, 8, -10});
  element->Update(0);
  EXPECT_EQ(Place(), glm::vec2(7, 5));
  element->OnSkillEnd();

  joint->jointName = "Tail";
  record->attachment = joint;
  RunFrames(1);
  element = Show();
  Run(*element, 1);
  EXPECT_EQ(Place(), glm::vec2(1, 1)) << "where its template stands";
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("Cannot find joint named 'Tail'")));
}

TEST_F(SpawnTemplateTest, LivesItsTimeOrAsLongAsItsSkill) {
  action->timeScale = 2;  // half a second is left
  auto element = Show();
  // Half a second is 30 frames: the object is there at 29 and gone at 32.
  Run(*element, 29);
  EXPECT_NE(Slash(), nullptr);
  Run(*element, 3);
  EXPECT_TRUE(element->IsFinished());
  EXPECT_EQ(Slash(), nullptr);

  action->lifecycleDependOnParentSkill = false;
  element = Show();
  element->OnSkillEnd();
  // Without its element the object still keeps its own time: it is there after 28 scene frames and
  // gone after 32.
  element = nullptr;
  RunFrames(28);
  EXPECT_NE(Slash(), nullptr) << "nobody updates it any more";
  RunFrames(4);
  EXPECT_EQ(Slash(), nullptr);
}

TEST_F(SpawnTemplateTest, FadesOutWhereItCan) {
  SetTemplate(R"({
    "name": "Slash",
    "components": { "Engine.StateAnimator": { "layers": [{ "Fadeout": "Clips/Human/Land" }] } }
  })");
  const auto element = Show();
  Run(*element, 10);
  element->OnSkillEnd();
  // With a Fadeout state the object outlasts the skill's end by more than the single frame seen in
  // the other tests, and the element stays unfinished meanwhile.
  RunFrames(6);
  EXPECT_NE(Slash(), nullptr);
  EXPECT_FALSE(element->IsFinished());
  RunFrames(60);
  EXPECT_EQ(Slash(), nullptr);
  EXPECT_TRUE(element->IsFinished());
}

TEST_F(SpawnTemplateTest, IsMeantForSomeStatesOnly) {
  record->characterState = "Air";
  const auto element = Show();
  EXPECT_EQ(Slash(), nullptr);
  // The hero is not in the air, so nothing is spawned, but the element still lasts its second:
  // unfinished at 58 frames, finished at 61.
  Run(*element, 58);
  EXPECT_FALSE(element->IsFinished()) << "it counts its time all the same";
  Run(*element, 3);
  EXPECT_TRUE(element->IsFinished());

  record->characterState = "Ground";
  record->TemporarilyStoreTemplate("Slash", nullptr);
  EXPECT_THROW(Show(), Engine::Exception) << "it was never loaded";
}

// A check for leftovers over real skill files: the Vfx events in the loaded configs are started
// for one character and then interrupted, after which the number of scene roots has to be back
// where it was.
TEST_F(SpawnTemplateTest, TheHerosSkillsLeaveNothingBehind) {
  Skills::Character& reaper = Add({.group = "A", .role = "Hero", .kind = {1, 1}});
  std::vector<SkillId> ids;
  for (const auto& file :
       std::filesystem::recursive_directory_iterator(assets / "Characters/Group_1/SkillConfig")) {
    if (file.is_regular_file()) ids.emplace_back(file.path().stem().string());
  }
  std::vector<std::shared_ptr<Skills::Vfx>> elements;
  const auto showAll = [&](const Skills::ResourcePreload::SkillConfigs& skills) {
    for (const auto& [id, skill] : skills) {
      for (const auto& phase : skill->eventCollection) {
        for (const auto& event : phase.FindEvents(Skills::ActionType::Vfx)) {
          elements.push_back(std::make_shared<Skills::Vfx>(*event, *environment, reaper,
                                                           SkillCastingSource::FromUserInput(), nullptr));
          elements.back()->Start();
        }
      }
    }
  };
  const auto& roots = Engine::SceneManager::Current().ActiveScene().roots;
  const std::size_t before = roots.size();
  Skills::ResourcePreload::LoadSkillConfigs({1, 1}, ids).Then(showAll);
  // The configs arrive through a promise, so frames have to pass before showAll has run. The count
  // below keeps the test from passing without having shown anything.
  RunFrames(30);
  ASSERT_GT(elements.size(), 20u);
  EXPECT_GT(roots.size(), before);
  for (const auto& element : elements) element->Interrupt();
  elements.clear();
  // Ten seconds leave time for objects that fade out or outlive their element.
  RunFrames(600);
  EXPECT_EQ(roots.size(), before);
}

// ---- the caster's own materials ----

class MaterialVfxTest : public VfxTest {
 protected:
  MaterialVfxTest() { body.SetMaterials({skin}); }

  // White, black and 0 are the resting values that an interrupted effect has to bring back.
  static std::shared_ptr<Engine::Material> MakeMaterial() {
    return Engine::Material::Read(R"({
      "colors": { "_MainColor": [1, 1, 1, 1], "_flashColor": [0, 0, 0, 1] },
      "numbers": { "_flashValue": 0 }
    })");
  }
  const Engine::Material& Worn() const { return *body.SharedMaterials().front(); }

  std::shared_ptr<Engine::Material> skin = MakeMaterial();
  Engine::Renderer& body = hero.SceneObject().FindDescendant("Body")->Require<Engine::Renderer>();
};

TEST_F(MaterialVfxTest, FlashesAndFadesForGood) {
  const auto record = std::make_shared<Skills::ChangeMaterialColorVfx>();
  record->flashColor = Engine::Color::RED;
  record->flashAlphaCurve = Engine::Curve::Linear(0, 1, 1, 0);
  record->flashAlphaDuration = 0.5f;
  action->baseVfx = record;
  body.Object().SetActive(false);  // what is hidden now may be seen before it ends
  auto element = Show();
  body.Object().SetActive(true);
  EXPECT_EQ(Worn().GetNumber("_flashValue"), 1);
  // 15 frames are 0.25 of the 0.5 seconds, half way along a curve that falls from 1 to 0, hence
  // 0.5.
  Run(*element, 15);
  EXPECT_NEAR(Worn().GetNumber("_flashValue"), 0.5f, near);
  EXPECT_EQ(Worn().GetColor("_flashColor"), Engine::Color::RED);
  EXPECT_EQ(Worn().GetColor("_MainColor").a, 1) << "it only flashes";
  EXPECT_EQ(skin->GetNumber("_flashValue"), 0) << "others wear the same skin";

  record->materialAlphaCurve = Engine::Curve::Linear(0, 1, 1, 0);
  // The fade has not begun after 29 of Run's frames, which fits a start frame counted at 30 to the
  // second: it then lasts from 0.5 to 0.75 seconds, frames 30 to 45, and is over by frame 49.
  record->materialAlphaStartFrame = 15;
  record->materialAlphaDuration = 0.25f;
  element = Show();
  Run(*element, 29);
  EXPECT_EQ(Worn().GetColor("_MainColor").a, 1);
  Run(*element, 20);
  element->OnSkillEnd();
  EXPECT_EQ(Worn().GetColor("_MainColor").a, 0) << "the dead stay unseen";
}

TEST_F(MaterialVfxTest, AnInterruptedFlashIsTakenBack) {
  const auto record = std::make_shared<Skills::ChangeMaterialColorVfx>();
  record->flashColor = Engine::Color::RED;
  // A flat curve gives 0.5 at whatever moment the interruption comes.
  record->flashAlphaCurve = record->materialAlphaCurve = Engine::Curve::Linear(0, 0.5f, 1, 0.5f);
  action->baseVfx = record;
  const auto element = Show();
  Run(*element, 10);
  EXPECT_EQ(Worn().GetColor("_MainColor").a, 0.5f);
  // Interrupting takes the colors back, unlike a fade that has run its course. OnSkillEnd follows
  // to show that a second ending changes nothing.
  element->Interrupt();
  element->OnSkillEnd();
  EXPECT_EQ(Worn().GetColor("_MainColor"), Engine::Color::WHITE);
  EXPECT_EQ(Worn().GetColor("_flashColor"), Engine::Color::BLACK);
  EXPECT_EQ(Worn().GetNumber("_flashValue"), 0);
}

TEST_F(MaterialVfxTest, AnotherMaterialIsWornForAWhile) {
  const auto record = std::make_shared<Skills::ChangeMaterialVfx>();
  record->parent = "Body";
  record->materialPath = "Ice";
  record->valueModifiers = {{"_flashValue", 1, Engine::Curve::Linear(0, 0.5f, 1, 1)}};
  // Color curves run from 0 to 255, so full stands for a channel of 1.
  const Engine::Curve full = Engine::Curve::Linear(0, 255, 1, 255);
  const Engine::Curve rising = Engine::Curve::Linear(0, 0, 1, 255);
  // The four numbers are durations. By its own 9 seconds green would reach about 0.06 after half a
  // second; by red's 1 second it reaches 127.5 / 255 = 0.5.
  record->colorModifiers = {{"_MainColor", 1, 9, 9, 9, full, rising, full, full}};
  record->TemporarilyStoreMaterial("Ice", MakeMaterial());
  action->baseVfx = record;
  const auto original = body.SharedMaterials();

  body.Object().SetActive(false);  // what is hidden now may be seen before it ends
  const auto first = Show();
  body.Object().SetActive(true);
  EXPECT_NE(body.SharedMaterials(), original);
  EXPECT_EQ(Worn().GetNumber("_flashValue"), 0.5f);
  Run(*first, 30);
  EXPECT_NEAR(Worn().GetNumber("_flashValue"), 0.75f, near);
  EXPECT_NEAR(Worn().GetColor("_MainColor").g, 0.5f, near) << "red's clock serves all";

  // The second effect starts while the first one's material is on, yet at its end it must give
  // back the original and not that material.
  const auto second = Show();
  EXPECT_TRUE(first->IsFinished()) << "only one at a time";
  first->OnSkillEnd();
  EXPECT_NE(body.SharedMaterials(), original) << "the first one has nothing left to give back";
  Run(*second, 61);
  EXPECT_EQ(body.SharedMaterials(), original);

  Show()->Interrupt();
  EXPECT_EQ(body.SharedMaterials(), original);
  record->TemporarilyStoreMaterial("Ice", nullptr);
  EXPECT_THROW(Show(), Engine::Exception);
  EXPECT_EQ(body.SharedMaterials(), original);
}

}  // namespace
