#pragma once

#include <memory>

#include "skills/framework/loopable.h"
#include "skills/framework/skill_casting_source.h"
#include "skills/vfx/vfx_logic.h"

class TemplateArgs;

namespace Skills {

struct BaseEvent;
class Character;
class Environment;
struct VfxAction;

// Shows an effect. It ends with its skill, or after its own time even when the skill has ended before.
class Vfx final : public Loopable {
 public:
  Vfx(const BaseEvent& ef, Environment& environment, Character& caster, SkillCastingSource scs,
      std::shared_ptr<TemplateArgs> args);

  const std::shared_ptr<VfxLogic>& ShowLogic() const { return logic; }
  void SetVfxPosition(const glm::vec2& position, const glm::quat& rotation);  // of a spawned object

  void Start() override;
  void Update(float dt) override;
  void LateUpdate(float dt) override { logic->LateUpdate(dt); }
  void Interrupt() override;
  void OnSkillEnd() override;
  bool IsFinished() const override { return logic->IsFinish(); }

 private:
  std::shared_ptr<VfxLogic> CreateLogic() const;

  std::shared_ptr<const VfxAction> vfxAction;
  Environment& environment;
  Engine::Ref<Character> caster;
  SkillCastingSource scs;
  std::shared_ptr<TemplateArgs> args;
  std::shared_ptr<VfxLogic> logic;
};

}  // namespace Skills
