#pragma once

#include <string>
#include <string_view>

#include "engine/ui/pictures/sprite.h"

// A bar of several coloured layers, which are emptied one after another, the uppermost first.
class MultiBarView final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "MultiBarView";

  void Init(int layerCount);
  void SetValue(double hpPercent);  // 1 fills all layers

  int GetCurrentStep() const { return std::min(step, numOfBar); }  // the layer that is being emptied, from 1
  float GetCurrentValue() const { return fg_bar->size.x / width; }

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override { width = fg_bar->size.x; }

 private:
  std::string GetMaterial(int layer) const;  // the name of its sprite; none for what is no layer

  Engine::Ref<Engine::Sprite> fg_bar;
  Engine::Ref<Engine::Sprite> bg_bar;  // the layer below
  int numOfBar = 0;
  int step = 1;
  float width = 0;  // of a full layer
};
