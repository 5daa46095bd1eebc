#pragma once

// Base of what entities are made of: plain data, worked on by systems. A component is filed under its type,
// and an entity has at most one of each.
class IComponent {
 public:
  virtual ~IComponent() = default;
};
