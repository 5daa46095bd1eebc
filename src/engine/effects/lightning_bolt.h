#pragma once

#include <string_view>
#include <vector>

#include "engine/rendering/renderer.h"
#include "engine/scene/scene_object.h"

namespace Engine {

// Flickering bolts from one object to another, wherever the two go.
class LightningBolt final : public Renderer {
 public:
  static constexpr std::string_view TypeName = "Engine.LightningBolt";

  // The objects "LightningStart" and "LightningEnd" below its own unless the file names others.
  Ref<SceneObject> source;
  Ref<SceneObject> destination;

  int count = 1;
  float duration = 0;            // seconds until they go out; 0: never by themselves
  bool waitsForTrigger = false;  // else they strike as soon as it runs
  float width = 0.1f;
  float bend = 0.1f;  // how far they leave the straight line, as a part of its length
  Color color = Color::WHITE;

  // Strikes now, with at most so many bolts.
  void Trigger(int atMost);
  int BoltsShown() const { return shown; }

  void Draw(Drawing& drawing) const override;

  void Fields(FieldList& fields) override;
  void OnEnabled() override;
  void Update() override;

 private:
  void Flicker();

  int shown = 0;
  float sinceTrigger = 0;
  float sinceFlicker = 0;
  std::vector<float> bends;  // of all bolts, one after another
};

}  // namespace Engine
