/*
 * Sets material properties from layers of curves and gradients. Each frame Update goes through the
 * layers, and the first of those with the same target has Drive gather the values of them all:
 * numbers and texture places are summed, colours averaged. The values come from the clock's time
 * alone and nothing is carried from frame to frame, so a layer can be changed at run time without
 * leaving a remainder.
 */
#include "battle_ui/effects/material_motion.h"

#include <cmath>
#include <tuple>

#include "engine/core/clock.h"
#include "engine/rendering/renderer.h"
#include "engine/scene/field_list.h"
#include "foundation/dlog.h"

Engine::Curve MotionLayer::Rising() {
  Engine::Curve curve = Engine::Curve::Linear(0, 0, 1, 1);
  // Looping at both ends lets the time run on without limit: 2.25 reads the curve at 0.25.
  curve.preWrapMode = curve.postWrapMode = Engine::WrapMode::Loop;
  return curve;
}

glm::vec2 MotionLayer::EvaluateVector2(float time) const {
  return {mAnimCurveX.Evaluate(mSpeed * time), mAnimCurveY.Evaluate(mSpeed * time)};
}

Engine::Color MotionLayer::EvaluateColor(float time) const {
  // The gradient is read by the fraction only: a speed of 0.5 after 3 seconds gives 1.5, so it is
  // read at 0.5.
  return mGradient.Evaluate(std::fmod(mSpeed * time, 1.0f));
}

// Speed, curves and gradient are left out, since layers may differ in these and still be combined.
// The texture motion counts, so that scaling and scrolling one texture stay apart.
bool MotionLayer::DrivesTheSameAs(const MotionLayer& other) const {
  const auto driven = [](const MotionLayer& layer) {
    return std::tie(layer.mMaterialID, layer.mMotionProperty, layer.mShaderProperty,
                    layer.mTextureMotionType);
  };
  return driven(*this) == driven(other);
}

void MotionLayer::Members(Engine::MemberList& members) {
  members("mMaterialID", mMaterialID);
  members("mShaderProperty", mShaderProperty);
  members("mMotionProperty", mMotionProperty);
  members("mTextureMotionType", mTextureMotionType);
  members("mSpeed", mSpeed);
  members("mAnimCurveX", mAnimCurveX);
  members("mAnimCurveY", mAnimCurveY);
  members("mGradient", mGradient);
}

void MaterialMotion::Fields(Engine::FieldList& fields) { fields("mLayers", mLayers); }

void MaterialMotion::OnStarted() {
  // The one that Find returns stays. Any other switches itself off and goes, as two could write
  // the same property in one frame.
  if (Object().Find<MaterialMotion>() == this) return;
  DLog::LogWarning("More than one MaterialMotion on " + Object().name);
  SwitchOn(false);
  Engine::Destroy(*this);
}

void MaterialMotion::Update() {
  const auto* const renderer = Object().Find<Engine::Renderer>();
  if (renderer == nullptr || renderer->SharedMaterials().empty()) return;
  const Engine::Renderer::Materials& materials = renderer->SharedMaterials();
  for (auto layer = mLayers.begin(); layer != mLayers.end(); ++layer) {
    const auto drivesTheSame = [&](const MotionLayer& other) { return layer->DrivesTheSameAs(other); };
    // An earlier layer has already taken this one into its result; driving it again would replace
    // the full sum by a part of it.
    if (std::any_of(mLayers.begin(), layer, drivesTheSame)) continue;
    // With three materials, -1 gives slot 0 and 7 gives slot 2. This leans on the check for an
    // empty list above: without it the upper bound could be -1, below the lower one, which clamp
    // does not allow.
    const int slot = std::clamp(layer->mMaterialID, 0, static_cast<int>(materials.size()) - 1);
    const std::shared_ptr<Engine::Material>& material = materials[static_cast<std::size_t>(slot)];
    // The rest of the list goes along from this layer on; Drive picks out those with the same
    // target.
    if (material != nullptr) Drive(*material, {layer, mLayers.end()});
  }
}

// The first layer and those after it that go with it.
void MaterialMotion::Drive(Engine::Material& material, std::span<const MotionLayer> layers) {
  const MotionLayer& first = layers.front();
  const float time = Engine::Clock::Current().Time();
  // The starting value also sets the type of the sum: a number, a vec2 or a vec4.
  const auto sum = [&](auto value, auto evaluate) {
    for (const MotionLayer& layer : layers) {
      if (layer.DrivesTheSameAs(first)) value += evaluate(layer);
    }
    return value;
  };
  switch (first.mMotionProperty) {
    case MotionPropertyType::Float:
    case MotionPropertyType::Range:
      return material.SetNumber(first.mShaderProperty, sum(0.0f, [&](const MotionLayer& layer) {
                                  return layer.EvaluateFloat(time);
                                }));
    case MotionPropertyType::Color: {
      // At least 1, because the first layer matches itself, so the division below is never by
      // zero. Reds of 1 and 0 average to 0.5.
      const auto count = sum(0.0f, [](const MotionLayer&) { return 1.0f; });
      const glm::vec4 color = sum(glm::vec4(0),
                                  [&](const MotionLayer& layer) {
                                    const Engine::Color own = layer.EvaluateColor(time);
                                    return glm::vec4(own.r, own.g, own.b, own.a);
                                  }) /
                              count;
      return material.SetColor(first.mShaderProperty, {color.r, color.g, color.b, color.a});
    }
    case MotionPropertyType::TexEnv: {
      Engine::Material::Texture* const texture = material.FindTexture(first.mShaderProperty);
      if (texture == nullptr) return;
      const glm::vec2 place =
          sum(glm::vec2(0), [&](const MotionLayer& layer) { return layer.EvaluateVector2(time); });
      if (first.mTextureMotionType == TextureMotionType::scale) {
        texture->scale = place;
      } else {
        // Whole turns are dropped: 2.3 becomes 0.3, which looks the same on a repeating picture
        // and keeps the offset small. fmod keeps the sign, so -0.25 stays as it is.
        texture->offset = {std::fmod(place.x, 1.0f), std::fmod(place.y, 1.0f)};
      }
      return;
    }
    case MotionPropertyType::Vector:
      return;  // materials have none
  }
}
