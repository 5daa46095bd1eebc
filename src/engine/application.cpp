/*
 * Registers the resource readers and component types when the application is made, then drives
 * every service through a frame in a fixed order. Loading comes first, then clock and input, then
 * the passes over components and tasks.
 */
#include "engine/application.h"

#include "engine/animation/clip_player.h"
#include "engine/animation/state_animator.h"
#include "engine/camera/camera_boundaries.h"
#include "engine/camera/camera_cinematics.h"
#include "engine/camera/camera_controller.h"
#include "engine/camera/camera_shaker.h"
#include "engine/effects/effect_names.h"
#include "engine/rendering/material.h"
#include "engine/rendering/picture.h"
#include "engine/scene/component_names.h"
#include "engine/scene/template.h"
#include "engine/tasks/task_runner.h"
#include "engine/ui/widget_names.h"

namespace Engine {

Application::Application(const Folders& folders) : dataFolder(folders.data), resources(folders.assets) {
  resources.AddKind(".template", Template::Read);
  resources.AddKind(".scene",
                    [](const std::string& content) { return std::make_shared<SceneFile>(content); });
  resources.AddKind(".png", Picture::Read);
  resources.AddKind(".clip", Clip::Read);
  resources.AddKind(".material", Material::Read);
  NameComponent<CameraController>();
  NameComponent<CameraBoundaries>();
  NameComponent<CameraShaker>();
  NameComponent<CameraCinematics>();
  NameComponent<BoxCollider>();
  NameComponent<SphereCollider>();
  NameComponent<CapsuleCollider>();
  NameComponent<ClipPlayer>();
  NameComponent<StateAnimator>();
  NameComponent<TaskRunner>();
  NameEffects();
  NameWidgets();
}

Application::~Application() {
  // The components hear of the end while their scenes still stand, and the preferences are saved
  // last, so that what they change on the way out is kept.
  scenes.TellAll(&Component::OnApplicationQuit);
  scenes.RemoveAll();
  preferences.Save();
}

void Application::RunFrame(double secondsSinceLastFrame) {
  mainThread.Step();
  // Scene changes and resources share this one deadline: what the first uses up is gone for the
  // second.
  const Deadline loadingEnd(loadingTime);
  scenes.ChangeScenes(loadingEnd);
  resources.Step(loadingEnd);

  clock.Advance(secondsSinceLastFrame);
  input.Sample();
  widgets.FollowScreen();
  touchRouter.Hear();

  components.Start();

  while (clock.TakeFixedStep()) tasks.Pass(Segment::Fixed);

  components.Update();
  tasks.Pass(Segment::Update);
  timers.Step();

  // After the updates, so that a clip started there shows in the same frame, and before the late
  // updates, which find the joints already moved.
  components.Animate();

  components.LateUpdate();
  tasks.Pass(Segment::LateUpdate);

  scenes.RemoveDestroyed();
}

void Application::Pause() {
  input.ReleaseAll();
  scenes.TellAll(&Component::OnApplicationPause);
  // Saved after the components have been told, so that what they set in answer is written too.
  preferences.Save();
}

void Application::Resume() { scenes.TellAll(&Component::OnApplicationResume); }

}  // namespace Engine
