#pragma once

// What a skill's event launches: a projectile, described by its shapes, lifetimes and flight.
class CastProjectileAction {
 public:
  class HitBoxShape;
  class Lifetime;
  class TrajectoryConfig;
  class DamageTickerConfig;
};
