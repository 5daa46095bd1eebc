#pragma once

#include <any>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/resources/resources.h"
#include "skills/config/base_event.h"
#include "skills/config/skill_settings.h"

namespace Skills {

// A skill's file.
class SkillFrameConfig final : public Engine::DataAsset, public SkillSettings {
 public:
  static constexpr std::string_view TypeName = "SkillFrameConfig";

  // Not in the file: the preloading reads them from what is. All casts of a skill share its phases.
  std::vector<EventCollection> eventCollection;
  std::any extrasObject;

  void Members(Engine::MemberList& members) override { SkillSettings::Members(members); }

  std::vector<EventCollection> ParseEventCollection() const;
  void DeserializeEventCollection() { eventCollection = ParseEventCollection(); }
  void SerializeEventCollection();

  // The extras, as the skill's class knows them; fails when they haven't been read or are another's.
  template <class Info>
  const Info& Extras() const {
    return *std::any_cast<const std::shared_ptr<const Info>&>(extrasObject);
  }

  // Of what is in the file.
  std::shared_ptr<SkillFrameConfig> Clone() const;
};

}  // namespace Skills
