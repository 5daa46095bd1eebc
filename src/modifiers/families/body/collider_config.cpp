/*
 * Gives the collision spheres of a target new offsets for a limited time and puts the old ones
 * back in Undo. The config creates the modifier, which saves the whole list of spheres on
 * attaching, before it moves the first of them.
 */
#include "modifiers/families/body/collider_config.h"

#include "engine/json/member_list.h"
#include "entity_world/movement/collider_config_data.h"
#include "modifiers/base/base_modifier.h"

namespace Modifiers {
namespace {

class ColliderConfigModifier final : public BaseModifier {
 public:
  ColliderConfigModifier(const ColliderConfigModifierConfig& colliderConfig, const ModifierOrigin& origin)
      : BaseModifier(origin), config(colliderConfig) {
    EndAfter(config.duration);
  }

  bool IsBuff() const override { return true; }

 protected:
  void OnDelayedAttachAsMain(Skills::Character&) override {
    auto& body = TargetModel().Require<ColliderConfigData>();
    // The new offsets replace the old ones instead of adding to them, so this copy is what Undo
    // needs to get back.
    original = body.spheres;
    MoveTo(body.GetHeadSphere(), config.headOffset);
    MoveTo(body.GetBodySphere(), config.bodyOffset);
    MoveTo(body.GetFeetSphere(), config.feetOffset);
  }

  void Undo() override {
    // An empty list means nothing was saved, and writing it back would wipe the target's spheres.
    if (!original.empty()) TargetModel().Require<ColliderConfigData>().spheres = original;
  }

 private:
  static void MoveTo(CollisionSphere* sphere, const glm::vec2& offset) {
    if (sphere != nullptr) sphere->offset = offset;
  }

  // Held by reference, so the config has to outlive the modifier.
  const ColliderConfigModifierConfig& config;
  std::vector<CollisionSphere> original;
};

}  // namespace

void ColliderConfigModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("headOffset", headOffset);
  members("bodyOffset", bodyOffset);
  members("feetOffset", feetOffset);
  members("duration", duration);
}

std::shared_ptr<Modifier> ColliderConfigModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<ColliderConfigModifier>(*this, origin);
}

}  // namespace Modifiers
