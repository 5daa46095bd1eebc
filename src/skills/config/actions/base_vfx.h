/*
 * Describes the effects that can be shown: spawning a template, changing the model's material
 * colors, or drawing parts of it with another material. Members hands the configured fields to a
 * member list, while the loaded assets arrive separately. For those, a caller first collects the
 * paths with the ListAll methods, then hands each loaded asset back through the TemporarilyStore
 * methods, and only after that reads it with ShowVfxTemplate or ShowMaterial. The base versions do
 * nothing or return empty lists, so an effect overrides just the ones for the assets it uses.
 */
#pragma once

#include "engine/math/color.h"
#include "engine/math/curve.h"
#include "foundation/text/choice.h"
#include "skills/config/actions/attachment.h"
#include "skills/config/base_action.h"

namespace Skills {

enum class VfxType { SpawnTemplate, ChangeMaterialColor, ChangeMaterial };

// An effect that skills and modifiers show. Durations are in seconds.
struct BaseVfx {
  // Set by the derived constructor to its own kind, but also listed by Members like an ordinary
  // field.
  Choice<VfxType> vfxType;

  explicit BaseVfx(VfxType type);
  virtual ~BaseVfx() = default;
  virtual void Members(Engine::MemberList& members) = 0;

  VfxType ShowVfxType() const;

  // Preloading, as with actions.
  virtual std::vector<std::string> ListAllTemplatePaths() const { return {}; }
  virtual std::vector<std::string> ListAllMaterialPaths() const { return {}; }
  virtual void TemporarilyStoreTemplate(const std::string&, const StoredTemplate&) {}
  virtual void TemporarilyStoreMaterial(const std::string&, const StoredMaterial&) {}
  virtual std::vector<PathAndTemplate> ShowPathsAndStoredTemplates() const { return {}; }
};

struct SpawnTemplateVfx final : BaseVfx {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.VfxAction+SpawnTemplateVfx";

  enum class State { Any, Ground, Air };

  // By default the effect appears at offset 0, 0 from the caster and doesn't follow it. Copying
  // the effect copies only the pointer, so both copies then share one attachment.
  std::shared_ptr<Attachment> attachment = std::make_shared<RelativePositionAttachment>();
  Choice<State> characterState = "Any";  // in which the caster must be
  std::string vfxPath;

  SpawnTemplateVfx() : BaseVfx(VfxType::SpawnTemplate) {}
  void Members(Engine::MemberList& members) override;

  State ShowCharacterState() const;
  // Refers to the member itself, so the reference is valid only as long as this effect exists, and
  // it shows a template that is stored later.
  const StoredTemplate& ShowVfxTemplate() const { return vfxTemplate; }
  std::vector<std::string> ListAllTemplatePaths() const override;
  void TemporarilyStoreTemplate(const std::string& path, const StoredTemplate& stored) override;
  std::vector<PathAndTemplate> ShowPathsAndStoredTemplates() const override;

 private:
  // Members doesn't list it, so it comes from TemporarilyStoreTemplate and not from the data.
  StoredTemplate vfxTemplate;
};

// Lets the model flash and fade.
struct ChangeMaterialColorVfx final : BaseVfx {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.VfxAction+ChangeMaterialColorVfx";

  Engine::Color flashColor = Engine::Color::WHITE;
  std::string flashColorKey = "_flashColor";
  Engine::Curve flashAlphaCurve;
  // Counted in frames, while flashAlphaDuration is in seconds, so one must be converted before the
  // two are added. The same goes for the materialAlpha pair below.
  int flashAlphaStartFrame = 0;
  float flashAlphaDuration = 0;
  std::string flashAlphaKey = "_flashValue";
  std::string materialColorKey = "_MainColor";
  Engine::Curve materialAlphaCurve;
  int materialAlphaStartFrame = 0;
  float materialAlphaDuration = 0;

  ChangeMaterialColorVfx() : BaseVfx(VfxType::ChangeMaterialColor) {}
  void Members(Engine::MemberList& members) override;
};

struct MaterialValueModifier {
  std::string name;  // of the material's property
  float duration = 0;
  Engine::Curve curve;

  void Members(Engine::MemberList& members);
};

// Each channel has its own duration and curve, so red can take 0.5 seconds while alpha takes 2.
struct MaterialColorModifier {
  std::string name;  // of the material's property
  float durationR = 0;
  float durationG = 0;
  float durationB = 0;
  float durationA = 0;
  Engine::Curve curveR;
  Engine::Curve curveG;
  Engine::Curve curveB;
  Engine::Curve curveA;

  void Members(Engine::MemberList& members);
};

// Draws parts of the model with another material, and changes that one meanwhile.
struct ChangeMaterialVfx final : BaseVfx {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.VfxAction+ChangeMaterialVfx";

  std::string parent;  // the name of the objects whose renderers change
  std::string materialPath;
  std::vector<MaterialValueModifier> valueModifiers;
  std::vector<MaterialColorModifier> colorModifiers;

  ChangeMaterialVfx() : BaseVfx(VfxType::ChangeMaterial) {}
  void Members(Engine::MemberList& members) override;

  StoredMaterial ShowMaterial() const;  // a new copy each time; fails before the preloading
  // Returns one entry in each case, even if materialPath is empty.
  std::vector<std::string> ListAllMaterialPaths() const override { return {materialPath}; }
  void TemporarilyStoreMaterial(const std::string& path, const StoredMaterial& stored) override;

 private:
  // Shared with whoever stored it, which is why ShowMaterial hands out copies and not this
  // pointer.
  StoredMaterial material;
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::VfxType, std::string_view> ENUM_NAMES<Skills::VfxType>[] = {
    {Skills::VfxType::SpawnTemplate, "SpawnTemplate"},
    {Skills::VfxType::ChangeMaterialColor, "ChangeMaterialColor"},
    {Skills::VfxType::ChangeMaterial, "ChangeMaterial"},
};

// The enum is nested, so its names can be given only after SpawnTemplateVfx is defined.
template <>
inline constexpr std::pair<Skills::SpawnTemplateVfx::State, std::string_view>
    ENUM_NAMES<Skills::SpawnTemplateVfx::State>[] = {
        {Skills::SpawnTemplateVfx::State::Any, "Any"},
        {Skills::SpawnTemplateVfx::State::Ground, "Ground"},
        {Skills::SpawnTemplateVfx::State::Air, "Air"},
};
