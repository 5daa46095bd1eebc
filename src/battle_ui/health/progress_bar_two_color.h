#pragma once

#include <string_view>

#include "engine/ui/pictures/sprite.h"

// A bar that shows in a second colour what has been added.
class ProgressBarTwoColor final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "ProgressBarTwoColor";

  void UpdateBaseBar(float value) { Show(*firstMg, 0, value); }
  void UpdateBonusBar(float baseValue, float total) { Show(*secondMg, baseValue, total); }

  void Fields(Engine::FieldList& fields) override;

 private:
  static void Show(Engine::Sprite& sprite, float from, float to);

  Engine::Ref<Engine::Sprite> firstMg;
  Engine::Ref<Engine::Sprite> secondMg;
};
