/*
 * Tests an entity's component bits against the three conditions, and lists these as text.
 */
#include "entity_world/entities/aspect.h"

#include "entity_world/entities/entity.h"

bool Aspect::Interests(const Entity* entity) const {
  // Without this an empty aspect would select every entity, as the tests below all pass for empty
  // sets.
  if (containsTypesMap.IsEmpty() && excludeTypesMap.IsEmpty() && oneTypesMap.IsEmpty()) return false;
  const BitSet& types = entity->TypeBits();
  // With A and B required and C excluded, an entity with A, B and D passes; one with A, B and C
  // doesn't.
  return types.ContainsAll(containsTypesMap) && !types.ContainsAny(excludeTypesMap) &&
         (oneTypesMap.IsEmpty() || types.ContainsAny(oneTypesMap));
}

std::string Aspect::ToString() const {
  std::string text = "Aspect :\n";
  const auto list = [&text](std::string_view header, const BitSet& types) {
    if (types.IsEmpty()) return;
    text += header;
    text += '\n';
    for (const ComponentType* const type : ComponentTypeManager::GetTypesFromBits(types)) {
      text += ", " + type->ShortName() + "\n";
    }
  };
  list(" Requires the components : ", containsTypesMap);
  list(" Has none of the components : ", excludeTypesMap);
  list(" Has atleast one of the components : ", oneTypesMap);
  return text;
}
