/*
 * Finds free places on a model; finding one doesn't reserve it, so the caller has to set used.
 */
#include "skills/classes/parasites/parasite_slots.h"

#include <algorithm>

#include "engine/scene/field_list.h"

void ParasiteSlots::Slot::Members(Engine::MemberList& members) {
  members("name", name);
  members("used", used);
}

ParasiteSlots::Slot* ParasiteSlots::FindAvailableSlot() {
  const auto found = std::ranges::find(slots, false, &Slot::used);
  // Points into the vector, so adding slots could invalidate it.
  return found == slots.end() ? nullptr : &*found;
}

void ParasiteSlots::Fields(Engine::FieldList& fields) { fields("slots", slots); }
