/*
 * Leads the box collider of its target through a timed list of boxes and restores the original box
 * at the end. The constructor copies and sorts the list, attaching finds the collider and saves
 * its centre and size, and updates advance the clock and apply the latest box that has begun.
 * Attaching has to come before the updates, because they write to the collider found there.
 */
#include "modifiers/families/body/hitbox_transform.h"

#include "engine/collision/collider.h"
#include "engine/json/member_list.h"
#include "entity_world/model/game_object_component.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "modifiers/base/base_modifier.h"

namespace Modifiers {
namespace {

using Hitbox = HitboxTransformModifierConfig::Hitbox;

class HitboxTransformModifier final : public BaseModifier {
 public:
  HitboxTransformModifier(const HitboxTransformModifierConfig& config, const ModifierOrigin& origin)
      : BaseModifier(origin), sortedHitboxes(config.hitboxes) {
    // Stable, so boxes with the same frame keep the order of the config. The search runs from the
    // back, so the one listed last wins.
    std::stable_sort(sortedHitboxes.begin(), sortedHitboxes.end(),
                     [](const Hitbox& a, const Hitbox& b) { return a.frame < b.frame; });
    EndAfter(config.durationInSeconds);
  }

  bool IsBuff() const override { return true; }

 protected:
  void OnDelayedAttachAsMain(Skills::Character&) override {
    collider = TargetBody().Collider();
    originalCenter = collider->center;
    originalSize = collider->size;
  }

  void OnUpdate(float dt) override {
    elapsed += dt;
    const Hitbox& hitbox = FindHitbox();
    SetBox({hitbox.ShowCenter(), 0}, {hitbox.size, 0});
    // Only a box with both sides 0 switches the collider off; the next box with a size switches it
    // on again.
    collider->SwitchOn(hitbox.size != glm::vec2(0, 0));
  }

  void Undo() override {
    SetBox(originalCenter, originalSize);
    // The last box may have left the collider switched off.
    collider->SwitchOn(true);
  }

 private:
  // The latest that has begun.
  const Hitbox& FindHitbox() const {
    const auto hasBegun = [this](const Hitbox& hitbox) {
      return FrameAndSecondsConverter::_30Fps.FloatFramesToSeconds(hitbox.frame) <= elapsed;
    };
    // With boxes at frames 0, 15 and 30 and 0.6 seconds elapsed, the search passes over 30 (1
    // second) and stops at 15 (0.5 seconds).
    const auto found = std::find_if(sortedHitboxes.rbegin(), sortedHitboxes.rend(), hasBegun);
    // Reached when the list is empty or its earliest frame still lies ahead.
    if (found == sortedHitboxes.rend()) throw Engine::KeyNotFoundException("Cannot find hitbox");
    return *found;
  }

  void SetBox(const glm::vec3& center, const glm::vec3& size) const {
    collider->center = center;
    collider->size = size;
  }

  std::vector<Hitbox> sortedHitboxes;
  float elapsed = 0;
  Engine::Ref<Engine::BoxCollider> collider;
  glm::vec3 originalCenter{0};
  glm::vec3 originalSize{0};
};

}  // namespace

void Hitbox::Members(Engine::MemberList& members) {
  members("frame", frame);
  members("pivotRelativePosition", pivotRelativePosition);
  members("size", size);
  members("pivot", pivot);
}

glm::vec2 Hitbox::ShowCenter() const {
  using Skills::RectPivotPosition;
  // The config may place a box by another pivot, but the collider is set by its centre, so the
  // position is converted.
  const auto type = ParseEnum<RectPivotPosition::PivotType>(pivot);
  return RectPivotPosition(type, pivotRelativePosition, size)
      .RelativePositionOfPivotAt(RectPivotPosition::PivotType::Center);
}

void HitboxTransformModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("durationInSeconds", durationInSeconds);
  members("hitboxes", hitboxes);
}

std::shared_ptr<Modifier> HitboxTransformModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<HitboxTransformModifier>(*this, origin);
}

}  // namespace Modifiers
