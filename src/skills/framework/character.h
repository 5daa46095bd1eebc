#pragma once

#include <glm/glm.hpp>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/event.h"
#include "engine/scene/scene_object.h"
#include "entity_world/movement/direction.h"
#include "foundation/identifiers/character_id.h"
#include "foundation/identifiers/skill_id.h"
#include "skills/framework/character_state.h"
#include "skills/framework/skill.h"
#include "skills/framework/skill_casting_source.h"

class DamageFromAttack;
class Entity;
class Request;

namespace Modifiers {
class Modifier;
enum class ModifierType;
}  // namespace Modifiers

namespace Skills {

class SkillCastingRequirement;

// A fighter as skills see it: it owns its running skills, the modifiers on it and what each of its skills
// needs to be cast. Whoever casts, interrupts or afflicts a fighter goes through it. Its entity owns it; all
// others hold a Ref.
class Character : public Engine::Tracked {
 public:
  struct CastingRequirement {
    SkillId skillId;
    std::shared_ptr<SkillCastingRequirement> requirement;
  };

  explicit Character(std::shared_ptr<SkillFactory> skillFactory);
  ~Character() override;

  // ---- casting ----
  // Fails for a skill that can't be cast now. Running skills go on.
  std::shared_ptr<Skill> CastSkill(const SkillId& skillId, const SkillCastingSource& skillCastingSource);
  bool IsSkillCastable(const SkillId& skillId) const;
  void StartToCoolSkillDown(const SkillId& skillId);  // as if it had been cast
  // Of what was added, a skill that has none can't be cast at all.
  void AddSkillCastingRequirement(const SkillId& skillId,
                                  std::shared_ptr<SkillCastingRequirement> requirement);
  SkillCastingRequirement* FindSkillCastingRequirement(const SkillId& skillId) const;
  const std::vector<CastingRequirement>& GetSkillCastingRequirements() const {
    return skillCastingRequirements;
  }

  // The skill that was cast last, while it keeps its caster busy.
  bool IsChanneling() const { return isUnderChanneling; }
  std::optional<SkillId> ShowChannelingSkillId() const;
  bool IsChannelingSkillMoveable() const;
  bool IsChannelingSkillJumpable() const;
  bool IsChannelingSkillInterruptible() const;
  void InterruptChannelingSkill();

  // All running skills.
  std::vector<SkillId> OngoingSkills() const;
  std::shared_ptr<Skill> FindOngoingSkill(const SkillId& skillId) const;
  std::optional<SkillId> FindSkillId(const Skill& skill) const;
  void InterruptSkill(const SkillId& skillId);  // fails when it isn't running
  void InterruptOngoingSkills();

  bool IsJumpable() const;
  void AddJumpPreventionModifier(std::shared_ptr<Modifiers::Modifier> modifier);
  void RemoveJumpPreventionModifier(const Modifiers::Modifier& modifier);
  void NotifyJumpBegin();  // these two reach only the channeling skill
  void NotifyJumpEnd();

  // ---- modifiers ----
  // By rank: the strongest one decides the state, weaker ones act under it or not at all. True when it took
  // hold as a main one.
  bool AddModifier(std::shared_ptr<Modifiers::Modifier> modifier);
  void RemoveModifier(const Modifiers::Modifier& modifier);  // leaves the state as it is
  void RemoveModifierAndChangeState(const Modifiers::Modifier& modifier);
  void InterruptOngoingModifiers();
  void InterruptOngoingDebuffModifiers();
  void InterruptOngoingModifiersOfType(Modifiers::ModifierType type);
  std::shared_ptr<Modifiers::Modifier> FindModifierOfHighestRank() const;  // fails without any
  std::shared_ptr<Modifiers::Modifier> FindOngoingModifierOfType(Modifiers::ModifierType type) const;
  const std::vector<std::shared_ptr<Modifiers::Modifier>>& GetListModifiers() const {
    return ongoingModifiers;
  }
  static bool IsDebuffWithoutStateChangeContains(Modifiers::ModifierType type);
  Engine::Event<Modifiers::Modifier&> onAttachModifier;  // as a main one

