/*
 * Hides parts of a target for a set time and shows them again afterwards. Attaching and undoing
 * both run through Show with opposite flags, so the same renderers, scene objects and stat are
 * touched both ways. The record names the parts in strings separated by blanks, with reserved
 * words for all and none.
 */
#include "modifiers/families/looks/invisible.h"

#include "engine/json/member_list.h"
#include "entity_world/model/game_object_component.h"
#include "foundation/dlog.h"
#include "foundation/scene/util_method.h"
#include "foundation/text/string_extension.h"
#include "modifiers/base/base_modifier.h"

namespace Modifiers {
namespace {

class InvisibleModifier final : public BaseModifier {
 public:
  InvisibleModifier(const InvisibleModifierConfig& invisibleConfig, const ModifierOrigin& origin)
      : BaseModifier(origin), config(invisibleConfig) {
    EndAfter(config.durationInSeconds);
  }

  bool IsBuff() const override { return true; }

 protected:
  void OnDelayedAttachAsMain(Skills::Character&) override { Show(false); }
  // No earlier state is remembered: the end switches on whatever the record names, even a part
  // that was already hidden at the start.
  void Undo() override { Show(true); }

 private:
  void Show(bool isShown) const {
    // Null both when the record leaves the stat alone and when the target doesn't have it; the
    // parts are still hidden.
    Stats* const invisible = config.invisibleStats ? FindTargetStats(StatsType::Invisible) : nullptr;
    if (invisible != nullptr) invisible->SetBoolValue(!isShown);
    ShowRenderers(isShown);
    for (const std::string_view name : config.ListAffectedSceneObjectsName()) ShowSceneObject(name, isShown);
  }

  void ShowRenderers(bool isShown) const {
    GameObjectComponent& body = TargetBody();
    // Has to be tested before splitting, or the reserved word would be taken for the name of a
    // renderer.
    if (config.renderersName == InvisibleModifierConfig::ALL) {
      return isShown ? body.EnableRendererComponent() : body.DisableRendererComponent();
    }
    for (const std::string_view name : config.ListAffectedRenderersName()) {
      const std::string part(name);
      isShown ? body.EnableRendererComponent(part) : body.DisableRendererComponent(part);
    }
  }

  void ShowSceneObject(std::string_view name, bool isShown) const {
    if (Engine::SceneObject* const part = UtilMethod::FindDeepChild(TargetModel(), name)) {
      part->SetActive(isShown);
    } else {
      // A missing part is logged and passed over, so the remaining names are still handled.
      DLog::LogError(fmt::format("Cannot find '{}' to hide or show it", name));
    }
  }

  const InvisibleModifierConfig& config;
};

}  // namespace

void InvisibleModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("durationInSeconds", durationInSeconds);
  members("renderersName", renderersName);
  members("sceneObjectsName", sceneObjectsName);
  members("invisibleStats", invisibleStats);
}

std::vector<std::string_view> InvisibleModifierConfig::ListAffectedRenderersName() const {
  return StringExtension::SplitAt(renderersName, ' ');
}

std::vector<std::string_view> InvisibleModifierConfig::ListAffectedSceneObjectsName() const {
  // Without this the reserved word would be searched for as a child of the model.
  if (sceneObjectsName == NONE) return {};
  return StringExtension::SplitAt(sceneObjectsName, ' ');
}

std::shared_ptr<Modifier> InvisibleModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<InvisibleModifier>(*this, origin);
}

}  // namespace Modifiers
