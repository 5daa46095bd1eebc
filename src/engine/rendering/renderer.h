#pragma once

#include <string>
#include <vector>

#include "engine/math/bounds.h"
#include "engine/rendering/drawing.h"
#include "engine/rendering/material.h"
#include "engine/scene/component.h"

namespace Engine {

// A drawable part of a model. It is drawn while it runs.
class Renderer : public Component {
 public:
  using Materials = std::vector<std::shared_ptr<Material>>;

  // What covers what: the greater of the layers "Background", "Default", "Effects" and "Foreground", then the
  // greater order, then what is nearer to the camera, then what comes later in the hierarchy. A model whose
  // parts differ only in the last stays together when it passes another.
  std::string sortingLayer = "Default";
  int orderInLayer = 0;

  // The box along the world's axes that holds what it draws.
  Bounds WorldBounds() const;
  // Whether it runs and the camera of its layer has it in view.
  bool IsSeen() const;

  // The slots as they are. What is changed in them changes for all that share it.
  const Materials& SharedMaterials() const { return materials; }
  // The same as copies for this renderer alone. They are made when first asked for and stay the same objects,
  // also when others take their place for a while and they are set again.
  const Materials& OwnMaterials();
  // A material that isn't this renderer's own is shared until the own ones are asked for; then each slot gets
  // its copy.
  void SetMaterials(Materials newMaterials) { materials = std::move(newMaterials); }

  virtual void Draw(Drawing& drawing) const = 0;

  void Fields(FieldList& fields) override;

 protected:
  Engine::Look LookOf(int slot) const;  // plain for an empty slot

 private:
  Materials materials;
};

}  // namespace Engine
