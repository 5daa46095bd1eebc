#pragma once

#include "engine/ui/pictures/atlas.h"
#include "engine/ui/widget.h"

namespace Engine {

// Shows one sprite of an atlas.
class Sprite : public Widget {
 public:
  static constexpr std::string_view TypeName = "UI.Sprite";

  std::string spriteName;  // empty: nothing is drawn
  std::shared_ptr<Atlas> atlas;
  std::shared_ptr<Material> material;  // none: drawn plainly
  bool isFlipped = false;              // left and right

  // How much of it shows: a filled sprite has an amount, any other a region of its rectangle.
  enum class Fill { None, Horizontal, Radial };
  Fill fill = Fill::None;
  float fillAmount = 1;
  Rect drawRegion{0, 0, 1, 1};
  void ShowPart(float from, float to);  // fractions of the width; a filled one always starts at 0

  // Becomes as large as the sprite is in its atlas. Stays as it is when that doesn't hold it.
  void TakeSpriteSize();

  void Draw(Drawing& drawing) const override;
  std::string Content() const override { return spriteName; }

  void Fields(FieldList& fields) override;

 private:
  void DrawWedge(const Atlas::Entry& sprite, float from, float to, Drawing& drawing) const;
  void DrawRegion(const Atlas::Entry& sprite, const Rect& region, Drawing& drawing) const;
  void DrawWhole(const Atlas::Entry& sprite, Drawing& drawing) const;
};

template <>
struct EnumRange<Sprite::Fill> {
  static constexpr auto first = Sprite::Fill::None;
  static constexpr auto last = Sprite::Fill::Radial;
};

}  // namespace Engine
