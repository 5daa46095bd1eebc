#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/resources/embedded_json.h"
#include "engine/resources/resources.h"
#include "modifiers/base/base_modifier_config.h"

namespace Skills {

// Modifiers that designers have set aside under a name, to be used again. The game never reads them.
class ModifierPresetCollectionConfig final : public Engine::DataAsset {
 public:
  static constexpr std::string_view TypeName = "ModifierPresetCollectionConfig";
  static constexpr const char* ResourcePath = "Config/Combat/Modifiers/Editor/Presets";

  struct PresetName {
    int id = 0;
    std::string name;

    void Members(Engine::MemberList& members);
  };

  struct Preset {
    PresetName name;
    std::shared_ptr<Modifiers::BaseModifierConfig>
        modifierConfig;  // a stagger unless the data says otherwise

    Preset();
    void Members(Engine::MemberList& members);
    std::string ToString() const;
  };

  struct PresetCollection {
    int counter = 0;  // the last id given; none is given twice
    std::vector<std::shared_ptr<Preset>> presets;

    void Members(Engine::MemberList& members);
    void Add(std::shared_ptr<Preset> preset);  // nothing for none
  };

  Engine::EmbeddedJson presets;
  PresetCollection presetCollection;  // not in the file

  void Members(Engine::MemberList& members) override { members("presets", presets); }
  void SerializePresetCollection();
  void DeserializePresetCollection() { presetCollection = presets.Read<PresetCollection>(); }
};

}  // namespace Skills