  // ---- state ----
  CharacterState State() const { return state; }
  void ChangeToState(CharacterState newState);
  Engine::Event<CharacterState> onChangeToState;  // also when it stays the same

  // ---- every frame, in the fighter's own time ----
  void Update(float dt);
  void LateUpdate(float dt);
  void OnCharacterDeath(Character& deadCharacter);  // its skills and modifiers hear of it

  // ---- body and place ----
  virtual ::Entity& Entity() const = 0;
  virtual int Id() const = 0;  // its entity's, which is used again
  virtual const std::string& Group() const = 0;
  virtual const ::CharacterId& CharacterId() const = 0;
  virtual Engine::SceneObject& SceneObject() const = 0;
  virtual glm::vec3 Position() const = 0;
  virtual void SetPosition(const glm::vec3& position) = 0;
  virtual void DisplaceBy(const glm::vec3& displacement) = 0;
  glm::vec3 SpawnPosition() const;  // where it was at its first update
  virtual bool IsOnGround() const = 0;
  virtual Direction FacingDirection() const = 0;
  virtual void SetFacingDirectionToLeft() = 0;
  virtual void SetFacingDirectionToRight() = 0;
  virtual void SetMovingDirectionToLeft() = 0;
  virtual void SetMovingDirectionToRight() = 0;
  virtual void ReceiveDamage(std::shared_ptr<DamageFromAttack> damage) = 0;  // resolved later in the frame

  // ---- movement; times in seconds ----
  virtual std::shared_ptr<Request> Dash(float distance, float duration, float blendTime,
                                        bool constantSpeed) = 0;
  virtual void StopDash() = 0;
  // Covers the distance only while its input asks for a run.
  virtual std::shared_ptr<Request> Jump(float height, float timeToPeak, float distance, float timeToGround,
                                        float floatingDuration) = 0;
  virtual std::shared_ptr<Request> JumpOverDistance(float height, float timeToPeak, float distance,
                                                    float timeToGround, float floatingDuration,
                                                    bool stopHorizontalMovementWhenMeet) = 0;
  virtual void InterruptJump() = 0;
  virtual void ConsumeJumpCharge(int value) = 0;
  virtual std::shared_ptr<Request> Blast(float height, float timeToPeak, float timeToGround,
                                         float flightDistance, float flightMinSpeed, float rollDistance,
                                         float timeToRoll) = 0;

  // ---- clips ----
  virtual void PlayAnimation(const std::string& name, float speed, bool stopIfBeingPlayed,
                             bool stopCurrent) = 0;
  virtual void QueueAnimation(const std::string& name) = 0;
  virtual void StopAnimation() = 0;
  virtual void PauseAnimation() = 0;
  virtual void JumpToFrame(int frame) = 0;
  virtual float AnimationDuration(const std::string& name) const = 0;
  virtual std::vector<std::string> CurrentAnimationNames() const = 0;

 private:
  using ModifierList = std::vector<std::shared_ptr<Modifiers::Modifier>>;

  SkillCastingRequirement& RequirementOf(const SkillId& skillId) const;
  void DropFinishedSkills();
  void Interrupt(std::shared_ptr<Skill> skill);

  void AttachAsMain(const std::shared_ptr<Modifiers::Modifier>& modifier, const ModifierList& replaced);
  void AttachAsSub(const std::shared_ptr<Modifiers::Modifier>& modifier);
  template <class Goes>
  ModifierList Replace(const Goes& goes);
  template <class Goes>
  void Detach(const Goes& goes);
  void ChangeStateBaseOnModifiers();

  std::shared_ptr<SkillFactory> skillFactory;
  std::vector<std::shared_ptr<Skill>> ongoingSkills;  // the newest last
  ModifierList ongoingModifiers;                      // in order of attaching
  CharacterState state = CharacterState::Default;
  std::vector<CastingRequirement> skillCastingRequirements;
  std::shared_ptr<Skill> channelingSkill;  // stays after its end
  bool isUnderChanneling = false;
  std::optional<glm::vec3> spawnPosition;
  ModifierList jumpPreventionModifiers;
};

}  // namespace Skills
