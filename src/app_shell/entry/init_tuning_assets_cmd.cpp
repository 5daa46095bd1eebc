/*
 * Runs two initialisers of TuningAssetData, one after the other.
 */
#include "app_shell/entry/init_tuning_assets_cmd.h"

#include "interface/tuning/tuning_asset_data.h"

void InitTuningAssetsCmd::Execute() {
  TuningAssetData::InitHackTool();
  TuningAssetData::InitHUD();
}
