/*
 * Lists the fields of the effects and their material modifiers for a member list, and keeps the
 * templates and materials that preloading hands over. A loaded asset is offered together with its
 * path, and an effect takes it only if the path equals its own. Templates are given out as stored,
 * materials as copies.
 */
#include "skills/config/actions/base_vfx.h"

#include "engine/json/member_list.h"
#include "engine/rendering/material.h"

namespace Skills {

BaseVfx::BaseVfx(VfxType type) : vfxType(type) {}

void BaseVfx::Members(Engine::MemberList& members) { members("vfxType", vfxType); }

VfxType BaseVfx::ShowVfxType() const { return ParseEnum<VfxType>(vfxType); }

void SpawnTemplateVfx::Members(Engine::MemberList& members) {
  BaseVfx::Members(members);
  members("attachment", attachment);
  members("characterState", characterState);
  members("vfxPath", vfxPath);
}

SpawnTemplateVfx::State SpawnTemplateVfx::ShowCharacterState() const {
  return ParseEnum<State>(characterState);
}

// An effect without a path asks for nothing, so an empty string never gets into the list of
// templates to load.
std::vector<std::string> SpawnTemplateVfx::ListAllTemplatePaths() const {
  if (vfxPath.empty()) return {};
  return {vfxPath};
}

// The comparison is exact, and other paths are ignored without an error, so a caller may offer
// each template to each effect. A second match replaces the first.
void SpawnTemplateVfx::TemporarilyStoreTemplate(const std::string& path, const StoredTemplate& stored) {
  if (path == vfxPath) vfxTemplate = stored;
}

// Gives one pair whether or not a template has been stored; before that, the second half is still
// the default StoredTemplate.
std::vector<PathAndTemplate> SpawnTemplateVfx::ShowPathsAndStoredTemplates() const {
  return {{vfxPath, vfxTemplate}};
}

void ChangeMaterialColorVfx::Members(Engine::MemberList& members) {
  BaseVfx::Members(members);
  members("flashColor", flashColor);
  members("flashColorKey", flashColorKey);
  members("flashAlphaCurve", flashAlphaCurve);
  members("flashAlphaStartFrame", flashAlphaStartFrame);
  members("flashAlphaDuration", flashAlphaDuration);
  members("flashAlphaKey", flashAlphaKey);
  members("materialColorKey", materialColorKey);
  members("materialAlphaCurve", materialAlphaCurve);
  members("materialAlphaStartFrame", materialAlphaStartFrame);
  members("materialAlphaDuration", materialAlphaDuration);
}

void MaterialValueModifier::Members(Engine::MemberList& members) {
  members("name", name);
  members("duration", duration);
  members("curve", curve);
}

void MaterialColorModifier::Members(Engine::MemberList& members) {
  members("name", name);
  members("durationR", durationR);
  members("durationG", durationG);
  members("durationB", durationB);
  members("durationA", durationA);
  members("curveR", curveR);
  members("curveG", curveG);
  members("curveB", curveB);
  members("curveA", curveA);
}

void ChangeMaterialVfx::Members(Engine::MemberList& members) {
  BaseVfx::Members(members);
  members("parent", parent);
  members("materialPath", materialPath);
  members("valueModifiers", valueModifiers);
  members("colorModifiers", colorModifiers);
}

// Copies the stored material, so two calls give two separate objects and changing the values of
// one affects neither the other nor the stored one. Without a stored material there is nothing to
// copy, and the exception names the path that was expected.
StoredMaterial ChangeMaterialVfx::ShowMaterial() const {
  if (material == nullptr) {
    throw Engine::NullReferenceException(
        fmt::format("There isnt any material stored for material path: '{}'", materialPath));
  }
  return std::make_shared<Engine::Material>(*material);
}

void ChangeMaterialVfx::TemporarilyStoreMaterial(const std::string& path, const StoredMaterial& stored) {
  if (path == materialPath) material = stored;
}

}  // namespace Skills
