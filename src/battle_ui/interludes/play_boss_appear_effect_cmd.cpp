#include "battle_ui/interludes/play_boss_appear_effect_cmd.h"

#include "battle_ui/interludes/boss_name_popup.h"
#include "battle_ui/interludes/interlude.h"
#include "character_control/animation.h"
#include "character_control/animation/animation_component.h"
#include "characters/cache_template_args_component.h"
#include "dungeon/run/dungeon_run.h"
#include "engine/camera/camera.h"
#include "engine/camera/smoothing.h"
#include "engine/core/clock.h"
#include "engine/scene/field_list.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/utils.h"
#include "interface/layout/asset_paths.h"
#include "interface/popups/black_mask_popup.h"
#include "interface/popups/show_popup_utils.h"

void BossAppearConfig::Fields(Engine::FieldList& fields) {
  fields("MOVE_CAMERA_TO_BOSS_DURATION", MOVE_CAMERA_TO_BOSS_DURATION);
  fields("BOSS_ANIMATION_NAME", BOSS_ANIMATION_NAME);
  fields("MOVE_CAMERA_BACK_TO_MAIN_CHARACTER_DURATION", MOVE_CAMERA_BACK_TO_MAIN_CHARACTER_DURATION);
  fields("DELAY_SHOW_BOSS_NAME_WHEN_CAEMRA_REACHED_TARGET", DELAY_SHOW_BOSS_NAME_WHEN_CAEMRA_REACHED_TARGET);
  fields("SHOW_BLACK_MASK_DURATION", SHOW_BLACK_MASK_DURATION);
  fields("HIDE_BLACK_MASK_DURATION", HIDE_BLACK_MASK_DURATION);
  fields("BOSS_OFFSET_Y", BOSS_OFFSET_Y);
}

