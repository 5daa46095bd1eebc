#pragma once

#include <memory>
#include <string>
#include <vector>

#include "foundation/text/choice.h"
#include "modifiers/base/modifier_type.h"
#include "skills/config/base_action.h"

namespace Skills {
struct BaseVfx;
}

namespace Modifiers {

class Modifier;
struct ModifierOrigin;

// An effect that a modifier plays.
struct VfxConfig {
  bool enable = true;
  int frame = 0;                         // counted from the modifier's creation, 30 a second
  float ttl = 0;                         // seconds
  std::shared_ptr<Skills::BaseVfx> vfx;  // spawns a template unless the data says otherwise

  VfxConfig();
  void Members(Engine::MemberList& members);
};

// On whom a hit lays a modifier.
enum class Target {
  Self,   // the caster of the hit
  Target  // whom it hits
};

// A modifier as its designer described it. Each kind has a record of its own, which stands next to what it
// does.
struct BaseModifierConfig {
  Choice<ModifierConfigs::ModifierType> modifierType;
  float successRate = 1;  // from 0 to 1
  int delayToApplyInFrames = 0;
  bool isDependentOnParentSkill = false;  // ends with the skill that it came from, if its kind can do that
  std::vector<VfxConfig> vfx;

  explicit BaseModifierConfig(ModifierConfigs::ModifierType type);
  virtual ~BaseModifierConfig() = default;
  virtual void Members(Engine::MemberList& members) = 0;  // derived classes list these first

  ModifierConfigs::ModifierType ShowModifierType() const;  // fails for a text that names none
  std::vector<VfxConfig> ListEnabledVfx() const;

  // What its kind does, whatever the data says.
  virtual Target ShowTarget() const { return Target::Target; }
  virtual bool CanDependOnParentSkill() const { return false; }
  // Whether a projectile brings it only to the first target of its first hit.
  virtual bool IsForFirstHitOnly() const { return false; }
  // The running modifier, or none when all is done within the call.
  virtual std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const = 0;

  // Preloading, as with actions.
  virtual std::vector<std::string> ListAllTemplatePaths() const;
  virtual std::vector<std::string> ListAllMaterialPaths() const;
  virtual void TemporarilyStoreTemplate(const std::string& path, const Skills::StoredTemplate& stored);
  virtual void TemporarilyStoreMaterial(const std::string& path, const Skills::StoredMaterial& stored);
  virtual std::vector<Skills::PathAndTemplate> ShowPathsAndStoredTemplates() const { return {}; }
};

}  // namespace Modifiers
