#pragma once

#include "engine/scene/scene_object.h"
#include "skills/classes/bosses/character50020_skill2.h"
#include "skills/config/base_action.h"

namespace Engine {
class LightningBolt;
}

namespace Skills {

// Grows until it meets something solid, holds there and shrinks again.
class LightningBeam final : public Loopable {
 public:
  enum class Obstacle { Undefined, Ground, Wall };

  // Side walls that don't stop it are out of its way until it shrinks.
  LightningBeam(const Character50020Skill2::Info& info, const Character& caster, Environment& environment);
  void Show(const StoredTemplate& model);  // nothing for none

  bool IsGroundOrWallReached() const { return state == State::Active && hit; }
  const glm::vec2& ShowHitPosition() const { return end; }
  Obstacle ShowHitObstacle() const { return hitObstacle; }

  void Update(float) override {}
  void LateUpdate(float dt) override;
  void Interrupt() override { End(); }
  void OnSkillEnd() override { End(); }
  bool IsFinished() const override { return state == State::Colapse && lengthLeft <= 0; }

 private:
  enum class State { Expand, Active, Colapse };

  void LetThroughWalls();
  void PutWallsBack();
  bool IsStoppedBy(std::string_view wall) const;
  Obstacle KindOf(std::string_view obstacle) const;
  glm::vec3 Along() const;
  glm::vec3 Axis() const;  // in the joint's own space
  void PlaceBolt();
  void End();

  const Character50020Skill2::Info& info;  // the skill's
  Environment& environment;
  Engine::Ref<Engine::SceneObject> joint;
  Engine::Ref<Engine::SceneObject> jointForRotation;
  Engine::Ref<Engine::SceneObject> model;
  Engine::Ref<Engine::LightningBolt> bolt;

  State state = State::Expand;
  float elapsed = 0;
  float length = 0;  // grown so far
  float lengthLeft = 0;
  glm::vec2 end{0, 0};
  bool hit = false;
  Obstacle hitObstacle = Obstacle::Undefined;
};

}  // namespace Skills
