#pragma once

#include <deque>
#include <glm/glm.hpp>
#include <memory>
#include <vector>

#include "engine/scene/scene_object.h"
#include "foundation/identifiers/skill_id.h"
#include "foundation/time/time_windows.h"
#include "skills/framework/loopable.h"
#include "skills/framework/skill_casting_source.h"

class ProjectileComponent;
class TemplateArgs;

namespace Skills {

struct BaseEvent;
class Character;
class LoopableElementFactory;

// One running cast: phases of events that are due at their frames, what they have started, and the
// projectiles in flight. Its caster owns it; all others hold a Ref. It runs in its caster's time and never
// starts again.
class Skill : public Engine::Tracked, public std::enable_shared_from_this<Skill> {
 public:
  using Event = std::shared_ptr<BaseEvent>;
  using Projectiles = std::vector<std::shared_ptr<ProjectileComponent>>;

  // What there is to know of a cast. Times are in seconds.
  struct Config {
    SkillId skillId;
    SkillCastingSource source;
    float duration;
    float channelingDuration;
    AcceptWindow inputAcceptWindow;  // for the caster's next input
  };

  Skill(Character& caster, std::shared_ptr<LoopableElementFactory> elementFactory, Config config);

  // The timeline. The caster casts, updates and drops it.
  virtual void AddEventFrame(int phaseIndex, Event eventFrame);  // fails for none
  virtual void OnCast(Character& character);                     // what is due at frame 0 fires now
  void Update(float dt);
  void LateUpdate(float dt);
  virtual bool IsFinish() const { return isInterrupted || elapsed >= duration; }
  virtual bool IsChannelingFinish() const { return IsFinish() || elapsed >= channelingDuration; }
  virtual void Interrupt();
  virtual void OnPreFinish(Character& character);
  virtual void OnFinish(Character& character) = 0;

  // Events. A failing one is logged, and the skill goes on.
  void AddPendingEventFrame(Event event);  // to the current phase
  void Trigger(const Event& event, const std::shared_ptr<TemplateArgs>& args = nullptr);
  virtual void TriggerEventWithId(int id, const std::shared_ptr<TemplateArgs>& args = nullptr);

  // What it has started.
  void AddLoopable(std::shared_ptr<Loopable> loopable);  // nothing for none
  bool RemoveLoopable(const Loopable& loopable);
  void DestroyProjectiles();

  // What its caster may do meanwhile.
  virtual bool IsMoveable() const { return false; }
  virtual bool IsJumpable() const { return false; }
  virtual bool IsInterruptibleWhileChanneling() const { return false; }

  // What happens to its caster.
  virtual void OnCharacterDeath(Character&) {}
  // Only while it keeps him busy. So far nobody tells of the begin, and no skill listens to either.
  virtual void OnJumpBegin() {}
  virtual void OnJumpEnd() {}  // he has landed

  // What happens to its projectiles. The lists hold during the call only; those of a hit are of one length.
  virtual void OnProjectileHitTargets(ProjectileComponent& projectile,
                                      const std::vector<Character*>& hitTargets,
                                      const std::vector<float>& weights,
                                      const std::vector<glm::vec2>& impactPositions);
  virtual void OnProjectileContactTargets(ProjectileComponent&, const std::vector<Character*>&) {}
  virtual void OnProjectileHitObstacles(
      ProjectileComponent& projectile, const std::vector<Engine::Ref<Engine::SceneObject>>& hitObstacles) = 0;
  virtual void OnSuccessulShieldBlock(ProjectileComponent&) {}
  virtual void OnProjectileDestroy(ProjectileComponent& projectile);

  // Time, in seconds.
  float Elapsed() const { return elapsed; }
  float Duration() const { return duration; }
  void ReduceDurationBy(float value);  // a negative value changes nothing
  void IncreaseDurationBy(float value);
  void EndChannelingSoonerBy(float reduction);
  void ReturnChannelingToOriginalValue() { channelingDuration = originalChannelingDuration; }

  Character& Caster() const;
  const SkillId& ShowSkillId() const { return config.skillId; }
  const SkillCastingSource& ShowSkillCastingSource() const { return config.source; }
  const AcceptWindow& InputAcceptWindow() const { return config.inputAcceptWindow; }
  bool IsInterrupted() const { return isInterrupted; }

 protected:
  virtual Projectiles LaunchProjectiles(const Event& event) = 0;
  virtual void OnUpdate(float) {}
  virtual void OnLateUpdate(float) {}
  virtual float OnDurationIncreasedBy(float, float newDuration) { return newDuration; }
  virtual void OnLoopableElementProduction(const Event&, Loopable&) {}
  void AdvancePhase();  // drops what is pending; nothing in the last phase
  static bool IsRaisedBy(int id, const BaseEvent& event);

  const std::shared_ptr<LoopableElementFactory> loopableElementFactory;
  const Config config;

  Projectiles projectiles;
  std::vector<Event> pendingEventFrames;    // of the current phase
  std::vector<Event> processedEventFrames;  // those with a frame that have fired
  std::vector<std::shared_ptr<Loopable>> loopableElements;

 private:
  void TriggerEventFrame();
  bool IsDue(const BaseEvent& event) const;
  void EnterNextPhase();

  Engine::Ref<Character> caster;
  std::deque<std::vector<Event>> pendingEventFramesByPhases;  // those to come
  float elapsed = 0;
  float duration;
  float channelingDuration;
  float originalChannelingDuration;
  bool isInterrupted = false;
};

// Carries out what an event says, unless that is a projectile: at once, or as an element that goes on. None
// for a kind of action that it doesn't know.
class LoopableElementFactory {
 public:
  virtual ~LoopableElementFactory() = default;
  virtual std::shared_ptr<Loopable> Produce(Skill& skill, const Skill::Event& event,
                                            const std::shared_ptr<TemplateArgs>& args) = 0;
};

// Makes a cast with all its events, but doesn't start it.
class SkillFactory {
 public:
  virtual ~SkillFactory() = default;
  virtual std::shared_ptr<Skill> Create(Character& caster, const SkillId& skillId,
                                        const SkillCastingSource& skillCastingSource) = 0;
};

}  // namespace Skills
