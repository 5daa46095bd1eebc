/*
 * Declares the developers' screen for choosing a hero and a node, with its fields, its cached
 * choice and its mediator. OnCreated loads the choice and connects the controls, and OnStarted
 * draws it for the first time. After that the Change methods and the two equipment handlers alter
 * the cache, and the Update methods redraw the hero from it.
 */
#pragma once

#include "app_shell/developers/selector/dungeon_selector_character_equipment_view.h"
#include "engine/context/mediator.h"
#include "engine/ui/controls/drop_down.h"
#include "engine/ui/controls/text_input.h"
#include "game_data/config/config_manager.h"
#include "meta_screens/hero_display/model_stage.h"

// Lets developers enter any node with any hero. Of the player's profile only the time played changes.
class DungeonSelectorView final : public Engine::View {
 public:
  static constexpr std::string_view TypeName = "DungeonSelectorView";
  // The settings key of the saved choice. Under another key the old choice would no longer be
  // found, and the screen would open with the defaults.
  static constexpr auto CACHE_KEY = "dungeonSelector";

  void Inject(Engine::Injector& inject) override { inject(configManager); }
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;
  void OnStarted() override;

 private:
  static DungeonSelectorCacheData GetDungeonSelectorCacheData();
  void SaveData() const;

  // The hero and his dungeon. What is typed counts once it names a character that there is.
  bool IsValid() const;
  ::CharacterId ToCharacterId() const;
  // Answers with false for an unknown character, which lets ChangeGroupId and ChangeSubId wait for
  // more typing.
  bool HasStats() const;
  void RequireStats() const;
  void ChangeGroupId();
  void ChangeSubId();
  void ChangeLevel();
  void ChangeMap();
  void OnChangeEquipment(const std::shared_ptr<EquipmentCollectData>& item);
  void UnequipEquipment(EquipmentType type);
  void ShowEquipment();

  void UpdateData();
  void UpdateModel();
  void UpdateStat();

  void EnterMap() const;

  std::shared_ptr<ConfigManager> configManager;
  // The same object is given to the equipment view, so a change made here is seen there without
  // copying. It is set in OnCreated and must be there before any handler runs.
  std::shared_ptr<DungeonSelectorCacheData> dungeonSelectorCacheData;

  Engine::Ref<Engine::Label> lb_level;
  Engine::Ref<Engine::Label> lb_name;
  Engine::Ref<Engine::Label> lb_attack;
  Engine::Ref<Engine::Label> lb_def;
  Engine::Ref<Engine::Label> lb_hp;
  Engine::Ref<Engine::TextInput> input_groupId;
  Engine::Ref<Engine::TextInput> input_subId;
  Engine::Ref<Engine::TextInput> input_level;
  Engine::Ref<Engine::DropDown> input_map;
  Engine::Ref<Engine::DropDown> input_node;
  Engine::Ref<Engine::Button> btn_enter;
  Engine::Ref<ModelStage> stage;
  // This member has the name of another class, declared ahead in the equipment view's header, and
  // hides it inside this class.
  Engine::Ref<DungeonSelectorCharacterEquipmentView> EquipmentView;
};

class DungeonSelectorMediator final : public Engine::Mediator<DungeonSelectorView> {};
