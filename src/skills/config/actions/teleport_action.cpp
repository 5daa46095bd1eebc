/*
 * Describes a teleport's settings and keeps the effects that one of its modes needs. The action
 * itself lists little more than its mode, and the mode's class decides which further fields there
 * are. For preloading, a caller first asks for the template paths and then hands each loaded
 * template back with its path, which is how the mode finds the slots it belongs to.
 */
#include "skills/config/actions/teleport_action.h"

#include "engine/json/member_list.h"

namespace Skills {

// The action's preloading methods go straight through this pointer, so it must not be null.
// Starting with a mode keeps that true for a fresh action.
TeleportAction::TeleportAction()
    : BaseAction(ActionType::Teleport), mode(std::make_shared<PredefinedPositionOnMapMode>()) {}

void TeleportAction::Members(Engine::MemberList& members) {
  BaseAction::Members(members);
  members("mode", mode);
}

TeleportAction::BaseMode::BaseMode(ModeName name) : modeName(name) {}

// The shared body for a pure virtual method; the three modes call it before they list their own
// fields.
void TeleportAction::BaseMode::Members(Engine::MemberList& members) { members("modeName", modeName); }

TeleportAction::ModeName TeleportAction::BaseMode::ShowModeName() const {
  return ParseEnum<ModeName>(modeName);
}

void TeleportAction::PredefinedPositionOnMapMode::Members(Engine::MemberList& members) {
  BaseMode::Members(members);
  members("positionName", positionName);
}

void TeleportAction::KeepDistanceMode::Members(Engine::MemberList& members) {
  BaseMode::Members(members);
  members("distanceRange", distanceRange);
  members("targetLockOffset", targetLockOffset);
  members("teleportOffset", teleportOffset);
  members("notiOffset", notiOffset);
  members("notiEventId", notiEventId);
  members("ground", ground);
}

void TeleportAction::AroundTargetMode::Members(Engine::MemberList& members) {
  BaseMode::Members(members);
  // The strings are the keys of the data and are independent of the C++ names. Renaming a field is
  // harmless to existing records, while changing a string is not.
  members("count", count);
  members("duration", duration);
  members("interval", interval);
  members("beginEventId", beginEventId);
  members("endEventId", endEventId);
  members("resetRoration", resetRoration);
  members("cDuration", cDuration);
  members("cColapseDuration", cColapseDuration);
  members("cExpandDuration", cExpandDuration);
  members("cTemplate", cTemplate);
  members("aTemplate", aTemplate);
  members("dTemplate", dTemplate);
  members("column", column);
  members("row", row);
  members("size", size);
  members("relativePos", relativePos);
  members("blacklistRadius", blacklistRadius);
}

// The result can name the same path twice when two effects share a template.
std::vector<std::string> TeleportAction::AroundTargetMode::ListAllTemplatePaths() const {
  std::vector<std::string> paths{cTemplate, aTemplate, dTemplate};
  std::erase(paths, "");
  return paths;
}

void TeleportAction::AroundTargetMode::TemporarilyStoreTemplate(const std::string& path,
                                                                const StoredTemplate& stored) {
  // Separate tests, not an else chain: if cTemplate and aTemplate hold the same path, one call has
  // to fill both slots. A path that matches none is ignored.
  if (path == cTemplate) chainingTemplate = stored;
  if (path == aTemplate) appearTemplate = stored;
  if (path == dTemplate) disappearTemplate = stored;
}

}  // namespace Skills
