#pragma once

#include "ai/tree/behaviour_tree.h"
#include "engine/resources/embedded_json.h"
#include "engine/resources/resource_field.h"
#include "engine/tasks/promise.h"

namespace AISystem {

// The file of a behaviour tree.
class AIAsset final : public Engine::DataAsset {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.AIAsset";

  void Members(Engine::MemberList& members) override;

  // A tree of its own for each monster. One that can't be read is logged, and is empty instead.
  std::unique_ptr<BehaviourTree> CreateRuntimeTree(float aggressiveValue) const;
  std::shared_ptr<const AIAsset> GetSubtreeAsset(const std::string& subtreeID) const;  // or none

 private:
  struct AssetIDPair {
    std::string assetID;
    std::shared_ptr<AIAsset> asset;

    void Members(Engine::MemberList& members);
  };

  Engine::EmbeddedJson serializedData;
  std::vector<AssetIDPair> subtrees;  // other trees that nodes of this one run
};

namespace AIUtils {

inline constexpr std::string_view AI_PATH = "AI/Behaviour";
inline constexpr std::string_view NULL_AI_TAG = "NULL";  // of those that have no tree

// None for the tag of those that have no tree.
Engine::Promise<std::shared_ptr<AIAsset>> LoadAI(const std::string& aiTag);

}  // namespace AIUtils

}  // namespace AISystem

template <>
struct Engine::Mapping<std::shared_ptr<AISystem::AIAsset>> : Engine::ResourceField<AISystem::AIAsset> {};
