#pragma once

#include <glm/glm.hpp>

#include "foundation/text/choice.h"
#include "skills/config/base_action.h"

namespace Skills {

struct TeleportAction final : BaseAction {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.TeleportAction";

  enum class ModeName { PredefinedPositionOnMap, KeepDistance, AroundTarget };

  // Where to.
  struct BaseMode {
    Choice<ModeName> modeName;

    explicit BaseMode(ModeName name);
    virtual ~BaseMode() = default;
    virtual void Members(Engine::MemberList& members) = 0;

    ModeName ShowModeName() const;
    virtual std::vector<std::string> ListAllTemplatePaths() const { return {}; }
    virtual void TemporarilyStoreTemplate(const std::string&, const StoredTemplate&) {}
  };
  struct PredefinedPositionOnMapMode;
  struct KeepDistanceMode;
  struct AroundTargetMode;

  std::shared_ptr<BaseMode> mode;  // to a place on the map unless the data says otherwise

  TeleportAction();
  void Members(Engine::MemberList& members) override;
  std::vector<std::string> ListAllTemplatePaths() const override { return mode->ListAllTemplatePaths(); }
  void TemporarilyStoreTemplate(const std::string& path, const StoredTemplate& stored) override {
    mode->TemporarilyStoreTemplate(path, stored);
  }
};

struct TeleportAction::PredefinedPositionOnMapMode final : BaseMode {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.TeleportAction+PredefinedPositionOnMapMode";

  std::string positionName;

  PredefinedPositionOnMapMode() : BaseMode(ModeName::PredefinedPositionOnMap) {}
  void Members(Engine::MemberList& members) override;
};

// Within a range of the target. Offsets are frames after the start, 30 a second.
struct TeleportAction::KeepDistanceMode final : BaseMode {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.TeleportAction+KeepDistanceMode";

  std::vector<float> distanceRange{0, 0};  // the least and the greatest
  int targetLockOffset = 0;
  int teleportOffset = 0;
  int notiOffset = 0;
  int notiEventId = -1;  // raised after the teleport
  bool ground = false;

  KeepDistanceMode() : BaseMode(ModeName::KeepDistance) {}
  void Members(Engine::MemberList& members) override;
};

// Several times, to cells of a grid around the target. Times are in seconds.
struct TeleportAction::AroundTargetMode final : BaseMode {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.TeleportAction+AroundTargetMode";

  int count = 1;
  float duration = 0.06f;  // from a teleport to its end event
  float interval = 0.5f;
  int beginEventId = -1;
  int endEventId = -1;
  bool resetRoration = false;

  // Effects: a chain between the two places, one where it leaves and one where it is at the end.
  float cDuration = 0.3f;
  float cColapseDuration = 0.1f;
  float cExpandDuration = 0.1f;
  std::string cTemplate;
  std::string aTemplate;
  std::string dTemplate;

  // The grid.
  int column = 3;
  int row = 3;
  glm::vec2 size{3, 3};
  glm::vec2 relativePos{0, 0};
  float blacklistRadius = 1;

  AroundTargetMode() : BaseMode(ModeName::AroundTarget) {}
  void Members(Engine::MemberList& members) override;

  std::vector<std::string> ListAllTemplatePaths() const override;
  void TemporarilyStoreTemplate(const std::string& path, const StoredTemplate& stored) override;
  const StoredTemplate& ShowChainingTemplate() const { return chainingTemplate; }
  const StoredTemplate& ShowAppearTemplate() const { return appearTemplate; }
  const StoredTemplate& ShowDisappearTemplate() const { return disappearTemplate; }

 private:
  StoredTemplate chainingTemplate;
  StoredTemplate appearTemplate;
  StoredTemplate disappearTemplate;
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::TeleportAction::ModeName, std::string_view>
    ENUM_NAMES<Skills::TeleportAction::ModeName>[] = {
        {Skills::TeleportAction::ModeName::PredefinedPositionOnMap, "PredefinedPositionOnMap"},
        {Skills::TeleportAction::ModeName::KeepDistance, "KeepDistance"},
        {Skills::TeleportAction::ModeName::AroundTarget, "AroundTarget"},
};
