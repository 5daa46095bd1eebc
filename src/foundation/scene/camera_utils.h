#pragma once

#include <string>

#include "engine/scene/scene_object.h"
#include "foundation/text/enum_names.h"

// The interface camera that something is placed under. What UI_2 draws lies over what UI_1 draws.
enum class CameraGroup { None, UI_1, UI_2 };

template <>
inline constexpr std::pair<CameraGroup, std::string_view> ENUM_NAMES<CameraGroup>[] = {
    {CameraGroup::None, "None"}, {CameraGroup::UI_1, "UI_1"}, {CameraGroup::UI_2, "UI_2"}};

namespace CameraUtils {

// One for each group: made under the root of the latest context, and again when it has gone with that.
Engine::SceneObject& GetCamera(CameraGroup cameraGroup);
std::string GetCameraPath(CameraGroup cameraGroup);

// The latest context's root. The application's shell defines it, since it knows the contexts.
Engine::SceneObject& RootForCameras();

}  // namespace CameraUtils
