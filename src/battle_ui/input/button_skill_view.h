#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string_view>
#include <vector>

#include "battle_ui/input/lock_skill_logic.h"
#include "engine/core/event.h"
#include "engine/rendering/material.h"
#include "engine/ui/motion/tween.h"
#include "engine/ui/pictures/label.h"
#include "engine/ui/pictures/sprite.h"

namespace Skills {
class TimeCooldownResource;
}

// A button that stands for a skill and shows whether it can be cast. Pressing it only asks for the skill,
// also when it can't.
class ButtonSkillView : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "ButtonSkillView";

  // What happens when the button goes down.
  void ListenOnClick(std::function<void()> action) { onClickAction.Subscribe(std::move(action)); }

  // Shows how that fighter does with that skill from now on; without one, a plain button.
  using Locks = std::vector<std::shared_ptr<ILockSkillLogic>>;
  void OnAttachEntity(Entity& entity, std::optional<SkillId> id, Locks locks);

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;
  void Update() override;

 protected:
  virtual void ShowCharge(int /*charge*/, bool /*isCoolingDown*/) {}

  Engine::Ref<Engine::Sprite> sp_icon;

 private:
  bool IsLock() const;
  void ShowLock(bool isLocked);
  void ShowCooldown(const Skills::TimeCooldownResource& cooldown);

  struct Picture {
    Engine::Ref<Engine::Sprite> sprite;
    int depth;
  };

  Engine::Ref<Engine::Label> lb_cooldown;
  Engine::Ref<Engine::Sprite> wgCooldown;
  std::shared_ptr<Engine::Material> material;  // of what is locked
  std::vector<Picture> pictures;               // the icon's
  Engine::Event<> onClickAction;

  Engine::Ref<Entity> entityToControl;
  std::optional<SkillId> skillId;
  Locks lockSkillLogics;
};

// Also shows how often the skill can be cast.
class ButtonHeal final : public ButtonSkillView {
 public:
  static constexpr std::string_view TypeName = "ButtonHeal";

  void Fields(Engine::FieldList& fields) override;

 protected:
  void ShowCharge(int charge, bool isCoolingDown) override;

 private:
  Engine::Ref<Engine::Label> lb_charge;
};
