/*
 * Shakes the target's model through a ModelShake that is started on attaching. The modifier sets
 * no time limit of its own: it asks the shake in each update whether it is over and ends with it.
 * Undo stops a shake that is still running.
 */
#include "modifiers/families/looks/vibrate.h"

#include "engine/json/member_list.h"
#include "modifiers/base/base_modifier.h"
#include "modifiers/base/model_shake.h"

namespace Modifiers {
namespace {

class VibrateModifier final : public BaseModifier {
 public:
  VibrateModifier(const VibrateModifierConfig& vibrateConfig, const ModifierOrigin& origin)
      : BaseModifier(origin), config(vibrateConfig) {}

  bool IsBuff() const override { return false; }
  void OnCharacterDeath(Skills::Character&) override {
    // Death doesn't wait for the shake to run out; the modifier leaves and ends at once.
    Leave();
    End();
  }

 protected:
  void OnDelayedAttachAsMain(Skills::Character&) override {
    shake = ModelShake::Start(TargetModel(), {config.xAmplitude, config.duration, config.frequency,
                                              config.shouldDecay, config.decayConstant});
  }

  void OnUpdate(float) override {
    // Relies on the attach having run, since that is what creates the shake.
    if (shake->IsOver()) End();
  }

  void Undo() override {
    // Null until the delayed attach, so there may be nothing to stop.
    if (shake != nullptr) shake->Stop();
  }

 private:
  const VibrateModifierConfig& config;
  std::shared_ptr<ModelShake> shake;
};

}  // namespace

void VibrateModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("xAmplitude", xAmplitude);
  members("frequency", frequency);
  members("duration", duration);
  members("shouldDecay", shouldDecay);
  members("decayConstant", decayConstant);
}

std::shared_ptr<Modifier> VibrateModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<VibrateModifier>(*this, origin);
}

}  // namespace Modifiers
