/*
 * Registers with the engine the component types that the battle's layouts are built from, so that
 * a template loaded later can ask for them. NameBattleSceneComponents makes one NameComponent call
 * per type and keeps no state of its own. It has to run before such a template is instantiated:
 * BattleUIView, for one, instantiates the resource bar's prefab and at once requires an
 * AetherResourcesBar of it, which needs the type to be known by then.
 */
#include "battle_ui/scene_components.h"

#include "battle_ui/effects/dash_shadow.h"
#include "battle_ui/effects/material_motion.h"
#include "battle_ui/effects/replace_bones.h"
#include "battle_ui/effects/shift_uv.h"
#include "battle_ui/effects/shockwave_script.h"
#include "battle_ui/effects/waves.h"
#include "battle_ui/guidance/dungeon_effect_go_next_stage_view.h"
#include "battle_ui/guidance/dungeon_objective_item_view.h"
#include "battle_ui/health/main_info_view.h"
#include "battle_ui/health/monster_info_view.h"
#include "battle_ui/health/progress_bar_two_color.h"
#include "battle_ui/health/sub_hp_bar_view.h"
#include "battle_ui/input/aether_resources_bar.h"
#include "battle_ui/input/user_button_input_layout.h"
#include "battle_ui/interludes/boss_name_popup.h"
#include "battle_ui/interludes/play_boss_appear_effect_cmd.h"
#include "battle_ui/interludes/play_dungeon_lose_effect_cmd.h"
#include "battle_ui/interludes/play_dungeon_win_effect_cmd.h"
#include "battle_ui/outcome/dungeon_lose_popup.h"
#include "battle_ui/outcome/dungeon_win_popup.h"
#include "battle_ui/outcome/pause_popup.h"
#include "battle_ui/pickups/dungeon_pickup_popup.h"
#include "battle_ui/screen/battle_ui_view.h"
#include "battle_ui/screen/button_high_light.h"
#include "battle_ui/screen/combo_counter_view.h"
#include "battle_ui/screen/debug_panel.h"
#include "battle_ui/screen/dungeon_start_container.h"
#include "battle_ui/statistics/dungeon_get_star_condition_view.h"
#include "engine/scene/component_names.h"

// A component class that is to be placed in one of these layouts needs a line here besides its own
// TypeName and Fields. The lines are in alphabetical order, which makes a missing or doubled one
// easy to spot. Some types, TweenSlider among them, have no include of their own above and are
// declared through the headers of others, so an include whose name matches no line may still be
// needed.
void NameBattleSceneComponents() {
  Engine::NameComponent<AetherResourcesBar>();
  Engine::NameComponent<BattleUIView>();
  Engine::NameComponent<BossAppearConfig>();
  Engine::NameComponent<BossNamePopup>();
  Engine::NameComponent<ButtonHeal>();
  Engine::NameComponent<ButtonHighLight>();
  Engine::NameComponent<ButtonSkillView>();
  Engine::NameComponent<ComboCounterView>();
  Engine::NameComponent<DashShadow>();
  Engine::NameComponent<DebugPanel>();
  Engine::NameComponent<DetectInputPress>();
  Engine::NameComponent<DungeonEffectGoNextStageView>();
  Engine::NameComponent<DungeonGetStarConditionView>();
  Engine::NameComponent<DungeonLoseByTimeEffectEditor>();
  Engine::NameComponent<DungeonLosePopup>();
  Engine::NameComponent<DungeonObjectiveItemView>();
  Engine::NameComponent<DungeonPickupPopup>();
  Engine::NameComponent<DungeonRewardView>();
  Engine::NameComponent<DungeonStartContainer>();
  Engine::NameComponent<DungeonWinEffectEditor>();
  Engine::NameComponent<DungeonWinPopup>();
  Engine::NameComponent<DungeonWinRewardContainer>();
  Engine::NameComponent<DungeonWinStarContainer>();
  Engine::NameComponent<DungeonWinUserInfoContainer>();
  Engine::NameComponent<JoyStick>();
  Engine::NameComponent<MainInfoView>();
  Engine::NameComponent<MaterialMotion>();
  Engine::NameComponent<MonsterInfoView>();
  Engine::NameComponent<MultiBarView>();
  Engine::NameComponent<PausePopup>();
  Engine::NameComponent<ProgressBarTwoColor>();
  Engine::NameComponent<ReplaceBones>();
  Engine::NameComponent<ShiftUV>();
  Engine::NameComponent<ShockwaveScript>();
  Engine::NameComponent<SubHpBarView>();
  // This is a tween and not a view, but templates can place it too: from and to are among its
  // fields.
  Engine::NameComponent<TweenSlider>();
  Engine::NameComponent<UserButtonInputLayout>();
  Engine::NameComponent<Waves>();
}
