#pragma once

#include <string>
#include <string_view>

#include "foundation/text/choice.h"

namespace Engine {
class MemberList;
}

namespace Skills {

// How long a projectile lives. The first of its lifetimes that ends decides what follows. In seconds.

enum class LifetimeType { Duration, HitCount, Contact, ObstacleContact, AtkAndHp };

struct DestroyVfx {
  std::string templatePath;
  float timeToLive = 1;

  void Members(Engine::MemberList& members);
};

struct Lifetime {
  Choice<LifetimeType> lifetimeType;
  int eventIdAtEndOfLifetime = -1;  // raises nothing when negative
  DestroyVfx destroyVfx;

  explicit Lifetime(LifetimeType type);
  virtual ~Lifetime() = default;
  virtual void Members(Engine::MemberList& members) = 0;

  LifetimeType ShowLifetimeType() const;
};

struct DurationLifetime final : Lifetime {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+DurationLifetime";

  float lifetimeInSeconds = 1;
  float scaleTime = 1;  // stays 1: casting faster doesn't shorten it

  DurationLifetime() : Lifetime(LifetimeType::Duration) {}
  void Members(Engine::MemberList& members) override;

  float ShowLifetimeSeconds() const { return lifetimeInSeconds / scaleTime; }
};

struct HitCountLifetime final : Lifetime {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+HitCountLifetime";

  int hitCount = 1;

  HitCountLifetime() : Lifetime(LifetimeType::HitCount) {}
  void Members(Engine::MemberList& members) override;
};

// At the first touch of an enemy after the delay.
struct ContactLifetime final : Lifetime {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+ContactLifetime";

  float delay = 0;

  ContactLifetime() : Lifetime(LifetimeType::Contact) {}
  void Members(Engine::MemberList& members) override;
};

// At the touch of an obstacle whose name occurs in the filter.
struct ObstacleContactLifetime final : Lifetime {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+ObstacleContactLifetime";

  std::string filter = "left right top bottom gate";

  ObstacleContactLifetime() : Lifetime(LifetimeType::ObstacleContact) {}
  void Members(Engine::MemberList& members) override;
};

// When enemy projectiles have used up its hp, each by its atk.
struct AtkAndHpLifetime final : Lifetime {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+AtkAndHpLifetime";

  int atk = 1;
  int hp = 1;

  AtkAndHpLifetime() : Lifetime(LifetimeType::AtkAndHp) {}
  void Members(Engine::MemberList& members) override;
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::LifetimeType, std::string_view> ENUM_NAMES<Skills::LifetimeType>[] = {
    {Skills::LifetimeType::Duration, "Duration"}, {Skills::LifetimeType::HitCount, "HitCount"},
    {Skills::LifetimeType::Contact, "Contact"},   {Skills::LifetimeType::ObstacleContact, "ObstacleContact"},
    {Skills::LifetimeType::AtkAndHp, "AtkAndHp"},
};
