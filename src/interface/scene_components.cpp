/*
 * Registers the component types of the interface and, separately, its data assets, so that they
 * can be found by type name when layouts and records are read. The order of the lines carries no
 * meaning.
 */
#include "interface/scene_components.h"

#include "engine/scene/component_names.h"
#include "interface/layout/screen_fitting.h"
#include "interface/popups/black_mask_popup.h"
#include "interface/popups/confirm_popup.h"
#include "interface/popups/tooltip_popup.h"
#include "interface/texts/hud_config.h"
#include "interface/texts/load_new_localization_manager.h"
#include "interface/texts/localized_label.h"
#include "interface/texts/text_style.h"
#include "interface/tuning/hack_tool.h"

// A new shared component needs a line here. ConfirmPopup, for one, brings its name along as a
// static TypeName, so the call takes the type alone.
void NameInterfaceSceneComponents() {
  Engine::NameComponent<BlackMaskPopup>();
  Engine::NameComponent<ConfirmPopup>();
  Engine::NameComponent<CustomPositionWithScreenSize>();
  Engine::NameComponent<CustomScaleWithScreen>();
  Engine::NameComponent<FontColor>();
  Engine::NameComponent<FontSize>();
  Engine::NameComponent<LoadNewLocalizationManager>();
  Engine::NameComponent<LocalizedLabel>();
  Engine::NameComponent<TooltipPopup>();
  Engine::RecordTypes<Engine::DataAsset>::Add<HUDConfig>();
  Engine::RecordTypes<Engine::DataAsset>::Add<HackTool>();
}
