#pragma once

#include <span>
#include <string_view>
#include <vector>

#include "engine/math/curve.h"
#include "engine/math/gradient.h"
#include "engine/rendering/material.h"
#include "engine/scene/component.h"

enum class MotionPropertyType { Color, Vector, Float, Range, TexEnv };
enum class TextureMotionType { scroll, scale, flipbook };

// How one property of a material moves with the game's time.
struct MotionLayer {
  int mMaterialID = 0;  // the renderer's slot; beyond the last, that one
  std::string mShaderProperty;
  MotionPropertyType mMotionProperty = MotionPropertyType::Color;
  TextureMotionType mTextureMotionType = TextureMotionType::scroll;

  float mSpeed = 1;
  Engine::Curve mAnimCurveX = Rising();  // of numbers and textures
  Engine::Curve mAnimCurveY = Rising();  // of textures
  Engine::Gradient mGradient;            // of colours, once a second

  float EvaluateFloat(float time) const { return mAnimCurveX.Evaluate(mSpeed * time); }
  glm::vec2 EvaluateVector2(float time) const;
  Engine::Color EvaluateColor(float time) const;

  bool DrivesTheSameAs(const MotionLayer& other) const;

  void Members(Engine::MemberList& members);

 private:
  static Engine::Curve Rising();  // from 0 to 1, again and again
};

// Moves the properties of the materials on its object: pictures glide, colours pulse. The materials are the
// shared ones, so that it shows on all that have them. Layers that drive one property add up; of colours the
// average counts.
class MaterialMotion final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "MaterialMotion";

  std::vector<MotionLayer> mLayers{MotionLayer()};

  void Fields(Engine::FieldList& fields) override;
  void OnStarted() override;
  void Update() override;

 private:
  static void Drive(Engine::Material& material, std::span<const MotionLayer> layers);
};
