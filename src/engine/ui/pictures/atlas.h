#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/json/member_list.h"
#include "engine/math/rect.h"
#include "engine/rendering/shape.h"
#include "engine/resources/resource_field.h"
#include "engine/resources/resources.h"

namespace Engine {

// Many sprites, made of flat shapes.
class Atlas final : public DataAsset {
 public:
  static constexpr std::string_view TypeName = "UI.Atlas";

  struct Entry {
    std::string name;
    Rect area;                    // in pixels
    std::vector<Shape> shapes{};  // from the area's lower left corner
    // What lies nearer to an edge keeps its distance from it when the sprite is stretched. With 0 everything
    // is scaled.
    float border = 0;

    // Fills a rectangle with the sprite.
    void Draw(const Rect& place, bool isFlipped, const Plane& plane, const Look& look,
              Drawing& drawing) const;

    void Members(MemberList& members);
  };

  std::string name;
  std::vector<Entry> sprites;

  const Entry* Find(std::string_view spriteName) const;
  // For what must be there: the log names a sprite that isn't, but only once.
  const Entry* Known(std::string_view spriteName);

  void Members(MemberList& members) override;

 private:
  std::vector<std::string> missed;
};

template <>
struct Mapping<std::shared_ptr<Atlas>> : ResourceField<Atlas> {};

}  // namespace Engine
