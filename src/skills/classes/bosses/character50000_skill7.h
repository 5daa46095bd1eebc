#pragma once

#include "entity_world/movement/direction.h"
#include "foundation/text/choice.h"
#include "skills/casting/default_skill.h"
#include "skills/classes/parts/moment.h"

namespace Engine {
class MemberList;
}

namespace Skills {

// Takes its caster to one of several places on the map, where it appears as that place says.
class Character50000Skill7 final : public DefaultSkill {
 public:
  struct Pos {
    std::string name;
    int activeFrame = 0;  // when its caster gets there
    glm::vec3 position{0, 0, 0};
    float angle = 0;              // degrees, about the up axis
    std::string fadeinAnimation;  // with which it stands idle there
    Choice<Direction> direction = "Right";

    void Members(Engine::MemberList& members);
    Direction ShowDirection() const { return ParseEnum<Direction>(direction); }
  };
  struct Info {
    std::vector<Pos> positions;
    std::string ordersToUse;  // those that are drawn from, counted from 1: "1, 3"

    void Members(Engine::MemberList& members);
    const Pos& RandomizePos() const;  // fails without any
  };

  explicit Character50000Skill7(const SkillDependencies& dependencies);

 protected:
  void OnUpdate(float dt) override;

 private:
  void FadeInWhenDue();

  const Pos& pos;
  Moment fadeIn;
};

}  // namespace Skills
