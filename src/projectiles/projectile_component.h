#pragma once

// A projectile in flight.
class ProjectileComponent {
 public:
  // From which side it can be blocked.
  enum class BlockDirection { Front, Any };
};
