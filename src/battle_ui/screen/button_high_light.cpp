/*
 * Switches a button between its plain and its highlighted look; the state is also a template
 * field, which OnEnabled applies again.
 */
#include "battle_ui/screen/button_high_light.h"

#include "engine/scene/field_list.h"
#include "interface/texts/hud_config.h"

void ButtonHighLight::Fields(Engine::FieldList& fields) {
  fields.Part("lb_text", lb_text);
  fields.Part("wg_highlight", wg_highlight);
  fields("isHighlight", isHighlight);
}

void ButtonHighLight::SetHighLight(bool highLight) {
  isHighlight = highLight;
  wg_highlight->SetActive(highLight);
  const std::shared_ptr<HUDConfig> config = Utils::GetHudConfig();
  // Without a configuration, or without an entry for this type of text, the label keeps the colour
  // it has.
  const HUDTextInfo* const style =
      config == nullptr ? nullptr
                        : config->GetHUDTextInfo(highLight ? HUDTextType::TextButtonHighlightColor
                                                           : HUDTextType::TextDefaultColor);
  if (style != nullptr) lb_text->color = style->color;
}
