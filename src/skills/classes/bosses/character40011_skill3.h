#pragma once

#include <optional>

#include "skills/classes/emitter_skill.h"

namespace Skills {

class Vfx;

// Calls models that move in step with its caster. Its effects on a joint follow that joint of the latest one.
class Character40011Skill3 final : public EmitterSkill {
 public:
  struct Emitter {
    int activeFrame = 0;  // of the first launch
    int count = 0;
    float interval = 0;  // seconds, like the next
    float intervalRandomness = 0;

    void Members(Engine::MemberList& members);
  };
  struct Info {
    Emitter emitter;

    void Members(Engine::MemberList& members);
  };

  explicit Character40011Skill3(const SkillDependencies& dependencies);

 protected:
  Projectiles LaunchProjectiles(const Event& event) override;
  void OnLoopableElementProduction(const Event& event, Loopable& loopable) override;
  void OnUpdate(float dt) override;

 private:
  void OnModelCreated(const Engine::SceneObject& model);
  float PartOfCastingClip() const;
  void PutAtJoint(Vfx& effect) const;

  std::optional<float> partAtFirst;  // of the caster's clip, when the first model came
  Engine::Ref<Engine::SceneObject> joint;
  std::vector<std::shared_ptr<Vfx>> effectsAtJoint;
};

}  // namespace Skills
