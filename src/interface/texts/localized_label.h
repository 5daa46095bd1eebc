#pragma once

#include <string>
#include <string_view>

#include "engine/scene/component.h"

// Gives the label on its object a text in the player's language: for texts that only the layout knows.
class LocalizedLabel final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "LocalizedLabel";

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  std::string key;
};
