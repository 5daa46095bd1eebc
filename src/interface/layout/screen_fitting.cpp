/*
 * Places or scales an object by the shape of the screen. Each component holds one value for each
 * of several aspect ratios, and AutoScale applies the one whose ratio is nearest to the screen's,
 * without blending between neighbours. The result depends only on the current aspect and the
 * fields, so running it again after a change of size is enough to fit the object anew.
 */
#include "interface/layout/screen_fitting.h"

#include "engine/scene/field_list.h"
#include "engine/scene/scene_object.h"
#include "foundation/utils.h"

namespace {

// Pairs an aspect ratio, width over height, with the value meant for it.
template <class Value>
struct Fit {
  float aspect;
  Value value;
};

// Of equally near ones the first.
template <class Value>
Value NearestToScreen(std::initializer_list<Fit<Value>> fits) {
  const auto distance = [aspect = Utils::GetAspect()](const Fit<Value>& fit) {
    return std::abs(fit.aspect - aspect);
  };
  // Needs at least one entry, since the result of min_element is followed unchecked. At an aspect
  // of 1.72, 17:10 is 0.02 away, 5:3 about 0.053 and 16:9 about 0.058, so the value for 17:10 is
  // taken.
  return std::min_element(fits.begin(), fits.end(),
                          [&](const Fit<Value>& a, const Fit<Value>& b) { return distance(a) < distance(b); })
      ->value;
}

}  // namespace

void CustomPositionWithScreenSize::AutoScale() {
  // Replaces the local position instead of adding to it, so repeated calls don't move the object
  // further. The 'f' numbers matter: 5 / 3 in whole numbers would be 1.
  Object().transform.SetLocalPosition(NearestToScreen<glm::vec3>({{5 / 3.0f, screen5_3},
                                                                  {16 / 10.0f, screen16_10},
                                                                  {3 / 2.0f, screen3_2},
                                                                  {4 / 3.0f, screen4_3},
                                                                  {16 / 9.0f, screen16_9},
                                                                  {17 / 10.0f, screen17_10},
                                                                  {37 / 18.0f, screen37_18},
                                                                  {39 / 18.0f, screen39_18}}));
}

void CustomPositionWithScreenSize::Fields(Engine::FieldList& fields) {
  // The text is separate from the member's name: renaming the member doesn't rename the field.
  fields("screen4_3", screen4_3);
  fields("screen3_2", screen3_2);
  fields("screen16_9", screen16_9);
  fields("screen5_3", screen5_3);
  fields("screen16_10", screen16_10);
  fields("screen17_10", screen17_10);
  fields("screen37_18", screen37_18);
  fields("screen39_18", screen39_18);
}

void CustomScaleWithScreen::AutoScale() {
  // One number serves all three axes, so the object keeps its proportions. Unlike the positions,
  // the scales have an entry for 20:9: at an aspect of 2.2 the scale comes from screen20_9, but
  // the position from screen39_18.
  Object().transform.SetLocalScale(glm::vec3(NearestToScreen<float>({{5 / 3.0f, screen5_3},
                                                                     {16 / 10.0f, screen16_10},
                                                                     {3 / 2.0f, screen3_2},
                                                                     {4 / 3.0f, screen4_3},
                                                                     {16 / 9.0f, screen16_9},
                                                                     {17 / 10.0f, screen17_10},
                                                                     {37 / 18.0f, screen37_18},
                                                                     {39 / 18.0f, screen39_18},
                                                                     {20 / 9.0f, screen20_9}})));
}

void CustomScaleWithScreen::Fields(Engine::FieldList& fields) {
  fields("screen4_3", screen4_3);
  fields("screen3_2", screen3_2);
  fields("screen16_9", screen16_9);
  fields("screen5_3", screen5_3);
  fields("screen16_10", screen16_10);
  fields("screen17_10", screen17_10);
  fields("screen37_18", screen37_18);
  fields("screen39_18", screen39_18);
  // A ratio added to AutoScale needs its line here too, as this one has, to be listed among the
  // fields.
  fields("screen20_9", screen20_9);
}
