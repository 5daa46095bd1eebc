#pragma once

#include <glm/glm.hpp>
#include <string_view>

#include "engine/math/color.h"
#include "interface/layout/layout_fitting.h"

class HUDConfig;

// What a label is for, as far as its colour says it.
enum class TextColorType { Default, Title, Category, ButtonHighlight };

// The same for its size.
enum class TextType { None, ButtonText, Title, Content, ContentSmall, ContentBig };

// Colours the label on its object from the text styles.
class FontColor final : public LayoutFitting {
 public:
  static constexpr std::string_view TypeName = "FontColor";

  TextColorType textType = TextColorType::Default;

  void Resize();
  Engine::Color GetSize(const HUDConfig& hudConfig) const;  // the label's own for any other type

  void ExecuteScale() override { Resize(); }
  void Fields(Engine::FieldList& fields) override;
  void OnStarted() override { Resize(); }
};

// Scales its object.
class FontSize final : public LayoutFitting {
 public:
  static constexpr std::string_view TypeName = "FontSize";

  TextType textType = TextType::None;

  void Resize();
  glm::vec3 GetSize() const;  // the object's own for any other type

  void ExecuteScale() override { Resize(); }
  void Fields(Engine::FieldList& fields) override;
  void OnStarted() override { Resize(); }
};
