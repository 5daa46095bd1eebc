/*
 * Makes a castable skill from the config of an equipped one. Create wraps Make, which finds the
 * config in the loadout, computes the cast's times, has the configured skill class build the skill
 * and adds the enabled events. The element factory and the projectile spawner are made once and
 * shared by the skills that come from here. A failure on the way leaves Create as an exception
 * that names the skill id.
 */
#include "skills/casting/default_skill_factory.h"

#include <fmt/format.h>

#include "entity_world/movement/map_collider_boundaries_config.h"
#include "skills/binding/equipped_skills.h"
#include "skills/casting/default_skill.h"
#include "skills/casting/projectile_spawner.h"
#include "skills/casting/skill_loopable_element_factory.h"
#include "skills/config/skill_class_full_name.h"
#include "skills/config/skill_classes.h"
#include "skills/config/skill_frame_config.h"
#include "skills/environment.h"

namespace Skills {

namespace {

const SkillClass& ClassOf(const SkillFrameConfig& file) {
  const std::string fullName = SkillClassFullName::ObtainFrom(file.skillClassName);
  if (const SkillClass* const found = SkillClasses::Find(fullName)) return *found;
  throw Engine::KeyNotFoundException(fmt::format("There is no skill class '{}'", fullName));
}

// The file's events are shared: they keep the speed of the latest cast.
void AddEvents(const SkillFrameConfig& file, Skill& skill) {
  for (std::size_t phase = 0; phase < file.eventCollection.size(); ++phase) {
    for (const Skill::Event& event : file.eventCollection[phase].events) {
      // A disabled event is neither scaled nor added, so the skill doesn't get it from here.
      if (!event->enable) continue;
      if (event->trigger->ShowTriggerType() == TriggerType::Frame) {
        // A trigger that reports Frame must be a TimelineTrigger; casting to a reference throws
        // std::bad_cast otherwise.
        dynamic_cast<TimelineTrigger&>(*event->trigger).scaleTime = file.scaleTime;
      }
      event->action->SetScaleTime(file.scaleTime);
      skill.AddEventFrame(static_cast<int>(phase), event);
    }
  }
}

}  // namespace

// The two shared helpers read the member, since given has been moved from. Members are initialised
// in the order of their declaration, so dependencies has to be declared before them.
DefaultSkillFactory::DefaultSkillFactory(Dependencies given)
    : dependencies(std::move(given)),
      loopableElementFactory(std::make_shared<SkillLoopableElementFactory>(dependencies.environment,
                                                                           dependencies.entitySpawner)),
      projectileSpawner(std::make_shared<ProjectileSpawner>(dependencies.promiseWorld,
                                                            dependencies.environment.MapColliders())) {}

std::shared_ptr<Skill> DefaultSkillFactory::Create(Character& caster, const SkillId& skillId,
                                                   const SkillCastingSource& skillCastingSource) {
  try {
    return Make(caster, skillId, skillCastingSource);
  } catch (...) {
    const std::exception_ptr cause = std::current_exception();
    const Engine::Failure failure = Engine::Describe(cause);
    throw Engine::Exception(fmt::format("Error creating skill of id {}\n{}: {}\n{}", skillId.StringValue(),
                                        failure.type, failure.message, failure.trace),
                            cause);
  }
}

std::shared_ptr<Skill> DefaultSkillFactory::Make(Character& caster, const SkillId& skillId,
                                                 const SkillCastingSource& skillCastingSource) const {
  const std::shared_ptr<const SkillFrameConfig> file = FindSkillConfig(skillId);
  const float scale = file->scaleTime;
  // Channelling and the accept window are asked for at the file's scale; the lifetime takes none.
  const Skill::Config config{
      skillId, skillCastingSource, file->Lifetime(), file->ChannelingDuration(scale),
      AcceptWindow(file->AcceptWindowStartTimeInSeconds(scale), file->AcceptWindowEndTimeInSeconds(scale))};
  // The braces fill SkillDependencies by position, so a change to the order of its fields has to
  // be followed here.
  const std::shared_ptr<Skill> skill =
      ClassOf(*file).make({caster, dependencies.environment, dependencies.promiseWorld, config, file,
                           loopableElementFactory, projectileSpawner, dependencies.userInput});
  AddEvents(*file, *skill);
  return skill;
}

std::shared_ptr<const SkillFrameConfig> DefaultSkillFactory::FindSkillConfig(const SkillId& skillId) const {
  // Reads the loadout anew at each call, so a skill equipped later is found without a new factory.
  for (const EquippedSkills::Entry& equipped : dependencies.equippedSkills->AllEquippedSkills()) {
    if (equipped->SkillId() == skillId) return equipped->SkillConfig();
  }
  throw Engine::KeyNotFoundException(fmt::format(
      "Cannot find config for skill of id '{}'. Does the character's model have it?", skillId.StringValue()));
}

}  // namespace Skills
