#pragma once

#include "character_control/controlled_fight.h"
#include "skills/config/projectiles/cast_projectile_action.h"
#include "skills/config/skill_frame_config.h"

// Skills with a script of their own, in a whole fight and from files that the tests write.
class ScriptedSkillsTest : public ControlledFight {
 protected:
  using Event = Skills::Skill::Event;

  struct File {
    std::string skillClassName{};
    std::string extras{};
    std::vector<Event> events{};
    float scaleTime = 1;
    float lifetimeInSeconds = 20;
    std::string animationName{};
  };
  std::shared_ptr<Skills::Skill> Cast(const Player& caster, const File& file);

  // What can stand in a file.
  static Event Manual(const std::shared_ptr<Skills::BaseAction>& action, const std::string& cookie = "");
  static Event Raised(const std::shared_ptr<Skills::BaseAction>& action, int id);
  static Event AtFrame(const std::shared_ptr<Skills::BaseAction>& action, float frame);
  // A ball that hangs in the air unless it has a speed.
  static std::shared_ptr<Skills::CastProjectileAction> Ball(float seconds, float speed = 0);

  std::vector<glm::vec2> Projectiles() const;  // where all of them are

 private:
  int castCount = 0;
};
