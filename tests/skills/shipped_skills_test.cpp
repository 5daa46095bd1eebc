/*
 * Checks the game's real assets instead of ones written by the test: that clips, joints and
 * templates named by the skills exist, that skill files have a row in the rules, and that timings
 * and effects keep to the rules of play. The fixture loads the game's configs once per test and
 * offers two ways in: by fighter, through the preloading the game uses, or by reading the
 * monsters' skill files one after another. Traces name the fighter or skill at fault.
 */
#include "app_shell/start_game.h"
#include "engine/animation/clip_player.h"
#include "engine/scene/template.h"
#include "engine/storage/files.h"
#include "entity_world/components/character_model_loader.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/config_manager.h"
#include "modifiers/families/looks/play_animation.h"
#include "skills/classes/movement_skills.h"
#include "skills/config/actions/animation_action.h"
#include "skills/config/actions/vfx_action.h"
#include "skills/config/projectiles/cast_projectile_action.h"
#include "skills/config/skill_frame_config.h"
#include "skills/preload/resource_preload.h"
#include "support/application_test.h"
#include "support/is_blow.h"

namespace Skills {
namespace {

class ShippedSkillsTest : public ApplicationTest {
 protected:
  // The assets are the shipped ones, so WriteAsset must not be used in these tests: it would write
  // into that folder.
  ShippedSkillsTest() : ApplicationTest(ASSETS_FOLDER) {
    DefineGame();
    configs.Init(Utils::Context::OutOfDungeon, ResourceLoadMode::Instantly);
  }

  std::vector<CharacterId> Fighters() const {
    std::vector<CharacterId> fighters;
    for (const auto& folder : std::filesystem::directory_iterator(assets / "Characters")) {
      const std::string name = folder.path().filename().string();
      // Takes the number behind "Group_", so "Group_12" gives 12, and the first member stands for
      // the whole group. A folder with something other than a number there makes std::stoi throw.
      if (name.starts_with("Group_")) fighters.emplace_back(std::stoi(name.substr(6)), 1);
    }
    return fighters;
  }

  const std::vector<SkillId>& SkillsOf(const CharacterId& fighter) const {
    return configs.GetConfig<JsonConfig::Model::HeroAndMonsterConfig>().ListAllSortedSkillIdOf(fighter);
  }

  void VisitMonsterSkills(const std::function<void(const SkillFrameConfig&)>& visit) const {
    for (const auto& entry : std::filesystem::recursive_directory_iterator(assets / "Characters")) {
      const std::string name = entry.path().filename().string();
      // Leaves out the heroes, whose files begin with "1_". The underscore matters: a name
      // starting with "10_" is still visited.
      if (!name.ends_with(".asset") || name.starts_with("1_")) continue;
      SCOPED_TRACE(name);
      // Reads the file directly, without the resources, so the visitor sees the config as written,
      // before a preload has filled in templates.
      const auto asset =
          Engine::ReadJson<std::shared_ptr<Engine::DataAsset>>(Engine::ParseJson(Engine::ReadFile(entry)));
      // Throws if an asset below this folder is of another type, which fails the test instead of
      // skipping the file.
      visit(dynamic_cast<const SkillFrameConfig&>(*asset));
    }
  }

