/*
 * Gives a row one value of type T per equipment slot, read as columns by Members and picked by
 * Find, whose pointer leads into the row and lasts no longer than it.
 */
#pragma once

#include "engine/json/member_list.h"
#include "game_data/equipment/equipment_types.h"

namespace JsonConfig::Model {

// The columns of a row that has a value for each slot.
template <class T>
struct SlotValues {
  T weapon{};
  T helmet{};
  T chestArmor{};
  T pant{};
  T ring{};
  T amulet{};

  // A derived row with its own Members hides this one and has to call it by its qualified name to
  // read the columns.
  void Members(Engine::MemberList& members);

  // Null for what is no slot.
  const T* Find(EquipmentType slot) const;
};

template <class T>
const T* SlotValues<T>::Find(EquipmentType slot) const {
  switch (slot) {
    case EquipmentType::Weapon:
      return &weapon;
    case EquipmentType::Helmet:
      return &helmet;
    case EquipmentType::ChestArmor:
      return &chestArmor;
    case EquipmentType::Pant:
      return &pant;
    case EquipmentType::Ring:
      return &ring;
    case EquipmentType::Amulet:
      return &amulet;
  }
  return nullptr;
}

template <class T>
void SlotValues<T>::Members(Engine::MemberList& members) {
  members("weapon", weapon);
  members("helmet", helmet);
  members("chestArmor", chestArmor);
  members("pant", pant);
  members("ring", ring);
  members("amulet", amulet);
}

}  // namespace JsonConfig::Model
