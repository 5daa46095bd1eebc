/*
 * Puts a display over a character's head and passes health changes and immunity on to it. The
 * display is built only when the HUD assets and the head are ready; until then view is empty, and
 * the calls do nothing.
 */
#include "characters/hud/hud_mediator_component.h"

#include "characters/hud/hud_pool.h"
#include "characters/hud/ui_follow_target.h"
#include "entity_world/model/caching_component.h"
#include "interface/layout/asset_paths.h"
#include "interface/tuning/tuning_asset_data.h"

HUDMediatorComponent::HUDMediatorComponent(float maxHealth, float curHealth,
                                           std::shared_ptr<CachingComponent> caching, HUDType hudType)
    : maximum(maxHealth), current(curHealth), cachingComponent(std::move(caching)), type(hudType) {}

HUDMediatorComponent::~HUDMediatorComponent() {
  // A character can go before its display was built.
  if (view) view->RemoveAll();
}

void HUDMediatorComponent::Prepare() {
  // Both steps use this object, so each is wrapped to run only while it is alive.
  const auto waitForHead = [this](const auto&) { return cachingComponent->GetCreationPromise(); };
  TuningAssetData::InitHUD()
      .Then(Engine::WhileAlive(this, waitForHead))
      .Then(Engine::WhileAlive(this, [this] { BuildDisplay(); }))
      .PassTo(creationPromise);
}

void HUDMediatorComponent::BuildDisplay() {
  // Over the heads of such giants, numbers would cover the boss's bar at the top of the screen.
  constexpr float TALL = 2.5f;  // units
  const Engine::SceneObject& head = *cachingComponent->Head();
  const float height = head.transform.Position().y - head.Parent()->transform.Position().y;

  Engine::SceneObject& hudParent = HUDPool::Spawn(AssetPaths::HUD_PARENT_PREFAB);
  auto& follower = hudParent.Require<UIFollowTarget>();
  follower.target = cachingComponent->Head();
  follower.offset = {0, 10, 0};
  // A height of 3 gives -1.5, half way down from the head; exactly 2.5 is not yet tall and gives
  // 0.
  follower.offset3d = {0, type == HUDType::TextDamage && height > TALL ? -height / 2 : 0, 0};
  view = hudParent.Require<HUDView>();
  view->Initialization(maximum, current, type);
}

void HUDMediatorComponent::UpdateHpBar(const ChangeHpParameter& change) {
  // The type is tested only here; immunity is passed to the view whatever the type.
  if (view && type != HUDType::None) view->ChangeHp(change);
}

void HUDMediatorComponent::NotifyImmune() {
  if (view) view->NotifyImmune();
}

void HUDMediatorComponent::RemoveHealthBar() {
  if (view) view->RemoveHealthBar();
}
