/*
 * Changes a hero's progress and currencies, and names its members for the save file. Amounts that
 * aren't positive are turned away here, before they reach the ledgers, which log whatever they are
 * given.
 */
#include "game_data/profile/main_character_data.h"

#include "engine/json/member_list.h"
#include "foundation/text/integer_extension.h"
#include "game_data/progress/world_map_data.h"

namespace {

// The balance stops at 0, so the real change can be smaller than the amount. With 30 left,
// consuming 50 gives a change of -30. With 0 left the change is 0, and CheckDelta notes the
// reason.
void Consume(ResourceData& ledger, int amount, ConsumeReason reason) {
  if (amount <= 0) return;
  const int before = ledger.Value();
  ledger.Consume(amount, reason);
  ledger.CheckDelta(ledger.Value() - before, reason);
}

}  // namespace

MainCharacterData::MainCharacterData(int group, int sub, int creationTime,
                                     std::shared_ptr<::WorldMapData> worldMap)
    : groupId(group), subId(sub), worldMapData(std::move(worldMap)), timeCreateCharacter(creationTime) {}

// A level of 3.5 and 0.75 give 4.25. NaN fails the comparison and changes nothing.
void MainCharacterData::AddLevel(float expPercent) {
  if (expPercent > 0) level += expPercent;
}

void MainCharacterData::AddPlayTime(int second) {
  if (second > 0) playTime = IntegerExtension::Add(playTime, second);
}

WorldMapData& MainCharacterData::WorldMapData() const {
  // A hero made by the default constructor has none until it is read.
  if (worldMapData == nullptr) throw Engine::NullReferenceException("The hero has no world map");
  return *worldMapData;
}

void MainCharacterData::AddSoul(int amount, AddReason reason) {
  if (amount > 0) soulData.Add(amount, reason);
}
void MainCharacterData::AddBlood(int amount, AddReason reason) {
  if (amount > 0) bloodData.Add(amount, reason);
}
void MainCharacterData::ConsumeSoul(int amount, ConsumeReason reason) { Consume(soulData, amount, reason); }
void MainCharacterData::ConsumeBlood(int amount, ConsumeReason reason) { Consume(bloodData, amount, reason); }

void MainCharacterData::Members(Engine::MemberList& members) {
  // These three repeat values that are registered under their own names below.
  members.Derived("CreateId", createId);
  members.Derived("InventoryData", inventoryData);
  members.Derived("WorldMapData", worldMapData);
  members("level", level);
  members("groupId", groupId);
  members("subId", subId);
  members("displayName", displayName);
  members("inventoryData", inventoryData);
  members("pvePresetData", pvePresetData);
  members("createId", createId);
  members("soulData", soulData);
  members("bloodData", bloodData);
  members("worldMapData", worldMapData);
  members("timeCreateCharacter", timeCreateCharacter);
  members("playTime", playTime);
}

CharacterId MiscExtension::CharacterId(const MainCharacterData& hero) {
  return {hero.GroupdId(), hero.SubId()};
}
