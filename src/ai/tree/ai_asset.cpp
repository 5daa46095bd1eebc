/*
 * Loads behaviour tree assets by tag and builds a separate runtime tree from an asset's embedded
 * data. Building reads the data, links the parts to their tree and sets the aggressiveness last.
 * Subtrees are looked up by ID in the asset's own list.
 */
#include "ai/tree/ai_asset.h"

#include "foundation/dlog.h"
#include "foundation/loading/resource_loader_promise.h"

namespace AISystem {

void BehaviourTree::Members(Engine::MemberList& members) {
  members("root", root);
  members("AggressiveValue", aggressiveValue);
}

void AIAsset::Members(Engine::MemberList& members) {
  members("serializedData", serializedData);
  members("subtrees", subtrees);
}

void AIAsset::AssetIDPair::Members(Engine::MemberList& members) {
  members("assetID", assetID);
  members("asset", asset);
}

std::unique_ptr<BehaviourTree> AIAsset::CreateRuntimeTree(float aggressiveValue) const {
  auto tree = std::make_unique<BehaviourTree>();
  try {
    *tree = serializedData.Read<BehaviourTree>();
    // Linking waits until the data is in its final heap object, because parts may keep a pointer
    // to the tree they are given.
    tree->root.OnAfterDeserialize(*this, *tree);
  } catch (...) {
    DLog::LogException(std::current_exception());
    *tree = {};
  }
  // Set after reading and after a failure, as both replace the whole tree and this value with it.
  tree->aggressiveValue = aggressiveValue;
  return tree;
}

std::shared_ptr<const AIAsset> AIAsset::GetSubtreeAsset(const std::string& subtreeID) const {
  const auto hasId = [&](const AssetIDPair& pair) { return pair.assetID == subtreeID; };
  const auto found = std::find_if(subtrees.begin(), subtrees.end(), hasId);
  // With duplicate IDs the first entry wins.
  return found == subtrees.end() ? nullptr : found->asset;
}

Engine::Promise<std::shared_ptr<AIAsset>> AIUtils::LoadAI(const std::string& aiTag) {
  if (aiTag == NULL_AI_TAG) return Engine::Promise<std::shared_ptr<AIAsset>>::Resolved();
  // The tag "Wolf" would load "AI/Behaviour/Wolf".
  return ResourceLoaderPromise::Load<AIAsset>(fmt::format("{}/{}", AI_PATH, aiTag), Utils::Context::Dungeon,
                                              ResourceLoadMode::Async);
}

}  // namespace AISystem
