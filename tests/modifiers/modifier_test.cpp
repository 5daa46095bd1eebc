/*
 * Sets up the shared fixture of the modifier tests: it adds the skill systems to the world, builds
 * modifiers from configs as if the caster had hit the target, and reads back names and stats.
 */
#include "modifiers/modifier_test.h"

#include "skills/binding/skill_systems.h"

ModifierTest::ModifierTest() {
  SystemManager& systems = world->EntityWorld().SystemManager();
  systems.SetSystem(std::make_shared<Skills::SkillSystem>(), GameLoopType::Update, 4);
  systems.SetSystem(std::make_shared<Skills::SkillLateUpdateSystem>(), GameLoopType::LateUpdate, 2);
  // Caster and target are members of this class and exist by now, so these frames include them.
  // Members of derived fixtures are added later and miss them.
  RunFrames(2, 1.0 / 64);
}

std::shared_ptr<Modifiers::Modifier> ModifierTest::Make(
    const std::shared_ptr<Modifiers::BaseModifierConfig>& config, const Engine::Ref<Skills::Skill>& skill) {
  // The hit is placed at the target's own position.
  const Modifiers::ModifierSource source{
      caster.Entity(), target.Entity(), target.Position(), target.Position(), skill, {}, 1};
  const Modifiers::ModifierServices services{*environment, *world, interactions, wallHit};
  // May be null for kinds that are done once created.
  return config->CreateModifier(
      {std::make_shared<const Modifiers::ModifierInfo>(config, skill), source, services});
}

bool ModifierTest::Put(const std::shared_ptr<Modifiers::BaseModifierConfig>& config) {
  return target.AddModifier(Make(config));
}

std::string ModifierTest::Name() const {
  return target.GetListModifiers().empty() ? "" : target.GetListModifiers().front()->Name();
}

Stats& ModifierTest::StatsOf(const Skills::Character& fighter, StatsType type) const {
  return *Of<StatsComponent>(fighter).CharacterStats().FindStats(type);
}
