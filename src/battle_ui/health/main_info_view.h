/*
 * Declares the view whose texts come from the injected character data and whose health comes from
 * the fighter in the run; one tracker drives both bars.
 */
#pragma once

#include <optional>

#include "battle_ui/health/track_hp_logic.h"
#include "engine/context/view.h"
#include "engine/ui/pictures/sprite.h"
#include "game_data/profile/main_character_data.h"

// The hero: name, level and health.
class MainInfoView final : public Engine::View {
 public:
  static constexpr std::string_view TypeName = "MainInfoView";

  void Inject(Engine::Injector& inject) override { inject(mainCharacterData); }
  void Fields(Engine::FieldList& fields) override;
  void OnStarted() override;
  void Update() override;

 private:
  std::shared_ptr<MainCharacterData> mainCharacterData;
  Engine::Ref<Engine::Label> lb_name;
  Engine::Ref<Engine::Label> lb_level;
  Engine::Ref<Engine::Label> lb_percen;
  Engine::Ref<Engine::Sprite> sp_drop;  // the front bar
  Engine::Ref<TweenSlider> tweenDrop;   // the trailing one
  // Empty until Update finds a hero in the run; made once and kept from then on.
  std::optional<TrackHpLogic> trackHpLogic;
};
