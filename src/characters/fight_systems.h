#pragma once

#include <cstdint>
#include <memory>

class ConfigManager;
class DamageSystem;
class PromiseWorld;

namespace Skills {
class Environment;
}

// Lets the world fight, with its systems in their order: minds decide, skills and states go on, all move, and
// at last the hits are resolved. No fight may begin before the damage system is ready.
std::shared_ptr<DamageSystem> AddFightSystems(PromiseWorld& world, Skills::Environment& environment,
                                              const std::shared_ptr<ConfigManager>& configs,
                                              std::int64_t uidOfCharacterToControl);
