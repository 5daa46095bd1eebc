/*
 * Checks which text a label prints once its markup is taken out, and how font size, line breaks
 * and overflow decide its size.
 */
#include "engine/ui/pictures/label.h"

#include <gtest/gtest.h>

namespace Engine {
namespace {

TEST(LabelTest, MarkupIsNotPrinted) {
  Label label;
  // A tag that isn't recognized is printed as it stands. What is left after a removal isn't read
  // again, so [[-]b] gives [b].
  const std::pair<std::string, std::string> cases[] = {
      {"[b]LEVEL[/b] 7", "LEVEL 7"},
      {"12 [00FF00FF](+3)[-]", "12 (+3)"},
      {"[FFFFFFFF][b]4-7[-]", "4-7"},
      {"[c] [00FF00] [", "[c] [00FF00] ["},
      {"[[-]b]", "[b]"},
      {"日本[b]語", "日本語"},
  };
  for (const auto& [text, plain] : cases) {
    label.text = text;
    EXPECT_EQ(label.PlainText(), plain);
  }
  label.hasMarkup = false;
  label.text = "[b]x";
  EXPECT_EQ(label.PlainText(), "[b]x");
}

TEST(LabelTest, BreaksLinesAndThenShrinks) {
  Label label;
  label.size = {200, 60};
  label.text = "Coming soon";
  EXPECT_EQ(label.PrintedFontSize(), 24);
  EXPECT_LT(label.PrintedSize().y, 30) << "one line";

  // At size 24 the height of 60 holds two lines, so breaking comes first and the font shrinks when
  // that isn't enough.
  label.text = "This mode is coming soon";
  EXPECT_EQ(label.PrintedFontSize(), 24);
  EXPECT_GT(label.PrintedSize().y, 50) << "two lines";
  EXPECT_LE(label.PrintedSize().x, 200);

  label.text = "This mode is not available yet, but we are working on it";
  EXPECT_LT(label.PrintedFontSize(), 24);
  EXPECT_LE(label.PrintedSize().x, 200);
  EXPECT_LE(label.PrintedSize().y, 60);

  label.text = "Unbreakable_word_of_great_length";
  EXPECT_LE(label.PrintedSize().x, 200);
  label.text = "この画面はまだありません。もうすこしおまちください";
  EXPECT_GT(label.PrintedFontSize(), 12) << "broken without spaces";
}

TEST(LabelTest, ResizesFreelyToItsText) {
  Label label;
  label.overflow = Label::Overflow::ResizeFreely;
  EXPECT_EQ(label.DrawnSize(), glm::vec2(0));
  label.text = "1250";
  const glm::vec2 size = label.DrawnSize();
  label.text = "[b]1250";
  EXPECT_GT(label.DrawnSize().x, size.x);
  // The second line doubles the height alone; the doubled font then doubles both, from (1, 2) to
  // (2, 4).
  label.text = "1250\n1250";
  EXPECT_EQ(label.DrawnSize(), size * glm::vec2(1, 2));
  label.fontSize *= 2;
  EXPECT_EQ(label.DrawnSize(), size * glm::vec2(2, 4));
}

}  // namespace
}  // namespace Engine
