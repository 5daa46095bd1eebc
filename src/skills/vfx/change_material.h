#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/rendering/renderer.h"
#include "skills/vfx/vfx_logic.h"

namespace Skills {

class Character;
struct ChangeMaterialVfx;

// Gives some parts of a character's model another material for a while and changes its properties meanwhile.
// The earlier materials come back at the end, at an interruption, and before another such effect takes the
// same parts. Made with make_shared.
class ChangeMaterial final : public VfxLogic, public std::enable_shared_from_this<ChangeMaterial> {
 public:
  ChangeMaterial(std::shared_ptr<const ChangeMaterialVfx> config, float timeToLive, Character& caster);

  void Start() override;
  void Update(float dt) override;
  bool IsFinish() const override { return elapsed >= timeToLive || interrupted; }
  void Interrupt() override;
  void DestroyVfx() override { Restore(); }

 private:
  struct AffectedRenderer {
    Engine::Ref<Engine::Renderer> renderer;
    Engine::Renderer::Materials originalMaterials;
  };

  void InterruptEarlierOne();
  void Restore();
  void UpdateValues();
  void UpdateColors();

  std::shared_ptr<const ChangeMaterialVfx> config;
  float timeToLive;
  Engine::Ref<Character> caster;
  float elapsed = 0;
  bool interrupted = false;
  std::vector<AffectedRenderer> affectedRenderers;  // none once they have their materials back
  Engine::Renderer::Materials materials;            // what they wear meanwhile
};

// Knows who has changed the renderers of a name on the model below its object: never more than one.
class ChangeMaterialTracker final : public Engine::Component {
 public:
  std::map<std::string, std::weak_ptr<ChangeMaterial>> ongoingByParentName;
};

}  // namespace Skills
