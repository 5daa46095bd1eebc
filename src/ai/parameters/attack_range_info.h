#pragma once

#include <string>

#include "ai/battle_queries.h"
#include "ai/parameters/random_value.h"

namespace AISystem {

class AIAgent;

// A box of a size that is drawn at random.
struct HitBoxInfo {
  RandomValue sizeX;
  RandomValue sizeY;

  void Members(Engine::MemberList& members);
  void GenerateValue();
  glm::vec2 GetValue() { return {sizeX.GetValue(), sizeY.GetValue()}; }
};

// Where a target has to stand for an attack: in a box that begins at an offset before the monster.
class AttackRangeInfo {
 public:
  void Members(Engine::MemberList& members);

  void OnEnter(const AIAgent& agent);  // draws the size anew
  const glm::vec2& GetOffset() const { return offset; }
  glm::vec2 GetHitBox() { return randomValue.GetValue() + widening; }
  bool Contains(const Entity* target, const AIAgent& agent, bool checkInFrontOf, VerticalType verticalType);

 private:
  glm::vec2 offset{0, -1};
  HitBoxInfo randomValue;
  bool enableOffsetWhenInState = false;  // wider in that state, and from then on
  std::string stateName = "normal";
  RandomValue offsetX{0, 0};
  glm::vec2 widening{0};
};

// An attack range as conditions and constraints ask for it.
struct TargetRange {
  bool checkInFrontOf = false;
  VerticalType verticalType = VerticalType::Up;
  AttackRangeInfo attackRangeInfo;

  void Members(Engine::MemberList& members);
  bool HasTarget(const AIAgent& agent);
};

}  // namespace AISystem
