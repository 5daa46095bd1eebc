/*
 * Drives a projectile step by step. Update ages it, moves it and, once the delay is over, asks the
 * Collision for characters, narrows them to enemies there is room for, and lets the subclass pick
 * whom it hits now. MeleeBlow is such a subclass: it places its collider beside the caster, and a
 * Trajectory may hold it elsewhere. Dealing the damage is left to whoever called Update.
 */
#include "skills/overlap/projectile.h"

#include <fmt/format.h>

#include <algorithm>

#include "foundation/collections/collection_extension.h"
#include "modifiers/base/modifier.h"

namespace Skills {

namespace {

bool HasVanished(const Character& character) {
  return std::ranges::any_of(character.GetListModifiers(), [](const auto& modifier) {
    return modifier->Type() == Modifiers::ModifierType::Vanish;
  });
}

}  // namespace

Projectile::Projectile(Skill& parentSkill, const Collision& world, int maxEnemies, float secondsBeforeItHits)
    : skill(parentSkill),
      collision(world),
      maxEnemyHitCount(maxEnemies),
      delayHandleObjectCollision(secondsBeforeItHits) {}

Projectile::Characters Projectile::Update(float dt) {
  // The end is tested before dt is added, so the step that crosses it still counts. A blow that
  // lives shorter than one frame thus gets one step.
  if (isDestroyed || IsFinish()) return {};
  elapsed += dt;
  // It moves during the delay too, and before the search, which uses the collider's new place.
  UpdateTrajectory(dt);
  if (elapsed < delayHandleObjectCollision) return {};

  Characters hit;
  for (Character* const enemy : FindEnemies()) {
    if (TakesOn(*enemy) && !HasVanished(*enemy)) hit.push_back(enemy);
  }
  return PickInterestedOnesFrom(hit);
}

Projectile::Characters Projectile::FindEnemies() {
  const Character& caster = skill->Caster();
  const auto isEnemy = [&](const Character* character) { return character->Group() != caster.Group(); };
  Characters enemies = ArrayExtension::Filter(collision.FindCharactersCollideWith(GetCollider()), isEnemy);
  if (!enemies.empty()) {
    for (Character* const character : FindAdditionalCollidedCharacters()) {
      if (isEnemy(character) && !ArrayExtension::Contains(enemies, character)) enemies.push_back(character);
    }
  }
  // Sorted after the additions and before TakesOn gives out places. With room for 2 and new
  // enemies at distances 3, 1 and 2, those at 1 and 2 get in.
  std::ranges::stable_sort(enemies, {}, [&](const Character* enemy) {
    return glm::distance(enemy->Position(), caster.Position());
  });
  return enemies;
}

// Whom it has hit once it may hit again; others only while there is room.
bool Projectile::TakesOn(Character& enemy) {
  if (std::ranges::find(hitEnemiesSoFar, Engine::Ref<Character>(enemy)) != hitEnemiesSoFar.end()) return true;
  if (ShouldFilterMaxEnemyHitCount() && std::ssize(hitEnemiesSoFar) >= maxEnemyHitCount) return false;
  hitEnemiesSoFar.emplace_back(enemy);
  return true;
}

void Projectile::Destroy() {
  // The flag is set before OnDestroy runs, so a Destroy from within it does nothing.
  if (!std::exchange(isDestroyed, true)) OnDestroy();
}

const std::any& Projectile::GetExtras(ExtraName name) const {
  const auto found = extras.find(name);
  if (found != extras.end()) return found->second;
  throw Engine::KeyNotFoundException(fmt::format("Key '{}' is not existed", EnumText(name)));
}

void StandStillTrajectory::Update(float, Projectile& projectile, const glm::vec3& currentPosition) {
  // The first position is kept for good, so an instance can serve only one blow.
  if (!position.has_value()) position = currentPosition;
  projectile.SetPosition(*position);
}

// The limit of 0 has no effect, because ShouldFilterMaxEnemyHitCount is false for this class.
MeleeBlow::MeleeBlow(Character& caster, Skill& parentSkill, const Collision& world,
                     std::shared_ptr<ZevoCollider> area, float seconds)
    : Projectile(parentSkill, world, 0),
      character(caster),
      collider(std::move(area)),
      timeToLive(seconds),
      positionAtCreation(caster.Position()) {}

void MeleeBlow::UpdateTrajectory(float dt) {
  glm::vec3 pivot = character->Position();
  if (trajectory != nullptr) pivot = trajectory->AdjustCharacterPositionParam(pivot, positionAtCreation);
  const glm::vec3 offset = collider->RelativePositionToCharacter();
  SetPosition(pivot +
              VectorExtension::FlipFollowDirection(offset, character->FacingDirection(), Direction::Right));
  // It has to follow SetPosition, whose result it reads. A fixed pivot alone would not hold a blow
  // still, since the offset depends on where the caster faces now; StandStillTrajectory therefore
  // puts the first result back.
  if (trajectory != nullptr) trajectory->Update(dt, *this, Position());
}

}  // namespace Skills
