#pragma once

#include "skills/casting/default_skill.h"

namespace Modifiers {
class Modifier;
}

namespace Skills {

// A cloud that stays where it was cast. One enemy at a time is under its modifier and sees its effect, for as
// long as it stands inside.
class Character5004Skill2 final : public DefaultSkill {
 public:
  explicit Character5004Skill2(const SkillDependencies& dependencies);

  void AddEventFrame(int phaseIndex, Event eventFrame) override;
  void OnPreFinish(Character& character) override;

 protected:
  void OnUpdate(float dt) override;
  void OnLoopableElementProduction(const Event& event, Loopable& loopable) override;

 private:
  bool IsActive() const;
  std::vector<Character*> FindWhoIsInside() const;
  void Blind(Character& enemy);
  void Release();

  const glm::vec3 casterPositionAtCasting;
  Event projectileEvent;
  Event modifierEvent;
  Event blindVfxEvent;  // none without an effect

  bool isInside = false;
  Engine::Ref<Character> target;
  std::shared_ptr<Modifiers::Modifier> modifier;  // none when the target was too heavy
  std::weak_ptr<Loopable> blindVfx;
};

}  // namespace Skills
