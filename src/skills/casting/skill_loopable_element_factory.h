/*
 * Maps skill events to elements through one public call, Produce, which relies on const helpers to
 * choose and build them. The factory keeps no state between calls beyond two references.
 */
#pragma once

#include "skills/framework/skill.h"

class Spawner;

namespace Skills {

struct BaseEvent;
class Environment;

// Gives every kind of action that isn't a projectile to who carries it out.
class SkillLoopableElementFactory final : public LoopableElementFactory {
 public:
  SkillLoopableElementFactory(Environment& world, Spawner& spawner)
      : environment(world), entitySpawner(spawner) {}

  std::shared_ptr<Loopable> Produce(Skill& skill, const Skill::Event& event,
                                    const std::shared_ptr<TemplateArgs>& args) override;

 private:
  // The element comes back not yet started, and null if nothing here handles the action.
  std::shared_ptr<Loopable> Make(Skill& skill, const BaseEvent& event,
                                 const std::shared_ptr<TemplateArgs>& args) const;
  std::shared_ptr<Loopable> MakeCameraFx(Character& caster, const BaseEvent& event) const;
  std::shared_ptr<Loopable> MakeTeleport(Skill& skill, const BaseEvent& event) const;

  void AddModifierToTargets(Skill& skill, const BaseEvent& event, const TemplateArgs* args) const;
  void CastEnemySkill(const Character& caster, const BaseEvent& event) const;

  // Neither this nor the spawner is owned, so both must outlive the factory.
  Environment& environment;
  Spawner& entitySpawner;
};

}  // namespace Skills
