/*
 * Has TuningAssetData set up the hack tool, then the HUD.
 */
#include "app_shell/contexts/init_tuning_assets_cmd.h"

#include "app_shell/tuning/tuning_asset_data.h"

void InitTuningAssetsCmd::Execute() {
  TuningAssetData::InitHackTool();
  TuningAssetData::InitHUD();
}
