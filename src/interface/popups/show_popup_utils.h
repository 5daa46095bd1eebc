#pragma once

#include <functional>
#include <string>

#include "foundation/scene/camera_utils.h"
#include "interface/popups/abs_popup.h"

// Popups that are there once for each layout, whatever context they are in.
namespace ShowPopupUtils {

// What GetPopup is made of.
void RequestPopup(const std::string& assetPath, CameraGroup cameraGroup,
                  std::function<void(AbsPopup&)> callBack);

// Calls at once with a popup that is there, else when its layout has been loaded. The one who is called shows
// it. Never calls when that fails, or when the scene ends before.
template <class T>
void GetPopup(const std::string& assetPath, CameraGroup cameraGroup, std::function<void(T&)> callBack) {
  RequestPopup(assetPath, cameraGroup,
               [callBack = std::move(callBack)](AbsPopup& popup) { callBack(popup.Object().Require<T>()); });
}

}  // namespace ShowPopupUtils
