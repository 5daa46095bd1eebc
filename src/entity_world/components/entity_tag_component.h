#pragma once

#include "entity_world/entities/component.h"
#include "foundation/text/enum_extension.h"

// Bits.
enum class EntityTag { None = 2, Boss = 4 };

// Marks that set a character apart from others of its kind.
class EntityTagComponent final : public IComponent {
 public:
  EntityTag Tag() const { return tag; }
  bool IsBoss() const { return EnumExtension::Has(tag, EntityTag::Boss); }

  void AddTag(EntityTag added) { tag = EnumExtension::Add(tag, added); }
  // Nothing unless it has all of them.
  void RemoveTag(EntityTag removed) {
    if (EnumExtension::Has(tag, removed)) tag = EnumExtension::Remove(tag, removed);
  }

 private:
  EntityTag tag = EntityTag::None;
};
