#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/json/member_list.h"
#include "engine/math/rect.h"
#include "engine/resources/resource_field.h"
#include "engine/resources/resources.h"

namespace Engine {

// A picture that holds many sprites.
class Atlas final : public DataAsset {
 public:
  static constexpr std::string_view TypeName = "UI.Atlas";

  struct Entry {
    std::string name;
    Rect area;  // in pixels

    void Members(MemberList& members);
  };

  std::string name;
  std::vector<Entry> sprites;

  const Entry* Find(std::string_view spriteName) const;

  void Members(MemberList& members) override;
};

template <>
struct Mapping<std::shared_ptr<Atlas>> : ResourceField<Atlas> {};

}  // namespace Engine