  ConfigManager configs;
};

void ExpectClip(const Engine::SceneObject& model, const std::string& name) {
  // An empty name means that no clip is wanted and passes.
  if (name.empty()) return;
  EXPECT_NE(model.FindInChildren<Engine::ClipPlayer>(Engine::Search::All)->Find(name), nullptr) << name;
}

void ExpectJoint(const Engine::SceneObject& model, const std::string& name) {
  EXPECT_NE(model.FindDescendant(name), nullptr) << name;
}

// Looks at the joint alone. A missing effect template has already made the preload fail by the
// time this is called.
void ExpectThere(const Engine::SceneObject& model, const VfxAction& action) {
  const auto* const vfx = dynamic_cast<const SpawnTemplateVfx*>(action.baseVfx.get());
  if (vfx == nullptr) return;
  const auto* const joint = dynamic_cast<const JointAttachment*>(vfx->attachment.get());
  if (joint != nullptr) ExpectJoint(model, joint->jointName);
}

void ExpectThere(const Engine::SceneObject& model, const CastProjectileAction& action) {
  for (const auto& [phase, modifiers] : action.ShowEnabledModifiers()) {
    for (const auto& modifier : modifiers) {
      // Of whom it hits: only what everybody has.
      const auto* const animation =
          dynamic_cast<const Modifiers::PlayAnimationModifierConfig*>(modifier.get());
      if (animation != nullptr) ExpectClip(model, animation->name);
    }
  }
  if (const auto* const melee = dynamic_cast<const MeleeProjectile*>(action.projectile.get())) {
    EXPECT_FALSE(melee->hitBoxes.empty());
  } else {
    // What isn't melee has to be a ranger projectile; the cast throws on another kind.
    const auto& ranger = dynamic_cast<const RangerProjectile&>(*action.projectile);
    EXPECT_TRUE(Engine::Resources::Current().Exists(ranger.templatePath)) << ranger.templatePath;
  }
}

// Sends the action to the check for its real type; other kinds of action pass unchecked. The two
// overloads above must stay declared before this one, or the calls inside would convert back to
// BaseAction and recurse without end.
void ExpectThere(const Engine::SceneObject& model, const BaseAction& action) {
  if (const auto* const animation = dynamic_cast<const AnimationAction*>(&action)) {
    ExpectClip(model, animation->name);
  } else if (const auto* const vfx = dynamic_cast<const VfxAction*>(&action)) {
    ExpectThere(model, *vfx);
  } else if (const auto* const projectile = dynamic_cast<const CastProjectileAction*>(&action)) {
    ExpectThere(model, *projectile);
  }
}

TEST_F(ShippedSkillsTest, FindEverythingThatTheyName) {
  // Guards the loop below, which would pass without checking much if the folders weren't found.
  ASSERT_GT(Fighters().size(), 1u);
  for (const CharacterId& fighter : Fighters()) {
    SCOPED_TRACE(fighter.StringValue());
    std::string failure;
    ResourcePreload::Load({fighter, SkillsOf(fighter)}).Catch([&](const std::exception_ptr& reason) {
      failure = Engine::Describe(reason).message;
    });
    // These frames count towards the fixture's limit of 50,000 for one test, which leaves room for
    // 250 fighters.
    RunFrames(200);
    ASSERT_EQ(failure, "");

    const auto model =
        Engine::Resources::Current().Require<Engine::Template>(CharacterModelLoader::ShowPath(fighter));
    const auto load = ResourcePreload::LoadSkillConfigs(fighter, {});
    // An empty failure could also mean that the load is still under way, so this makes sure that
    // the configs are there. It also means that the callback below runs before the model goes out
    // of scope.
    ASSERT_TRUE(load.IsResolved());
    load.Then([&](const ResourcePreload::SkillConfigs& skills) {
      for (const auto& [skillId, config] : skills) {
        SCOPED_TRACE(skillId.StringValue());
        ExpectClip(model->Root(), config->animationName);
        for (const EventCollection& phase : config->eventCollection) {
          for (const auto& event : phase.events) ExpectThere(model->Root(), *event->action);
        }
      }
    });
  }
}

// One without a row is never cast.
TEST_F(ShippedSkillsTest, HaveARowInTheRulesEach) {
  const auto& rules = configs.GetConfig<JsonConfig::Model::HeroAndMonsterConfig>();
  for (const auto& entry : std::filesystem::recursive_directory_iterator(assets / "Characters")) {
    if (entry.path().extension() != ".asset") continue;
    const std::string name = entry.path().stem().string();
    // The file name without its extension is the skill's id, so a misnamed file fails here as
    // well.
    EXPECT_NE(rules.TryFindSkillStats(SkillId(name)), nullptr) << name;
  }
}

// The skill's speed replaces the other as soon as it is cast.
TEST_F(ShippedSkillsTest, LetEverybodyRunAsFastAsItsRowSays) {
  for (const CharacterId& fighter : Fighters()) {
    const std::string skill = SkillId(fighter.GroupId(), SkillCategory::Move, 1, 1).StringValue();
    const auto config = Engine::Resources::Current().Require<SkillFrameConfig>(
        fmt::format("Characters/Group_{}/SkillConfig/Move/{}", fighter.GroupId(), skill));
    const auto& row = configs.GetConfig<JsonConfig::Model::HeroAndMonsterConfig>().FindBasicStats(fighter);
    // The row's number is converted to float so that both sides are rounded alike: as doubles, 3.2
    // and 3.2f are not equal.
    EXPECT_EQ(config->extras.Read<MoveSkill::Info>().speed, static_cast<float>(row.moveSpeed)) << skill;
  }
}

// Gather, strike, settle: a blow can't be followed before it has struck, nor later than it lasts, and the
// next press counts before the next blow may begin.
TEST_F(ShippedSkillsTest, TheHeroesCombosLeaveTimeForTheNextPress) {
  for (const SkillId& skillId : SkillsOf(CharacterId(1, 1))) {
    // All normal attacks belong to the combo, but of the air attacks only those with a minor id
    // below 3; the rest are skipped.
    const bool isChained = skillId.Category() == SkillCategory::NormalAttack ||
                           (skillId.Category() == SkillCategory::AirAttack && skillId.MinorId() < 3);
    if (!isChained) continue;
    SCOPED_TRACE(skillId.StringValue());
    const auto config = Engine::Resources::Current().Require<SkillFrameConfig>(
        "Characters/Group_1/SkillConfig/Combo/" + skillId.StringValue());

    // Finds the latest blow of the first phase. Starting from 0 makes a skill without a blow fail
    // the next check, and the cast throws for a blow that isn't bound to a frame.
    float lastStrike = 0;
    for (const auto& event : config->ParseEventCollection().at(0).FindEvents(ActionType::CastProjectile)) {
      lastStrike = std::max(lastStrike, dynamic_cast<TimelineTrigger&>(*event->trigger).frame);
    }
    EXPECT_GT(lastStrike, 0);
    EXPECT_GT(config->attackStateWindowStartFrame, lastStrike);
    // If the next blow may begin at frame 15, a press has to count before frame 12: a start at 11
    // passes, one at 12 fails.
    EXPECT_LT(config->acceptWindowStartFrame, config->attackStateWindowStartFrame - 3);
    EXPECT_GE(config->attackStateWindowEndFrame, config->channelingExitFrame);
    // The skill has to live through its whole channeling, or it would end before the exit frame.
    EXPECT_GE(config->lifetimeInSeconds, config->ChannelingDuration(1));
  }
}

bool IsWarning(const BaseEvent& event) {
  const auto* const vfx = dynamic_cast<const VfxAction*>(event.action.get());
  // Anything but a spawned template leaves this null and is no warning.
  const auto* const shown = vfx == nullptr ? nullptr : dynamic_cast<SpawnTemplateVfx*>(vfx->baseVfx.get());
  return shown != nullptr && shown->vfxPath.ends_with("Warning");
}

// A light first, then the blow, then a moment in which the monster can be struck.
TEST_F(ShippedSkillsTest, MonstersShowWhatIsComingAndLeaveAnOpening) {
  constexpr float timeToSee = 10, opening = 10;  // frames
  VisitMonsterSkills([&](const SkillFrameConfig& config) {
    bool isAttack = false;
    // Stays infinite if the skill shows no warning, so an attack without one fails the check
    // against the opening below.
    float warnedAt = std::numeric_limits<float>::infinity();
    std::vector<float> strikes;
    for (const EventCollection& phase : config.ParseEventCollection()) {
      for (const auto& event : phase.events) {
        // Noted before the trigger is looked at, so a skill whose blows are raised by id also
        // counts as an attack and needs a warning, although such blows have no frame to compare.
        isAttack = isAttack || IsBlow(*event);
        const auto* const trigger = dynamic_cast<const TimelineTrigger*>(event->trigger.get());
        if (trigger == nullptr) continue;
        if (IsWarning(*event)) warnedAt = std::min(warnedAt, trigger->frame);
        if (IsBlow(*event)) strikes.push_back(trigger->frame);
      }
    }
    if (!isAttack) return;
    EXPECT_LT(warnedAt, opening);
    // With a warning at frame 4 a blow may land from frame 14 on, and one at 14 requires
    // channeling to last until frame 24 at least. Frames of different phases can be compared
    // because the phases share one clock.
    for (const float strike : strikes) {
      EXPECT_GE(strike, warnedAt + timeToSee);
      EXPECT_GE(static_cast<float>(config.channelingExitFrame), strike + opening);
    }
  });
}

// Whoever comes next may hurt him, but not throw him down again before he stands.
TEST_F(ShippedSkillsTest, MonstersLetWhomTheyThrowDownGetUp) {
  using enum ModifierConfigs::ModifierType;
  VisitMonsterSkills([](const SkillFrameConfig& config) {
    for (const EventCollection& phase : config.ParseEventCollection()) {
      for (const auto& event : phase.FindEvents(ActionType::CastProjectile)) {
        const auto& blow = dynamic_cast<const CastProjectileAction&>(*event->action);
        // Gathers the effects of one blow on whoever it damages, so that the protection has to
        // come from the same blow as the throw.
        std::set<ModifierConfigs::ModifierType> effects;
        for (const auto& modifier : blow.ShowEnabledModifiersByOnHitPhase(OnHitPhase::Damaged))
          effects.insert(modifier->ShowModifierType());
        // True if at least one of the given effects is present, so either of the two protections
        // is enough below.
        const auto has = [&](auto... effect) { return (effects.contains(effect) || ...); };
        EXPECT_FALSE(has(Trip)) << "no weight keeps him from that";
        if (has(Knockdown, Launcher, Blast, Ragdoll)) EXPECT_TRUE(has(SuperArmor, Immune));
      }
    }
  });
}

}  // namespace
}  // namespace Skills
