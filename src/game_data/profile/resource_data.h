#pragma once

#include <string>
#include <vector>

#include "foundation/collections/ordered_map.h"
#include "foundation/text/enum_names.h"

namespace Engine {
class MemberList;
}

// Why a hero got some of a currency. The save file has the names.
enum class AddReason { CharacterInit, SellEquipment, AdventureWin, CharacterLevelUp, Developer };

template <>
inline constexpr std::pair<AddReason, std::string_view> ENUM_NAMES<AddReason>[] = {
    {AddReason::CharacterInit, "CharacterInit"}, {AddReason::SellEquipment, "SellEquipment"},
    {AddReason::AdventureWin, "AdventureWin"},   {AddReason::CharacterLevelUp, "CharacterLevelUp"},
    {AddReason::Developer, "Developer"},
};

// Why some of it went.
enum class ConsumeReason { EnhanceEquipment };

template <>
inline constexpr std::pair<ConsumeReason, std::string_view> ENUM_NAMES<ConsumeReason>[] = {
    {ConsumeReason::EnhanceEquipment, "EnhanceEquipment"},
};

// The ledger of one currency. It keeps what ever came and went, and works the balance out from that.
class ResourceData {
 public:
  // From 0 to all that was ever added. What was spent beyond it is made up for by the next additions.
  int Value() const;

  void Add(int value, AddReason reason);
  void Consume(int value, ConsumeReason reason);
  // Notes the reason of a consumption by which the balance didn't change for the worse.
  void CheckDelta(int delta, ConsumeReason reason);

  void Members(Engine::MemberList& members);

 private:
  // Totals by the names of the reasons. Blood's ledger has the same names in the save file as Soul's.
  OrderedMap<std::string, int> logAddSoul;
  OrderedMap<std::string, int> logConsumeSoul;
  std::vector<std::string> buyItemButNotConsume;
};
