/*
 * Fills the node popup from the hero's saved progress and starts the dungeon from it. OnShowPopup
 * keeps the parameter, reads the node's best run and its combat log, and writes them into labels,
 * with a fixed text where a value is missing. The start button later uses the kept parameter to
 * know which dungeon to enter.
 */
#include "meta_screens/world_map/node_info_popup.h"

#include <fmt/format.h>

#include "app_shell/dungeon/enter_dungeon_logic.h"
#include "app_shell/loading/scene_loader.h"
#include "engine/scene/field_list.h"
#include "foundation/text/integer_extension.h"
#include "foundation/time/time_utils.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/progress/world_map_data.h"
#include "game_data/progress/world_map_utils.h"
#include "interface/layout/asset_paths.h"

namespace {

constexpr auto UNKNOWN = "N/A";

// The second argument is the lowest value that counts as known. With 1, a time of 0 gives N/A;
// with the default 0, a time of 0 is formatted and only a negative one gives N/A.
std::string TimeText(int seconds, int least = 0) {
  return seconds < least ? UNKNOWN : TimeUtils::TimeToStringHmFormat(seconds, true);
}

// Zero is a real count here and is shown; only negative numbers stand for unknown.
std::string QuantityText(int number) {
  return number < 0 ? UNKNOWN : IntegerExtension::ToNumberQuantityFormat(number);
}

}  // namespace

void NodeInfoPopup::Inject(Engine::Injector& inject) {
  // The base class has injections of its own, so its method must be called as well.
  AbsPopup::Inject(inject);
  inject(mainCharacterData);
  inject(sceneLoader);
}

void NodeInfoPopup::Fields(Engine::FieldList& fields) {
  fields.Part("btn_mask", btn_mask);
  fields.Part("btn_close", btn_close);
  fields.Part("btn_start", btn_start);
  fields.Part("lb_title", lb_title);
  fields.Part("lb_battleTime", lb_battleTime);
  fields.Part("lb_comboCount", lb_comboCount);
  fields.Part("lb_dmgTaken", lb_dmgTaken);
  fields.Part("lb_topBattleTime", lb_topBattleTime);
  fields.Part("lb_topComboCount", lb_topComboCount);
  fields.Part("lb_topDmgTaken", lb_topDmgTaken);
  fields.Part("lb_deathCount", lb_deathCount);
  fields.Part("lb_tryCount", lb_tryCount);
  fields.Part("lb_totalTime", lb_totalTime);
}

void NodeInfoPopup::OnCreated() {
  AbsPopup::OnCreated();
  btn_mask->click.Subscribe([this] { Hide(); });
  btn_close->click.Subscribe([this] { Hide(); });
  btn_start->click.Subscribe([this] { EnterDungeon(); });
}

void NodeInfoPopup::OnShowPopup(const std::shared_ptr<ShowNodeInfoParameter>& parameter) {
  shown = parameter;
  // This reference points into the parameter, which the field shown keeps alive.
  const DungeonId& node = shown->DungeonId;
  lb_title->text = fmt::format("{}-{}", WorldMapUtils::GetChapterName(node.MapId()), node.NodeId());

  const NodeProgress& progress = mainCharacterData->WorldMapData().GetNodeProgress(node);
  const NodeBestRunInfo& best = progress.NodeBestRunInfo();
  // A best run of 0 seconds is treated as no run at all, hence the lower limit of 1.
  lb_battleTime->text = TimeText(best.BattleTime(), 1);
  // Follows the same rule as QuantityText, but writes the number out in plain digits.
  lb_comboCount->text = best.ComboCount() < 0 ? UNKNOWN : std::to_string(best.ComboCount());
  lb_dmgTaken->text = QuantityText(best.DamageTakenFlat());
  for (const auto& top : {lb_topBattleTime, lb_topComboCount, lb_topDmgTaken}) top->text = UNKNOWN;

  const NodeCombatLogInfo& log = progress.NodeCombatLogInfo();
  lb_deathCount->text = QuantityText(log.DeathCount());
  lb_tryCount->text = QuantityText(log.TryCount());
  // A total of 0 seconds is a valid sum, so the default limit applies.
  lb_totalTime->text = TimeText(log.TotalTime());
}

void NodeInfoPopup::EnterDungeon() const {
  if (sceneLoader->IsLoading()) return;  // a second tap isn't a second try
  // Relies on OnShowPopup having set shown; the button belongs to the popup, so it is pressed
  // after that.
  EnterDungeonLogic::Enter(shown->DungeonId, mainCharacterData, EnterDungeonFrom::WorldMap);
}

ShowNodeInfoPopupCmd::ShowNodeInfoPopupCmd() : ShowPopupCmd(AssetPaths::NODE_INFO_POPUP, CameraGroup::UI_2) {}
