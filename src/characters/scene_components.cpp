/*
 * Registers the scene components used over characters, one call for each type. Another component
 * that a layout is to carry needs its own line here.
 */
#include "characters/scene_components.h"

#include "characters/hud/hud_view.h"
#include "characters/hud/ui_follow_target.h"
#include "characters/monster_navigator_component.h"
#include "characters/weapon_above_ground.h"
#include "engine/scene/component_names.h"

void NameCharacterSceneComponents() {
  Engine::NameComponent<HUDText>();
  Engine::NameComponent<HUDView>();
  Engine::NameComponent<UIFollowTarget>();
  Engine::NameComponent<MonsterNavigatorView>();
  Engine::NameComponent<WeaponAboveGround>();
}
