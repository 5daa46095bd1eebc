#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/scene/ref.h"
#include "modifiers/base/interaction.h"

class Entity;
class Request;

namespace Modifiers {

// What a modifier does to its target under a stronger one. It is over with the first of its actions.
class SubActions {
 public:
  explicit SubActions(Entity& afflicted) : target(afflicted) {}

  void Play(const PlayAnimationActionDetails& play);
  void Shake(const VibrateActionDetails& vibrate);
  void Jump(const JumpActionDetails& jump);
  void Dash(const DashActionDetails& dash);
  void LastUntil(std::function<bool()> isOver) { ends.push_back(std::move(isOver)); }

  bool IsOver() const;

 private:
  void Move(const std::shared_ptr<Request>& request);

  Engine::Ref<Entity> target;
  std::vector<std::function<bool()>> ends;
};

}  // namespace Modifiers
