#pragma once

#include <optional>

#include "character_control/default_movement.h"
#include "skills/casting/default_skill.h"

namespace Engine {
class MemberList;
}
namespace HeroStateMachines {
class Animation;
}

namespace Skills {

// Runs for as long as the caster's input asks for it, whatever its file says of its length. Its events never
// happen.
class MoveSkill final : public DefaultSkill {
 public:
  struct Info {
    float speed = 0;  // the caster's own, to which modifiers add

    void Members(Engine::MemberList& members);
  };

  using DefaultSkill::DefaultSkill;

  void OnCast(Character& character) override;
  void Interrupt() override;
  bool IsFinish() const override;

 protected:
  void OnUpdate(float dt) override;

 private:
  std::shared_ptr<HeroStateMachines::Animation> animation;
  std::shared_ptr<MovementComponent> movementComponent;
  std::optional<HeroStateMachines::Move> move;
};

// Its jumps cover their distance only while the caster is asked to run.
class JumpSkill final : public DefaultSkill {
 public:
  using DefaultSkill::DefaultSkill;

 protected:
  void OnLoopableElementProduction(const Event& event, Loopable& loopable) override;
};

}  // namespace Skills
