#pragma once

#include <optional>

#include "battle_ui/health/multi_bar_view.h"
#include "battle_ui/health/track_hp_logic.h"

// The boss: name and health. It appears with the first one and stays.
class MonsterInfoView final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "MonsterInfoView";

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override { wg->SetActive(false); }
  void Update() override;

 private:
  void Show(Entity& boss);

  Engine::Ref<Engine::SceneObject> wg;  // all of it
  Engine::Ref<Engine::Label> lb_name;
  Engine::Ref<Engine::Label> lb_percent;
  Engine::Ref<Engine::Label> lb_step;
  Engine::Ref<TweenSlider> tweenDrop;
  Engine::Ref<::MultiBarView> MultiBarView;
  Engine::Ref<Entity> entityToControl;
  std::optional<TrackHpLogic> trackHpLogic;
};
