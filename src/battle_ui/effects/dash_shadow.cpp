/*
 * Leaves fading copies of a model behind. Each frame Update samples the model's place, looks for a
 * pose within a configured frame window when the countdown has run out, puts a copy there, and
 * then ages those in sight. Copies wander between two lists: illus holds the visible ones, pool
 * the inactive ones for use again. OnDisabled takes all of them back.
 */
#include "battle_ui/effects/dash_shadow.h"

#include "engine/animation/state_animator.h"
#include "engine/core/clock.h"
#include "engine/rendering/renderer.h"
#include "engine/scene/field_list.h"
#include "foundation/not_null_reference.h"

namespace {

// A clip may have variants, named "Dash - Long".
std::string_view BaseName(std::string_view clipName) {
  // "Dash - Long" gives "Dash": the name is cut at the first hyphen and stripped of spaces.
  // Without a hyphen find returns npos, and substr then keeps the whole name.
  const std::string_view name = clipName.substr(0, clipName.find('-'));
  const std::size_t first = name.find_first_not_of(' ');
  return first == std::string_view::npos ? "" : name.substr(first, name.find_last_not_of(' ') + 1 - first);
}

}  // namespace

void IllusionFrameData::Members(Engine::MemberList& members) {
  members("animationClip", animationClip);
  members("startFrame", startFrame);
  members("endFrame", endFrame);
}

void DashShadow::Fields(Engine::FieldList& fields) {
  fields("copyLayout", copyLayout);
  fields("frameDatas", frameDatas);
  fields("ready", ready);
  fields("Rate", Rate);
  fields("MaxInstances", MaxInstances);
  fields("ReservedTime", ReservedTime);
  fields("InstanceLiveTime", InstanceLiveTime);
  fields("material", material);
  fields("AlphaName", AlphaName);
  fields("AlphaOverLifeTime", AlphaOverLifeTime);
  fields("changeBodyMaterial", changeBodyMaterial);
  fields("changeHeadMaterial", changeHeadMaterial);
  fields("changeWeaponMaterial", changeWeaponMaterial);
}

void DashShadow::OnStarted() {
  NotNullReference::Check(copyLayout, "copyLayout");
  NotNullReference::Check(material, "material");
  // With a StateAnimator on the object clips stays empty, and FindPose then finds nothing.
  if (Object().Find<Engine::StateAnimator>() == nullptr) clips = Object().Find<Engine::ClipPlayer>();
  copiedClips = copyLayout->Root().FindInChildren<Engine::ClipPlayer>(Engine::Search::All);
}

void DashShadow::Update() {
  if (!ready) return;
  SamplePlace();
  countCD -= Engine::Clock::Current().DeltaTime();
  // While no pose fits, the countdown stays below zero, so the next fitting one leaves a copy at
  // once and not after a wait.
  if (const Engine::ClipState* const pose = countCD < 0 ? FindPose() : nullptr) {
    Place(*pose);
    countCD = 1 / static_cast<float>(Rate);
  }
  Fade();
}

void DashShadow::SamplePlace() {
  countReservedTime -= Engine::Clock::Current().DeltaTime();
  // With a ReservedTime of 0 the place is taken anew each frame that time moves on; a greater one
  // lets copies appear where the model was up to that long ago.
  if (countReservedTime >= 0) return;
  lastPos = Object().transform.Position();
  lastRot = Object().transform.Rotation();
  countReservedTime = ReservedTime;
}

const Engine::ClipState* DashShadow::FindPose() const {
  if (!clips) return nullptr;
  const auto& states = clips->States();
  const auto playing =
      std::find_if(states.begin(), states.end(), [](const auto& state) { return state->IsPlaying(); });
  if (playing == states.end()) return nullptr;
  const Engine::ClipState& pose = **playing;
  const std::string_view name = BaseName(pose.Name());
  // Searched from the back: where a clip has several windows, only the last in the list counts.
  const auto window = std::find_if(frameDatas.rbegin(), frameDatas.rend(),
                                   [&](const IllusionFrameData& data) { return data.animationClip == name; });
  if (window == frameDatas.rend() || copiedClips->Find(name) == nullptr) return nullptr;
  const float frame = pose.time * Engine::Clip::FRAMES_PER_SECOND;
  // Both ends are left out: a window from 3 to 6 takes frame 3.5, but neither 3 nor 6.
  const bool isInside =
      frame > static_cast<float>(window->startFrame) && frame < static_cast<float>(window->endFrame);
  return isInside ? &pose : nullptr;
}

void DashShadow::Place(const Engine::ClipState& pose) {
  // A negative MaxInstances counts as 0; cast as it is, it would become a huge limit.
  if (illus.size() > static_cast<std::size_t>(std::max(MaxInstances, 0))) RetireOldest();
  // One stays in reserve.
  if (pool.size() <= 1) pool.push_back(MakeIllusion());
  // Retired copies join at the back, so the one that has rested longest is taken.
  illus.push_back(std::move(pool.front()));
  pool.erase(pool.begin());
  Illusion& illusion = illus.back();
  illusion.duration = InstanceLiveTime;
  illusion.go->transform.SetPosition(lastPos);
  illusion.go->transform.SetRotation(lastRot);
  illusion.go->SetActive(true);

  auto& copy = *illusion.go->FindInChildren<Engine::ClipPlayer>();
  // The copy comes from the layout, in which FindPose has already found a clip of this name.
  Engine::ClipState& held = *copy.Find(BaseName(pose.Name()));
  copy.Play(held.Name());
  // The share of the clip's length is carried over, not its seconds, so that a variant of another
  // length still lands at the matching point. A speed of 0 then holds the pose.
  held.SetNormalizedTime(pose.NormalizedTime());
  held.speed = 0;
}

DashShadow::Illusion DashShadow::MakeIllusion() const {
  Engine::SceneObject& copy = Engine::Instantiate(copyLayout->Root());
  copy.SetActive(false);
  // The covered parts of a copy share this material, but no two copies do: Fade gives each its own
  // alpha.
  const auto own = std::make_shared<Engine::Material>(*material);
  const auto cover = [&](std::string_view part) {
    const Engine::SceneObject* const found = copy.FindDescendant(part);
    auto* const renderer = found == nullptr ? nullptr : found->Find<Engine::Renderer>();
    if (renderer != nullptr) {
      renderer->SetMaterials(Engine::Renderer::Materials(renderer->SharedMaterials().size(), own));
    }
  };
  if (changeBodyMaterial) cover("body");
  if (changeHeadMaterial) cover("head");
  if (changeWeaponMaterial) cover("weapon");
  return {copy, own, 0};
}

void DashShadow::Fade() {
  const float seconds = Engine::Clock::Current().DeltaTime();
  // All start with the same InstanceLiveTime and so run out in the order of the list, which is why
  // looking at the front is enough to retire them.
  for (Illusion& illusion : illus) {
    illusion.duration -= seconds;
    // With a life of 2 seconds and 0.5 left, the age is 0.75.
    const float age = (InstanceLiveTime - illusion.duration) / InstanceLiveTime;
    illusion.material->SetNumber(AlphaName, AlphaOverLifeTime.Evaluate(age));
  }
  while (!illus.empty() && illus.front().duration < 0) RetireOldest();
}

void DashShadow::OnDisabled() {
  // Lets the first fitting pose after the object is enabled again leave a copy without delay.
  countCD = -1;
  while (!illus.empty()) RetireOldest();
}

void DashShadow::RetireOldest() {
  if (illus.front().go) illus.front().go->SetActive(false);
  pool.push_back(std::move(illus.front()));
  illus.erase(illus.begin());
}
