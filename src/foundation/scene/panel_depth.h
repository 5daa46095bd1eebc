#pragma once

#include <string>
#include <vector>

#include "engine/camera/camera.h"
#include "engine/ui/panel.h"

namespace Utils {

// Brings a panel, and with it the panels inside it, over all others of its interface except those of objects
// with the tag "GodLayer". Nothing for no panel.
void ShowPanelWithNextDepth(Engine::Panel* panel);
int CalculateNextPanelDepth(const Engine::SceneObject& go);

// Its own and all below it, in hierarchy order, switched off ones too.
std::vector<Engine::Panel*> GetChildrenPanels(const Engine::SceneObject& go);

// The camera that is found first stays the answer for as long as it exists, even while it is switched off.
Engine::Camera* FindCameraForLayer(const std::string& layerName);

}  // namespace Utils
