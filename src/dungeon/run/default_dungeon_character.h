#pragma once

#include <memory>

#include "dungeon/model/environment.h"
#include "engine/scene/ref.h"

class DamageSystem;
class Entity;

namespace DungeonLogic {

// The hero's entity, as a dungeon's rules see it. Dead from its death until a resurrection. Made with
// make_shared.
class DefaultDungeonCharacter final : public Character,
                                      public std::enable_shared_from_this<DefaultDungeonCharacter> {
 public:
  explicit DefaultDungeonCharacter(::Entity& hero);
  void Prepare(DamageSystem& damageSystem);  // hears of deaths and resurrections from now on

  glm::vec2 Position() const override;  // when it has gone, the last one asked for
  bool IsDead() const override { return isEntityDead; }

 private:
  Engine::Ref<::Entity> entity;
  mutable glm::vec2 cachedPosition{0, 0};
  bool isEntityDead = false;
};

}  // namespace DungeonLogic
