/*
 * Reads the attribution's settings from a resource and hands them to the SDK, Init before Start.
 * The promise is already resolved on return, so the launch doesn't wait for the attribution's
 * answer.
 */
#include "game_data/analytics/attribution_service.h"

#include "engine/json/json.h"
#include "engine/resources/resources.h"
#include "foundation/dlog.h"

namespace {

struct AttributionSettings {
  std::string developerKey;
  std::string applicationId;
  std::string callbackObject;

  // These names are the keys in the JSON file, so a change here needs the same change there.
  void Members(Engine::MemberList& members) {
    members("developerKey", developerKey);
    members("applicationId", applicationId);
    members("callbackObject", callbackObject);
  }
};

AttributionSettings ReadSettings() {
  const auto file = Engine::Resources::Current().Load<Engine::TextAsset>("Config/Attribution");
  // Without the file all three settings are empty strings, and the SDK is still initialized and
  // started with them.
  return file == nullptr ? AttributionSettings() : Engine::ReadJson<AttributionSettings>(file->text);
}

}  // namespace

void DesktopAttribution::Init(const std::string&, const std::string& applicationId) {
  DLog::Log(fmt::format("Attribution of application '{}'", applicationId));
}

void DesktopAttribution::Start(const std::string&, const std::string& callbackObject) {
  DLog::Log(fmt::format("Attribution started, answering to '{}'", callbackObject));
}

Engine::Promise<> AttributionService::InitForAndroidOrIos() {
  const AttributionSettings settings = ReadSettings();
  sdk->Init(settings.developerKey, settings.applicationId);
  sdk->Start(settings.developerKey, settings.callbackObject);
  return Engine::Promise<>::Resolved();
}
