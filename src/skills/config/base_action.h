#pragma once

#include <memory>
#include <string>
#include <vector>

#include "foundation/text/choice.h"

namespace Engine {
class Material;
class MemberList;
class Template;
}  // namespace Engine

namespace Skills {

// What an event of a skill does.
enum class ActionType {
  CastProjectile,
  Impact,
  Jump,
  Dash,
  Camera,
  Vfx,
  Modifier,
  Animation,
  CastEnemySkill,
  Teleport,
  FacingDirection,
  DashTowardTarget,
  JumpTowardTarget,
  AddModifierToTarget,
  SpawnCharacter,
  Rotation
};

using StoredTemplate = std::shared_ptr<Engine::Template>;
using StoredMaterial = std::shared_ptr<Engine::Material>;

struct PathAndTemplate {
  std::string path;
  StoredTemplate stored;
};

// A configured action. Its record says how; the text of its kind decides who carries it out. All casts of a
// skill share the record.
struct BaseAction {
  Choice<ActionType> actionType;

  explicit BaseAction(ActionType type);
  virtual ~BaseAction() = default;
  virtual void Members(Engine::MemberList& members) = 0;  // derived classes list these first

  ActionType ShowActionType() const;  // fails for a text that names none

  // As fast as the cast: 2 is twice as fast.
  virtual void SetScaleTime(float) {}

  // Preloading: what it needs, and then each loaded one, of which it keeps its own.
  virtual std::vector<std::string> ListAllTemplatePaths() const { return {}; }
  virtual std::vector<std::string> ListAllMaterialPaths() const { return {}; }
  virtual void TemporarilyStoreTemplate(const std::string&, const StoredTemplate&) {}
  virtual void TemporarilyStoreMaterial(const std::string&, const StoredMaterial&) {}
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::ActionType, std::string_view> ENUM_NAMES<Skills::ActionType>[] = {
    {Skills::ActionType::CastProjectile, "CastProjectile"},
    {Skills::ActionType::Impact, "Impact"},
    {Skills::ActionType::Jump, "Jump"},
    {Skills::ActionType::Dash, "Dash"},
    {Skills::ActionType::Camera, "Camera"},
    {Skills::ActionType::Vfx, "Vfx"},
    {Skills::ActionType::Modifier, "Modifier"},
    {Skills::ActionType::Animation, "Animation"},
    {Skills::ActionType::CastEnemySkill, "CastEnemySkill"},
    {Skills::ActionType::Teleport, "Teleport"},
    {Skills::ActionType::FacingDirection, "FacingDirection"},
    {Skills::ActionType::DashTowardTarget, "DashTowardTarget"},
    {Skills::ActionType::JumpTowardTarget, "JumpTowardTarget"},
    {Skills::ActionType::AddModifierToTarget, "AddModifierToTarget"},
    {Skills::ActionType::SpawnCharacter, "SpawnCharacter"},
    {Skills::ActionType::Rotation, "Rotation"},
};
