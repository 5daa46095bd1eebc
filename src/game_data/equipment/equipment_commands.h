/*
 * Declares the commands that change a hero's items. Each gets its members through Inject and does
 * its work in Execute. Those for a single item take the item and the hero from a common base,
 * while the two for several items derive from the engine's command directly and get a list or a
 * prepared parameter instead.
 */
#pragma once

#include "engine/context/command.h"
#include "game_data/equipment/equipment_signals.h"

class AddBloodSignal;
class CheckAndConsumeResourcesSignal;
class ConfigManager;
class MainCharacterData;
class Metrics;
class SaveAndLoadController;

// What is done with one item of the hero's.
class EquipmentCmd : public Engine::Command {
 public:
  // An override has to call this one too, or the item and the hero stay null and Execute would
  // dereference null pointers.
  void Inject(Engine::Injector& inject) override;

 protected:
  // Has to be the very object that the inventory holds: selling compares pointers, and a raise is
  // written through this one.
  std::shared_ptr<EquipmentCollectData> equipment;
  std::shared_ptr<MainCharacterData> mainCharacterData;
};

// Whether the item can rise any further is asked before.
class EnhanceEquipmentCmd final : public EquipmentCmd {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  // The second half of Execute, run as the callback of the payment signal. It can be const because
  // it changes the item behind the pointer, not the command.
  void Enhance() const;

  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<CheckAndConsumeResourcesSignal> checkAndConsumeResourcesSignal;
  std::shared_ptr<OnEnhanceEquipmentSignal> onEnhanceEquipmentSignal;
  std::shared_ptr<Metrics> metrics;
};

// Nothing for an item that was sold before.
class SellEquipmentCmd final : public EquipmentCmd {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  std::shared_ptr<ConfigManager> configManager;
  // Dispatched to take the item away; the command doesn't touch the inventory itself.
  std::shared_ptr<RemoveEquipmentSignal> removeEquipmentSignal;
  std::shared_ptr<AddBloodSignal> addBloodSignal;
  std::shared_ptr<OnSellEquipmentSignal> onSellEquipmentSignal;
  std::shared_ptr<Metrics> metrics;
};

// Items that were sold before earn nothing.
class SellAllEquipmentCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  // May contain an item twice or one that is gone; Execute pays once for each item still owned.
  std::vector<std::shared_ptr<EquipmentCollectData>> listEquipment;
  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<RemoveEquipmentSignal> removeEquipmentSignal;
  std::shared_ptr<AddBloodSignal> addBloodSignal;
  std::shared_ptr<OnSellAllEquipmentSuccessSignal> onSellAllEquipmentSuccessSignal;
  std::shared_ptr<SaveAndLoadController> saveAndLoadController;
};

// Puts the item into its slot of the Pve preset. Unlike selling, it doesn't check that the hero
// owns the item.
class EquipEquipmentCmd final : public EquipmentCmd {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  std::shared_ptr<OnEquipEquipmentSignal> onEquipEquipmentSignal;
};

// The counterpart for taking an item off; the item stays in the inventory.
class UnequipEquipmentCmd final : public EquipmentCmd {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  std::shared_ptr<OnUnequipEquipmentSignal> onUnequipEquipmentSignal;
};

// Takes an item out of both the inventory and the preset, without paying or reporting anything. It
// needs only what the base injects, so it has no Inject of its own.
class RemoveEquipmentCmd final : public EquipmentCmd {
 public:
  void Execute() override;
};

class AutoEquipEquipmentCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  // Does the actual equipping, so the command needs neither the hero nor the items.
  std::shared_ptr<AbsAutoEquipEquipmentParameter> parameter;
  std::shared_ptr<OnAutoEquipEquipmentSignal> onAutoEquipEquipmentSignal;
};
