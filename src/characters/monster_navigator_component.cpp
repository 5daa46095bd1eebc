/*
 * Makes an arrow below the root of the HUD pool and puts it at the left or right edge of the
 * screen. The arrow is instantiated and not spawned from the pool, which is why Remove destroys it
 * instead of recycling it. As it can go before its owner does, the methods check the view first.
 */
#include "characters/monster_navigator_component.h"

#include "characters/hud/hud_pool.h"
#include "engine/scene/field_list.h"
#include "foundation/loading/prefab_utils.h"
#include "interface/layout/asset_paths.h"

void MonsterNavigatorView::UpdatePosition(float outOfViewX) {
  const bool isLeft = outOfViewX < 0;
  // The pivot is on the side of the screen's edge, so the picture reaches inwards from there.
  sprite->pivot = {isLeft ? 0 : 1, 0.5f};
  sprite->isFlipped = isLeft;
  sprite->Object().transform.SetLocalPosition({0, 0, 0});
}

void MonsterNavigatorView::Fields(Engine::FieldList& fields) { fields.Part("sprite", sprite); }

MonsterNavigatorComponent::MonsterNavigatorComponent(bool hiddenWhenClear)
    : disableWhenClearStage(hiddenWhenClear) {
  Engine::SceneObject& arrow =
      PrefabUtils::InstantiatePrefab(HUDPool::GetRoot(), AssetPaths::DUNGEON_MONSTER_NAVIGATOR);
  view = arrow.Require<MonsterNavigatorView>();
  camera = Engine::Camera::ForLayer(arrow.Layer());
  Hide();
}

float MonsterNavigatorComponent::HeightFor(float outOfViewX) {
  // At -0.4 the height is 0.53 + 0.4 * 0.25 = 0.63; from a full width on it stays at 0.78.
  return glm::mix(LOWEST, HIGHEST, std::min(std::abs(outOfViewX), 1.0f));
}

void MonsterNavigatorComponent::Show(float outOfViewX, float height) {
  if (!view) return;
  view->Object().SetActive(true);
  view->UpdatePosition(outOfViewX);
  view->Object().transform.SetPosition(camera->WorldPoint({outOfViewX < 0 ? 0 : 1, height, 0}));
}

void MonsterNavigatorComponent::Hide() {
  if (view) view->Object().SetActive(false);
}

void MonsterNavigatorComponent::Remove() {
  if (view) Engine::Destroy(view->Object());
}
