#pragma once

#include "engine/context/command.h"
#include "engine/context/injection_binder.h"
#include "engine/scene/scene_object.h"
#include "foundation/scene/camera_utils.h"
#include "interface/popups/abs_show_popup_parameter.h"

class GlobalData;

// Shows a view of which each context has one, made from its layout at the first time.
class AbsShowPopupCmd : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;  // whoever overrides it calls it first

 protected:
  explicit AbsShowPopupCmd(std::string layoutPath, CameraGroup group = CameraGroup::UI_1)
      : assetPath(std::move(layoutPath)), camera(group) {}

  template <class T>
  T& GetInstance() const;

 private:
  Engine::SceneObject& Instantiate() const;

  std::string assetPath;
  CameraGroup camera;
  std::shared_ptr<GlobalData> globalData;
  std::shared_ptr<Engine::InjectionBinder> injectionBinder;
};

// Shows a popup with what its signal carries:
//   class ShowRewardPopupCmd final : public ShowPopupCmd<RewardPopup> {
//    public:
//     ShowRewardPopupCmd() : ShowPopupCmd(AssetPaths::REWARD_POPUP, CameraGroup::UI_2) {}
//   };
template <class Popup>
class ShowPopupCmd : public AbsShowPopupCmd {
 public:
  void Inject(Engine::Injector& inject) override {
    AbsShowPopupCmd::Inject(inject);
    if constexpr (std::is_same_v<Parameter, EmptyShowPopupParameter>) {
      parameter = std::make_shared<Parameter>();
    } else {
      inject(parameter);
    }
  }
  void Execute() override { GetInstance<Popup>().ShowPopup(parameter); }

 protected:
  using AbsShowPopupCmd::AbsShowPopupCmd;

 private:
  using Parameter = typename Popup::Parameter;

  std::shared_ptr<Parameter> parameter;
};

template <class T>
T& AbsShowPopupCmd::GetInstance() const {
  const auto bound = injectionBinder->Find<Engine::Ref<T>>();
  if (bound != nullptr && *bound) return **bound;
  T& made = Instantiate().template Require<T>();
  injectionBinder->Bind(Engine::Ref<T>(made));
  return made;
}
