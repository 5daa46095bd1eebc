/*
 * Applies a style picked by an enum to the object it sits on: a colour from the HUD table for
 * FontColor, a fixed uniform scale for FontSize. Both do so at the start and again at each
 * ExecuteScale, and both fall back to the value already there.
 */
#include "interface/texts/text_style.h"

#include "engine/scene/field_list.h"
#include "engine/ui/pictures/label.h"
#include "interface/texts/hud_config.h"

namespace {

std::optional<HUDTextType> StyleOf(TextColorType type) {
  switch (type) {
    case TextColorType::Default:
      return HUDTextType::TextDefaultColor;
    case TextColorType::Title:
      return HUDTextType::TextTitleColor;
    case TextColorType::Category:
      return HUDTextType::TextCategoryColor;
    case TextColorType::ButtonHighlight:
      return HUDTextType::TextButtonHighlightColor;
  }
  return std::nullopt;
}

}  // namespace

void FontColor::Resize() {
  if (const auto hudConfig = Utils::GetHudConfig()) {
    Object().Require<Engine::Label>().color = GetSize(*hudConfig);
  }
}

Engine::Color FontColor::GetSize(const HUDConfig& hudConfig) const {
  const std::optional<HUDTextType> style = StyleOf(textType);
  // A style missing from the table ends like an unmapped type: the label keeps its colour.
  const HUDTextInfo* const info = style ? hudConfig.GetHUDTextInfo(*style) : nullptr;
  return info == nullptr ? Object().Require<Engine::Label>().color : info->color;
}

void FontColor::Fields(Engine::FieldList& fields) { fields("textType", textType); }

// Sets the scale outright instead of multiplying it, so repeated calls do not add up: Title stays
// at 0.4.
void FontSize::Resize() { Object().transform.SetLocalScale(GetSize()); }

glm::vec3 FontSize::GetSize() const {
  switch (textType) {
    case TextType::ButtonText:
    case TextType::Content:
    case TextType::ContentSmall:
      return glm::vec3(0.32f);
    case TextType::Title:
      return glm::vec3(0.4f);
    case TextType::ContentBig:
      return glm::vec3(0.35f);
    case TextType::None:
      break;
  }
  return Object().transform.LocalScale();
}

void FontSize::Fields(Engine::FieldList& fields) { fields("textType", textType); }
