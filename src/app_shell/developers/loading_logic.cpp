/*
 * Keeps one hero configuration through scene changes. OnCreated lets a single holder survive and
 * starts the tuning data; Init fills the config when that is ready, and until then Config() gives
 * the defaults of the struct.
 */
#include "app_shell/developers/loading_logic.h"

#include "engine/scene/field_list.h"
#include "engine/scene/scene_manager.h"
#include "foundation/dlog.h"
#include "interface/tuning/tuning_asset_data.h"

namespace Gameplay {

LoadingLogic::CharacterConfig LoadingLogic::CreateConfig(float heroStartPosition, int heroLevel,
                                                         int heroGroupId) {
  // The sub id is fixed: group 3 becomes CharacterId(3, 1).
  return {CharacterId(heroGroupId, 1), heroLevel, heroStartPosition};
}

void LoadingLogic::Fields(Engine::FieldList& fields) {
  fields("heroStartPosition", heroStartPosition);
  fields("heroGroupId", heroGroupId);
}

void LoadingLogic::OnCreated() {
  Engine::SceneManager& scenes = Engine::SceneManager::Current();
  // Its scene can be entered again.
  if (scenes.FindComponent<LoadingLogic>() != this) return Engine::Destroy(Object());
  // Reached by the instance that FindComponent gives; another one has destroyed its object and
  // left.
  scenes.KeepAlive(Object());
  TuningAssetData::InitHackTool()
      .Then([self = Engine::Ref(*this)](const auto&) {
        // The component may be gone when the data arrives, so a Ref is checked instead of using a
        // bare this.
        if (self) self->Init();
      })
      .Catch([](const std::exception_ptr& failure) { DLog::LogException(failure); });
}

void LoadingLogic::Init() { config = CreateConfig(heroStartPosition, 1, heroGroupId); }

}  // namespace Gameplay
