#pragma once

#include "game_data/stats/stats_component.h"
#include "modifiers/base/interaction.h"
#include "modifiers/base/modifier.h"
#include "modifiers/base/modifier_info.h"
#include "modifiers/base/modifier_origin.h"
#include "modifiers/base/wall_hit_config.h"
#include "support/skirmish_test.h"

// Two fighters of a running fight, of whom one puts modifiers on the other. Frames are 1/64 s long, so that
// times add up exactly.
class ModifierTest : public SkirmishTest {
 protected:
  ModifierTest();

  std::shared_ptr<Modifiers::Modifier> Make(const std::shared_ptr<Modifiers::BaseModifierConfig>& config,
                                            const Engine::Ref<Skills::Skill>& skill = nullptr);
  // Whether it took hold as a main one.
  bool Put(const std::shared_ptr<Modifiers::BaseModifierConfig>& config);

  void Run(float seconds) { RunFrames(static_cast<int>(seconds * 64), 1.0 / 64); }

  // The first modifier on the target, or nothing.
  std::string Name() const;

  template <class T>
  T& Of(const Skills::Character& fighter) const {
    return fighter.Entity().Require<T>();
  }
  Stats& StatsOf(const Skills::Character& fighter, StatsType type) const;

  Skills::Character& caster = Add({.position = {-2, 0}, .group = "A"});
  Skills::Character& target = Add({.position = {2, 0}});
  const std::shared_ptr<Modifiers::CollectionOfInteractions> interactions =
      std::make_shared<Modifiers::CollectionOfInteractions>();
  const std::shared_ptr<Modifiers::WallHitConfig> wallHit = std::make_shared<Modifiers::WallHitConfig>();
};
