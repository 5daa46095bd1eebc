/*
 * Turns the loaded skill configurations of a character into the set of skills it has equipped.
 * Prepare starts the loading and, once it is done, sorts the skills by category into their places,
 * some with input and attack windows and some without. The result lands in equippedSkills, and
 * success or failure is reported through creationPromise. A character for whom no spawn skill
 * matches the level pool is rejected.
 */
#include "skills/binding/default_equipped_skills_component.h"

#include <fmt/format.h>

#include <concepts>

#include "foundation/collections/collection_extension.h"
#include "skills/config/skill_frame_config.h"
#include "skills/preload/resource_preload.h"

namespace Skills {

namespace {

using Loaded = ResourcePreload::SkillConfigs::value_type;
using Add = void (EquippedSkills::*)(EquippedSkills::Entry);

// For skills that no combo input follows: the accept window is 0 to 0 with an empty list of
// inputs, and the attack state window has no length either.
EquippedSkills::Entry Plain(const Loaded& skill) {
  return std::make_shared<EquippedSkill>(
      skill.first, IgnoreWindow(0, 0), HeroStateMachines::AnimationFrame(), skill.second,
      std::make_shared<InputAcceptWindow>(AcceptWindow(0, 0), std::vector<InputAcceptWindow::Input>()),
      std::make_shared<AttackStateWindow>(0.0f, 0.0f));
}

// With the times in which a further blow may follow.
EquippedSkills::Entry Windowed(const Loaded& skill) {
  // The scale from the file goes into all four times, so both windows are scaled alike.
  const SkillFrameConfig& file = *skill.second;
  const float scale = file.scaleTime;
  const AcceptWindow forNextBlow(file.AcceptWindowStartTimeInSeconds(scale),
                                 file.AcceptWindowEndTimeInSeconds(scale));
  return std::make_shared<EquippedSkill>(
      skill.first, IgnoreWindow(0, 0), HeroStateMachines::AnimationFrame(), skill.second,
      std::make_shared<InputAcceptWindow>(forNextBlow, std::vector{InputAcceptWindow::Input::ComboAttack}),
      std::make_shared<AttackStateWindow>(file.AttackStateWindowStartTimeInSeconds(scale),
                                          file.AttackStateWindowEndTimeInSeconds(scale)));
}

// Puts loaded skills into the places for their categories, in the order in which they came.
class Outfitter {
 public:
  explicit Outfitter(const ResourcePreload::SkillConfigs& given) : skills(given) {}

  // Further ones of the category stay out.
  void Equip(SkillCategory category, Add add, int order = 1) {
    for (const Loaded& skill : skills) {
      // The order is counted down on matches alone, since && skips it for other categories. With
      // Jump A, Dash, Jump B and order 2, A brings it to 1 and B to 0, so B is equipped; a third
      // jump would bring it to -1 and stay out.
      if (skill.first.Category() == category && --order == 0) (equipped.*add)(Plain(skill));
    }
  }

  template <class Fits>
  void EquipAll(const Fits& fits, Add add, EquippedSkills::Entry (*form)(const Loaded&)) {
    for (const Loaded& skill : skills) {
      if (fits(skill.first)) (equipped.*add)(form(skill));
    }
  }

  EquippedSkills equipped;

