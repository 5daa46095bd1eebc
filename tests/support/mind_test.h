#pragma once

#include "ai/tree/ai_asset.h"
#include "support/skirmish_test.h"

// A monster at -2 and a hero at 2, and trees for its mind in short texts.
class MindTest : public SkirmishTest {
 protected:
  // What a file would say of a node, constraint or service.
  static std::string Node(std::string_view type, std::string_view members = "") {
    return fmt::format(R"({{"__type__": "ZEVO.Combat.AISystem.{}", "__value__": {{{}}}}})", type, members);
  }
  static std::string Parents(std::string_view type, const std::vector<std::string>& children) {
    return Node(type, fmt::format(R"("children": [{}])", fmt::join(children, ", ")));
  }
  static AISystem::AIAsset Asset(const std::string& child, std::string_view more = "") {
    return Engine::ReadJson<AISystem::AIAsset>(
        fmt::format(R"({{"serializedData": {{{}"root": {{"child": {}}}}}}})", more, child));
  }

  Skills::Character& monster = Add({.position = {-2, 0}});
  Skills::Character& hero = Add({.position = {2, 0}, .group = "A"});
};
