#pragma once

#include <string>
#include <vector>

namespace Engine {
class Sprite;
}

// Its atlas doesn't have what it should show.
bool IsMissing(const Engine::Sprite& sprite);

// What is wrong with the interface as it is on the screen now, for people: pictures that are missing, and
// texts and buttons that are cut, too small for a finger or an eye, or lie on one another. A box may hold
// others; it may not cut them.
std::vector<std::string> LayoutFaults();
