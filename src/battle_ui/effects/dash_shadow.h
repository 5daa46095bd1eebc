#pragma once

#include <string_view>
#include <vector>

#include "engine/animation/clip_player.h"
#include "engine/math/curve.h"
#include "engine/rendering/material.h"
#include "engine/scene/template.h"

// Between which frames of a clip afterimages are left.
struct IllusionFrameData {
  std::string animationClip;
  int startFrame = 0;
  int endFrame = 0;

  void Members(Engine::MemberList& members);
};

// Leaves fading copies of a model behind while it plays certain clips, each in the pose of its moment. Lies
// beside the model's clip player.
class DashShadow final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "DashShadow";

  void SetReady(bool value) { ready = value; }

  void Fields(Engine::FieldList& fields) override;
  void OnStarted() override;
  void Update() override;
  void OnDisabled() override;

 private:
  struct Illusion {
    Engine::Ref<Engine::SceneObject> go;
    std::shared_ptr<Engine::Material> material;
    float duration;  // seconds left
  };

  void SamplePlace();
  const Engine::ClipState* FindPose() const;  // what the model plays, if that leaves an afterimage now
  void Place(const Engine::ClipState& pose);
  Illusion MakeIllusion() const;
  void Fade();
  void RetireOldest();

  // What is left behind, and when.
  std::shared_ptr<Engine::Template> copyLayout;
  std::vector<IllusionFrameData> frameDatas;
  bool ready = false;
  int Rate = 60;           // a second
  int MaxInstances = 5;    // with more than these, the oldest goes
  float ReservedTime = 0;  // seconds between looks at where the model is

  // How it fades: the curve runs from 0 to 1 over its life.
  float InstanceLiveTime = 1;
  std::shared_ptr<Engine::Material> material;
  std::string AlphaName = "_Alpha";
  Engine::Curve AlphaOverLifeTime;
  bool changeBodyMaterial = false;
  bool changeHeadMaterial = false;
  bool changeWeaponMaterial = false;

  Engine::Ref<Engine::ClipPlayer> clips;        // none: no afterimages
  Engine::Ref<Engine::ClipPlayer> copiedClips;  // the layout's
  float countCD = -1;
  float countReservedTime = 0;
  glm::vec3 lastPos{0};
  glm::quat lastRot{1, 0, 0, 0};
  std::vector<Illusion> illus;  // the oldest first
  std::vector<Illusion> pool;   // inactive
};
