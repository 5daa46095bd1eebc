/*
 * Registers the concrete types that a behaviour tree can be read from, each under the base class
 * through which the tree holds it. NameTreeRecords passes one list per base to Name, which adds
 * the types one by one to the RecordTypes of that base. It has to run before the first tree is
 * read.
 */
#include "ai/tree_records.h"

#include "ai/actions/button_actions.h"
#include "ai/actions/fly_actions.h"
#include "ai/actions/plain_actions.h"
#include "ai/actions/run_actions.h"
#include "ai/actions/skill_actions.h"
#include "ai/actions/turn_actions.h"
#include "ai/conditions/memory_conditions.h"
#include "ai/conditions/place_conditions.h"
#include "ai/conditions/rate_condition.h"
#include "ai/conditions/self_conditions.h"
#include "ai/conditions/target_conditions.h"
#include "ai/constraints/constraints.h"
#include "ai/services/event_services.h"
#include "ai/services/memory_services.h"
#include "ai/tree/ai_asset.h"
#include "ai/tree/composites.h"
#include "ai/tree/decorators.h"

namespace AISystem {
namespace {

// Base is given first and the rest of the list falls to Records. The fold over the comma adds them
// from left to right.
template <class Base, class... Records>
void Name() {
  (Engine::RecordTypes<Base>::template Add<Records>(), ...);
}

}  // namespace

// A new kind of node, constraint or service needs an entry in the list of its base.
void NameTreeRecords() {
  Name<Engine::DataAsset, AIAsset>();
  // WeightedRandom stands under AINode although it derives from Random, because children are held
  // as pointers to AINode. Composite and Decorator are left out, being abstract.
  Name<AINode, Selector, Sequence, Parallel, Random, WeightedRandom, NodeGroup, Root, AlwaysFail,
       AlwaysSucceed, Invert, Limiter, Repeat, RepeatUntilSuccess, RepeatForever, UntilFailure, UntilSuccess,
       UntilCanInput>();
  // Conditions are nodes, so they share the base of the composites and can be children like these.
  Name<AINode, CooldownCondition, NotFinishCooldownCondition, InStateCondition, NotInStateCondition,
       InPhaseCondition, NotInPhaseCondition, PivotInViewCondition, ValueSmallerThanCondition,
       FarAwayFromSpawnCondition, NearSpawnPosition, NearWallCondition, NearLeftWallCondition,
       NearRightWallCondition, FaceToWallNearCondition, RateCondition, BehitCondition, CanInputCondition,
       HasShieldCondition, HpDropdownCondition, HasAllianceAroundCondition, PositionYHigherThanCondition,
       PositionYLowerThanCondition, RotationHigherThanCondition, RotationLowerThanCondition,
       FoundTargetCondition, NotFoundTargetCondition, TargetBehindCondition, TargetInRangeCondition,
       TargetOutOfRangeCondition, TargetPositionInRangeCondition, HigherThanTargetHeadCondition,
       LowerThanTargetHeadCondition, TargetInStateCondition, TargetBehitCondition>();
  // Actions are children of a tree as well, and several calls for one base simply add to the same
  // set.
  Name<AINode, ComboAttack, DashAction, DashBackward, DashAttack, FlyBackward, FlyToTarget, FlyWandering,
       Wait, Holder, DebugLog, RunBehaviour, RunAction, RunToTarget, MoveBackward, MoveBackSpawnPosition,
       Wandering, CastSkill, GuardBreak, ChangeFaceToTarget, ChangeFaceAwayTarget,
       ChangeFaceToWallFarthest>();
  // Some of these share the first part of their name with a condition above, such as
  // CooldownConstraint and CooldownCondition. These guard a node, whereas those are nodes
  // themselves.
  Name<Constraint, DurationConstaint, RandomFailureConstraint, CooldownConstraint,
       NotFinishCooldownConstraint, NotInStateConstraint, CanInputConstraint, NoBehitConstraint,
       NoTargetInRangeConstraint, TargetBehindConstraint, TargetInRangeConstraint, TargetOutOfRangeConstraint,
       TargetNotApproachConstraint>();
  // Services have a base of their own, as a node keeps them in a list apart from its constraints.
  Name<Service, SetStateWhenBehitService, DecreaseCooldownWhenBeHitService, SetStateWhenTargetDash,
       SetStateWhenTargetJump, SetStateWhenTargetRun, SetStateWhenTargetRunBehind, SetStateService,
       SetPhaseService, SetPivotService, SetValueIntService, IncreaseValueIntService, DecreaseValueIntService,
       SetRandomValueFloatService, SetRandomValueIntService, SetCooldownService>();
}

}  // namespace AISystem
