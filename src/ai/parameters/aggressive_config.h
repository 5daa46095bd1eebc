#pragma once

namespace Engine {
class MemberList;
}

namespace AISystem {

// What is added to a number of a monster that isn't fully aggressive.
struct AggressiveConfig {
  bool enable = false;
  float influencyValue = 0;  // for the tamest

  void Members(Engine::MemberList& members);
  float GetInfluencyValue(float aggressiveValue) const;
};

}  // namespace AISystem
