#pragma once

#include <any>
#include <string>
#include <string_view>
#include <vector>

#include "engine/json/json.h"
#include "engine/scene/component.h"
#include "modifiers/damage/damage_type.h"
#include "skills/config/base_event.h"
#include "skills/config/skill_settings.h"

namespace Skills {

// For editing tools, in which skills are tried out on a character's model. The game reads their files.

struct SkillConfig : SkillSettings {
  EventCollection eventCollection;  // a single phase
  std::any extrasObject;

  SkillConfig();

  EventCollection ParseEventCollection() const { return events.Read<EventCollection>(); }
  void DeserializeEventCollection() { eventCollection = ParseEventCollection(); }
};

struct SkillData {
  float scalePower;
  float skillPower;
  DamageType damageType;
  SkillConfig skillConfig;
  bool isActiveSkill;
};

class SkillEventFrameConfig : public Engine::Component {
 public:
  SkillConfig skillConfig;

  // The joints of the model that it lies on, parents first.
  std::vector<std::string> BoneNames() const;
  void VerifyBoneNames(const std::vector<std::string>& names) const;  // logs those that the model lacks

  template <class T>
  static std::string JsonSerialize(const T& record) {
    return Engine::WriteJson(record, Engine::JsonFormat::Data);
  }
  template <class T>
  static T JsonDeserialize(std::string_view json) {
    return Engine::ReadJson<T>(json);
  }
  // Shares nothing with the original.
  template <class T>
  static T DeepClone(const T& record) {
    T clone{};
    Engine::Mapping<T>::Copy(record, clone);
    return clone;
  }
};

class ActiveSkillEventFrameConfig final : public SkillEventFrameConfig {};
class PassiveSkillEventFrameConfig final : public SkillEventFrameConfig {};

}  // namespace Skills
