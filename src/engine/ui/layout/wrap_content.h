#pragma once

#include <vector>

#include "engine/scene/component.h"

namespace Engine {

class ScrollView;

// Makes a few rows look like an endless list: a row that has left the window of the scroll view above at one
// end comes back at the other. Who fills the rows derives from it.
class WrapContent : public Component {
 public:
  float itemSize = 100;  // from one row to the next

  // Takes the active children for its rows, ordered from top to bottom, and lines them up from the origin
  // down. From then on they follow the scroll view.
  void Restart();

  const std::vector<Ref<SceneObject>>& Rows() const { return rows; }

 protected:
  // Whether the row at this place of Rows() may go to the other end, and what to do when it has. The order of
  // Rows() stays: they form a ring.
  virtual bool MayMove(std::size_t, bool /*toTop*/) { return true; }
  virtual void OnMoved(std::size_t, bool /*toTop*/) {}

 private:
  void Wrap();

  std::vector<Ref<SceneObject>> rows;
  Ref<ScrollView> scrollView;
};

}  // namespace Engine
