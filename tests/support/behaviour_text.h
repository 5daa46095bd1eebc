#pragma once

#include "ai/tree/ai_asset.h"
#include "engine/json/json.h"

// Behaviour trees in short texts.
namespace BehaviourText {

// What a file would say of a node, constraint or service.
inline std::string Node(std::string_view type, std::string_view members = "") {
  return fmt::format(R"({{"__type__": "ZEVO.Combat.AISystem.{}", "__value__": {{{}}}}})", type, members);
}
inline std::string Parents(std::string_view type, const std::vector<std::string>& children) {
  return Node(type, fmt::format(R"("children": [{}])", fmt::join(children, ", ")));
}
// A random value that is always the same.
inline std::string Range(float value) {
  return fmt::format(R"({{"minValue": {0}, "maxValue": {0}}})", value);
}
// An attack range to both sides, from the feet up.
inline std::string Reach(float x, float y) {
  return fmt::format(R"("_attackRangeInfo": {{"_randomValue": {{"sizeX": {}, "sizeY": {}}}}})", Range(x),
                     Range(y));
}

inline AISystem::AIAsset Asset(const std::string& child, std::string_view more = "") {
  return Engine::ReadJson<AISystem::AIAsset>(
      fmt::format(R"({{"serializedData": {{{}"root": {{"child": {}}}}}}})", more, child));
}

}  // namespace BehaviourText