namespace {

void FadeMask(float duration, float fromAlpha, float toAlpha) {
  ShowPopupUtils::GetPopup<BlackMaskPopup>(
      AssetPaths::BLACK_MASK_POPUP, CameraGroup::UI_2,
      [=](BlackMaskPopup& mask) { mask.Show(duration, fromAlpha, toAlpha, toAlpha == 0, nullptr); });
}

// Also when it has yet to be loaded.
template <class Popup>
void Hide(const std::string& layoutPath) {
  ShowPopupUtils::GetPopup<Popup>(layoutPath, CameraGroup::UI_2, [](Popup& popup) { popup.Hide(); });
}

// Not under the battle screen's camera, which is off meanwhile.
std::shared_ptr<Engine::Ref<BossNamePopup>> RequestNamePopup() {
  const auto requested = std::make_shared<Engine::Ref<BossNamePopup>>();
  ShowPopupUtils::GetPopup<BossNamePopup>(AssetPaths::BOSS_NAME_POPUP, CameraGroup::UI_2,
                                          [requested](BossNamePopup& popup) { *requested = popup; });
  return requested;
}

// So far the camera looks past the boss where the picture would else end in the midst of the hero: he is seen
// whole or not at all, whichever is nearer.
float WayAside(const DungeonLogicDriver& dungeon, float bossX) {
  constexpr float reach = 1.4f;  // of the hero with his blade, to each side
  const Engine::Ref<Entity> hero = dungeon.EntityToControl();
  if (!hero) return 0;
  const float halfWidth = dungeon.Camera().Require<Engine::Camera>().Extent().x / 2;
  const float way = hero->Require<MovementComponent>().Position().x - bossX;
  const float inside = halfWidth - std::abs(way);
  if (std::abs(inside) >= reach) return 0;
  const float towardsHero = inside > 0 ? reach - inside : -reach - inside;
  return way < 0 ? -towardsHero : towardsHero;
}

Engine::Task ShowBoss(Engine::Ref<Entity> boss, Engine::Ref<DungeonLogicDriver> dungeon) {
  const auto timings = Interlude::Timings<BossAppearConfig>(AssetPaths::BOSS_APPEAR_CONFIG);
  const TemplateArgs& origin = boss->Require<CacheTemplateArgsComponent>().TemplateArgs();
  const std::string name = Utils::GetCharacterName(origin.GetEntry(TemplateArgsName::CharacterId));
  const glm::vec3 place =
      origin.GetEntry(TemplateArgsName::Position) + glm::vec3(0, timings->BOSS_OFFSET_Y, 0);
  float aside = WayAside(*dungeon, place.x);
  const float clipLength = boss->Require<HeroStateMachines::AnimationComponent>().Animation()->Duration(
      timings->BOSS_ANIMATION_NAME);
  const auto namePopup = RequestNamePopup();
  Hide<BlackMaskPopup>(AssetPaths::BLACK_MASK_POPUP);  // loaded by now, it never comes late

  const Engine::Ref cinematics = Interlude::CinematicsOf(dungeon->Camera());
  cinematics->RemoveAll();
  const auto stop = Interlude::AddStop(*cinematics, place + glm::vec3(aside, 0, 0),
                                       {.easeInDuration = timings->MOVE_CAMERA_TO_BOSS_DURATION,
                                        .holdDuration = clipLength + timings->SHOW_BLACK_MASK_DURATION});
  cinematics->endDuration = timings->MOVE_CAMERA_BACK_TO_MAIN_CHARACTER_DURATION;
  cinematics->endEaseType = Engine::CameraEase::EaseInOut;
  cinematics->Play();

  while (!stop->isReached && !stop->isLeft) {
    co_await Engine::NextFrame();
    // The hero may still be in the midst of a dash.
    const float change = WayAside(*dungeon, place.x) - aside;
    aside += change * Engine::SmoothFraction(0.1f, Engine::Clock::Current().DeltaTime());
    stop->place->transform.SetPosition(place + glm::vec3(aside, 0, 0));
  }
  if (!stop->isLeft) {  // another boss may have called the camera away
    if (*namePopup) (*namePopup)->Show(name, timings->DELAY_SHOW_BOSS_NAME_WHEN_CAEMRA_REACHED_TARGET);
    co_await Engine::Seconds(clipLength);
    FadeMask(timings->SHOW_BLACK_MASK_DURATION, 0, 1);
    co_await Engine::Until([stop] { return stop->isLeft; });
    if (*namePopup) (*namePopup)->Hide();
  }
  co_await Engine::Until([cinematics] { return !cinematics->IsPlaying(); });
  FadeMask(timings->HIDE_BLACK_MASK_DURATION, 1, 0);
  co_await Engine::Seconds(timings->HIDE_BLACK_MASK_DURATION);
}

void PauseAll(const DisableInputAndAISignal& disableInputAndAiSignal, bool pause) {
  Interlude::ShowBattleScreen(!pause);
  disableInputAndAiSignal.Dispatch(pause);
}

bool IsDecided(const std::weak_ptr<const DungeonRun>& run) {
  const auto held = run.lock();
  return held == nullptr || held->Rules().Result() != DungeonLogic::DungeonResult::Undefined;
}

void CallOff(const DungeonLogicDriver& dungeon) {
  Hide<BossNamePopup>(AssetPaths::BOSS_NAME_POPUP);
  Hide<BlackMaskPopup>(AssetPaths::BLACK_MASK_POPUP);
  Engine::CameraCinematics& cinematics = Interlude::CinematicsOf(dungeon.Camera());
  cinematics.RemoveAll();
  cinematics.Play();  // back to the hero
}

// The fight goes on whatever becomes of the show. What a poisoned hero dies of meanwhile has a show of its
// own, after which nobody is to be released.
Engine::Task Introduce(Engine::Ref<Entity> boss, std::weak_ptr<const DungeonRun> run,
                       Engine::Ref<DungeonLogicDriver> dungeon,
                       std::shared_ptr<DisableInputAndAISignal> disableInputAndAiSignal) {
  PauseAll(*disableInputAndAiSignal, true);
  const Engine::TaskHandle show = Interlude::Start(ShowBoss(boss, dungeon));
  co_await Engine::Until([=] { return show.IsOver() || IsDecided(run); });
  if (!IsDecided(run)) co_return PauseAll(*disableInputAndAiSignal, false);
  show.Kill();
  CallOff(*dungeon);
}

// It comes in the midst of its own story.
bool HasNoIntroduction(const DungeonId& node) { return node.MapId() == 5 && node.NodeId() == 10; }

}  // namespace

void PlayBossAppearEffectCmd::Inject(Engine::Injector& inject) {
  inject(entity);
  inject(run);
  inject(disableInputAndAiSignal);
}

void PlayBossAppearEffectCmd::Execute() {
  if (HasNoIntroduction(run->DungeonId()) || IsDecided(run)) return;
  Interlude::Start(Introduce(entity, run, run->Driver(), disableInputAndAiSignal));
}
