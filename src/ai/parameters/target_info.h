#pragma once

namespace Engine {
class MemberList;
}

namespace AISystem {

// As the one who looks for targets sees it.
enum class TargetGroup { OPPONENT_TEAM, TEAM };
enum class TargetTag { None };  // nobody is looked for by tag

// Whom a node looks for.
struct TargetInfo {
  TargetGroup group = TargetGroup::OPPONENT_TEAM;
  TargetTag tag = TargetTag::None;

  void Members(Engine::MemberList& members);
};

// How far a node sees.
struct ViewRangeValue {
  bool checkViewRange = false;  // unlimited without
  float viewRange = 100000;

  void Members(Engine::MemberList& members);
  bool IsInViewRange(float range) const { return !checkViewRange || range <= viewRange; }
};

}  // namespace AISystem
