#pragma once

#include <memory>

#include "entity_world/components/promise_component.h"

class EntityGameObjectComponent;

namespace Skills {

// Lets a fighter's model flash when it is hit. Where the rules or the model have no flash, nothing is seen.
class FlashingColorComponent final : public PromiseComponent {
 public:
  explicit FlashingColorComponent(std::shared_ptr<EntityGameObjectComponent> model);
  void Prepare();

  void StartFlashing();  // anew, if it flashes
  void StopFlashing();   // puts the colours back at once

 private:
  class Flashing;

  std::shared_ptr<EntityGameObjectComponent> model;
  std::shared_ptr<Flashing> flashing;  // none until it is ready
};

}  // namespace Skills