 private:
  const ResourcePreload::SkillConfigs& skills;
};

// Makes a test that accepts an id if its category equals at least one of those given.
auto Of(std::same_as<SkillCategory> auto... categories) {
  return [=](const SkillId& id) { return ((id.Category() == categories) || ...); };
}

// A skill with an id that is taken already is never cast, so the order counts.
EquippedSkills Equip(const ResourcePreload::SkillConfigs& skills, const std::vector<int>& spawnLevels) {
  Outfitter outfitter(skills);
  outfitter.Equip(SkillCategory::Dash, &EquippedSkills::AddForwardDash);
  outfitter.Equip(SkillCategory::DashBackward, &EquippedSkills::AddBackwardDash);
  outfitter.EquipAll(
      [&](const SkillId& id) {
        return id.Category() == SkillCategory::Spawn && ArrayExtension::Contains(spawnLevels, id.Level());
      },
      &EquippedSkills::AddSpawn, Plain);
  outfitter.Equip(SkillCategory::Move, &EquippedSkills::AddForwardMove);
  outfitter.Equip(SkillCategory::MoveBackward, &EquippedSkills::AddBackwardMove);
  outfitter.Equip(SkillCategory::AirDash, &EquippedSkills::AddAirDash);
  outfitter.Equip(SkillCategory::Jump, &EquippedSkills::AddJump);
  // Goes through the list afresh for the second Jump. With a single one loaded, nothing is added
  // and the place stays empty.
  outfitter.Equip(SkillCategory::Jump, &EquippedSkills::Add2ndJump, 2);
  outfitter.Equip(SkillCategory::SuperJump, &EquippedSkills::AddSuperJump);
  outfitter.Equip(SkillCategory::DashAttack, &EquippedSkills::AddDashAtk);
  outfitter.Equip(SkillCategory::DashBackwardAttack, &EquippedSkills::AddBackwardDashAtk);
  outfitter.EquipAll(Of(SkillCategory::AirAttack), &EquippedSkills::AddJumpAtk, Windowed);
  outfitter.EquipAll(Of(SkillCategory::NormalAttack), &EquippedSkills::AddCombo, Windowed);
  outfitter.EquipAll(Of(SkillCategory::Skill, SkillCategory::Healing), &EquippedSkills::AddActive, Windowed);
  outfitter.EquipAll(
      [](const SkillId& id) {
        return SkillCategoryMethods::ShowParentSkillCategory(id.Category()) == ParentSkillCategory::Passive;
      },
      &EquippedSkills::AddPassive, Plain);
  // Comes after the other actives and so takes the later orders: with two of Skill and one
  // FinishMove, the latter is active number 3.
  outfitter.EquipAll(Of(SkillCategory::FinishMove, SkillCategory::Resurrect), &EquippedSkills::AddActive,
                     Plain);
  // A member of a local object is not moved implicitly on return, so without std::move the whole
  // set would be copied.
  return std::move(outfitter.equipped);
}

}  // namespace

DefaultEquippedSkillsComponent::DefaultEquippedSkillsComponent(const CharacterId& kind,
                                                               std::vector<SkillId> skills,
                                                               std::vector<int> spawnLevels)
    : characterId(kind), skillsToEquip(std::move(skills)), spawnSkillLevelPool(std::move(spawnLevels)) {}

void DefaultEquippedSkillsComponent::Prepare() {
  // Writes to members when loading is done, which may be later than this call, so it is tied to
  // the life of the component.
  const auto equip = Engine::WhileAlive(this, [this](const ResourcePreload::SkillConfigs& skills) {
    equippedSkills = std::make_shared<Skills::EquippedSkills>(Equip(skills, spawnSkillLevelPool));
    if (!equippedSkills->GetSpawns().empty()) return;
    // Names the levels that were asked for: a pool of 2 and 3 shows as [2,3]. This comes before
    // the chain reaches PassTo.
    creationPromise.Reject(
        Engine::Exception(fmt::format("There isn't any level of Spawn skill matches with level pool of [{}]",
                                      fmt::join(spawnSkillLevelPool, ","))));
  });
  ResourcePreload::LoadSkillConfigs(characterId, skillsToEquip)
      .Then(equip)
      .Catch([](const std::exception_ptr& cause) {
        // Standing after Then, this also wraps what is thrown while equipping, and keeps the first
        // error as the cause.
        throw EntityCreationException("Error at EquippedSkillsComponent", cause);
      })
      .PassTo(creationPromise);
}

}  // namespace Skills
