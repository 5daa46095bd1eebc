/*
 * Declares an element that does its work once in Start and needs no updates, since it counts as
 * finished right away.
 */
#pragma once

#include <memory>

#include "engine/scene/ref.h"
#include "skills/framework/loopable.h"

namespace Skills {

struct AnimationAction;
struct BaseEvent;
class Character;

// Plays a clip on the caster.
class AnimationPlayback final : public ImmediatelyFinishedLoopable {
 public:
  AnimationPlayback(const BaseEvent& ef, Character& caster);

  void Start() override;

 private:
  // Shared ownership keeps the action alive as long as this element.
  std::shared_ptr<const AnimationAction> action;
  Engine::Ref<Character> caster;
};

}  // namespace Skills
