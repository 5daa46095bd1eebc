#pragma once

#include <string_view>

#include "engine/scene/component.h"

// Grows its object from one size to another, once or again and again.
class ShockwaveScript final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "ShockwaveScript";

  float scaleSpeed = 0;  // per second
  float startScale = 0;
  float endScale = 0;
  bool autoDestroy = false;  // at the end

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override { SetScale(startScale); }  // it can be seen before it starts
  void Update() override;

 private:
  void SetScale(float scale);
};
