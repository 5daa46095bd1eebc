/*
 * Drives a character without a body through casting skills and taking on modifiers. The skills and
 * modifiers are small classes that write a line to a shared log when the character calls them, so
 * the tests can check which calls came and in what order. Time moves through character.Update.
 * TakeEvents empties the log between checks, and the log has to outlive the objects that hold a
 * reference to it.
 */
#include "skills/framework/character.h"

#include <gmock/gmock.h>

#include "modifiers/base/modifier.h"
#include "skills/config/base_event.h"
#include "skills/framework/skill_casting_requirement.h"
#include "support/application_test.h"
#include "support/bodiless_character.h"
#include "support/message_of.h"

namespace {

using Modifiers::ModifierType;
using Skills::CharacterState;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

using Log = std::vector<std::string>;

// ---- casting ----

// Lasts a second and keeps its caster busy for as long as the minor id says, in tenths.
class Shouted final : public Skills::Skill {
 public:
  // The skill is busy for its minor id divided by 10: NormalAttack5 for 0.5 seconds, Skill0 for
  // none.
  Shouted(Skills::Character& caster, const SkillId& id, const SkillCastingSource& source, Log& sharedLog)
      : Skill(caster, nullptr, {id, source, 1, id.MinorId() / 10.0f, AcceptWindow(0, 0)}), log(sharedLog) {}

  bool IsMoveable() const override { return true; }
  void OnFinish(Skills::Character&) override { Write("ends"); }
  void OnCharacterDeath(Skills::Character&) override { Write("hears a death"); }
  void OnProjectileHitObstacles(ProjectileComponent&,
                                const std::vector<Engine::Ref<Engine::SceneObject>>&) override {}

 protected:
  Projectiles LaunchProjectiles(const Event&) override { return {}; }
  void OnUpdate(float) override { Write("updates"); }

 private:
  void Write(std::string_view text) {
    log.push_back(fmt::format("{}{} {}", EnumName(ShowSkillId().Category()), ShowSkillId().MinorId(), text));
  }

  Log& log;
};

class ShoutFactory final : public Skills::SkillFactory {
 public:
  std::shared_ptr<Skills::Skill> Create(Skills::Character& caster, const SkillId& id,
                                        const SkillCastingSource& source) override {
    // The skill gets a reference to the factory's log, so skills cast one after another write into
    // one sequence.
    return std::make_shared<Shouted>(caster, id, source, log);
  }

  Log log;
};

const SkillId ComboId("1_NormalAttack5_1");
const SkillId ShoutId("1_Skill0_1");

class CastingTest : public ApplicationTest {
 protected:
  // A cast without a registered requirement throws, so both ids get an empty one.
  CastingTest() {
    character.AddSkillCastingRequirement(ComboId, Skills::SkillCastingRequirement::None());
    character.AddSkillCastingRequirement(ShoutId, Skills::SkillCastingRequirement::None());
  }

  std::shared_ptr<Skills::Skill> Cast(const SkillId& id) {
    return character.CastSkill(id, SkillCastingSource::FromUserInput());
  }
  Log TakeEvents() { return std::exchange(factory->log, {}); }

  std::shared_ptr<ShoutFactory> factory = std::make_shared<ShoutFactory>();
  // Declared after factory and so destroyed before it, while the log that its skills refer to
  // still exists.
  BodilessCharacter character{factory};
};

TEST_F(CastingTest, ACastNeedsItsRequirement) {
  const SkillId unknown("1_Skill9_1");
  const auto messageOf = [&](const SkillId& id) { return MessageOf([&] { Cast(id); }); };
  EXPECT_EQ(messageOf(unknown), "No skill casting requirement found for skill of id '1_Skill9_1'");

  // Takes the place of the empty requirement for ShoutId. The cooldown is ready at first, is spent
  // by the first cast and comes back through character.Update(2).
  character.AddSkillCastingRequirement(
      ShoutId,
      std::make_shared<Skills::SkillCastingRequirement>(
          Skills::SkillCastingRequirement::Resources{std::make_shared<Skills::TimeCooldownResource>(2.0f)},
          Skills::SkillCastingRequirement::Conditions{}));
  EXPECT_EQ(messageOf(ShoutId), "");
  EXPECT_EQ(messageOf(ShoutId), "Skill of id '1_Skill0_1' is not castable, reason: Not yet cooldown");
  EXPECT_THAT(character.OngoingSkills(), ElementsAre(ShoutId));
  character.Update(2);
  EXPECT_TRUE(character.IsSkillCastable(ShoutId));
}

TEST_F(CastingTest, TheLatestCastIsTheOneThatKeepsItBusy) {
  const auto combo = Cast(ComboId);
  EXPECT_EQ(character.ShowChannelingSkillId(), ComboId);
  EXPECT_TRUE(character.IsChannelingSkillMoveable());
  // The shout takes over the channeling although the combo's 0.5 seconds have just begun. Its own
  // busy time is 0, so after 0.25 seconds the character is free; the combo does not get the
  // channeling back.
  Cast(ShoutId);
  EXPECT_EQ(character.ShowChannelingSkillId(), ShoutId) << "until the next update";
  character.Update(0.25f);
  EXPECT_FALSE(character.IsChanneling());
  EXPECT_THAT(TakeEvents(), ElementsAre("Skill0 updates", "NormalAttack5 updates"));

  combo->Interrupt();
  // An interrupted skill gets no further update, just its end.
  character.Update(0.25f);
  EXPECT_THAT(TakeEvents(), ElementsAre("NormalAttack5 ends", "Skill0 updates"));
  character.Update(0.5f);
  // Skill0 has now had 0.25 + 0.25 + 0.5 = 1 second, its whole length. The step of 0 gives the
  // character a chance to end it.
  character.Update(0);
  EXPECT_THAT(TakeEvents(), ElementsAre("Skill0 updates", "Skill0 ends"));
}

TEST_F(CastingTest, InterruptedSkillsEndAtOnceAndOnlyOnce) {
  Cast(ComboId);
  character.InterruptChannelingSkill();
  // Nothing is channeled any more, so this call has no effect and the end is logged once. Naming
  // the finished skill by its id throws instead.
  character.InterruptChannelingSkill();
  EXPECT_THAT(TakeEvents(), ElementsAre("NormalAttack5 ends"));
  EXPECT_THROW(character.InterruptSkill(ComboId), Engine::Exception);

  Cast(ShoutId);
  Cast(ComboId);
  // The death is told in the order of casting, while the interruption ends the latest cast first.
  // The update afterwards adds no line.
  character.OnCharacterDeath(character);
  character.InterruptOngoingSkills();
  character.Update(1);
  EXPECT_THAT(TakeEvents(), ElementsAre("Skill0 hears a death", "NormalAttack5 hears a death",
                                        "NormalAttack5 ends", "Skill0 ends"));
  EXPECT_FALSE(character.IsChanneling());
}

// ---- modifiers ----

struct Affliction final : Modifiers::Modifier {
  Affliction(ModifierType modifierType, Log& sharedLog, bool buff = false)
      : type(modifierType), isBuff(buff), log(sharedLog) {}

  std::string Name() const override { return std::string(EnumName(type)); }
  ModifierType Type() const override { return type; }
  bool IsBuff() const override { return isBuff; }
  Modifiers::ModifierAttachType ShowAttachType() const override { return attachType; }

  void Update(float dt) override { secondsLeft -= dt; }
  void LateUpdate(float) override {}
  bool IsFinish() const override { return secondsLeft <= 0; }

  void OnBeReplaced(Skills::Character&) override { log.push_back(Name() + " goes"); }
  void OnReplaceOtherModifiers(Skills::Character&, const Others& others) override {
    for (const auto& other : others) log.push_back(Name() + " replaces " + other->Name());
  }
  void OnAttachAsMain(Skills::Character&) override { log.push_back(Name() + " takes hold"); }
  // Takes the place of OnAttachAsMain for a weaker modifier. The true returned here is not what
  // AddModifier reports, which is false for one that joined.
  bool OnAttachAsSub(Skills::Character&) override {
    attachType = Modifiers::ModifierAttachType::Sub;
    log.push_back(Name() + " joins");
    return true;
  }
  void OnDetach(Skills::Character&) override { log.push_back(Name() + " ends"); }

  ModifierType type;
  bool isBuff;
  Log& log;
  float secondsLeft = 1;
  Modifiers::ModifierAttachType attachType = Modifiers::ModifierAttachType::Main;
};

class AfflictionTest : public ApplicationTest {
 protected:
  bool Add(ModifierType type, bool isBuff = false) {
    return character.AddModifier(std::make_shared<Affliction>(type, log, isBuff));
  }
  Log TakeEvents() { return std::exchange(log, {}); }

  Log log;
  BodilessCharacter character{nullptr};
};

TEST_F(AfflictionTest, TheStrongestDecidesTheStateAndWeakerOnesJoinIt) {
  EXPECT_TRUE(Add(ModifierType::Stagger));
  EXPECT_EQ(character.State(), CharacterState::Stagger);
  EXPECT_TRUE(Add(ModifierType::Stun));
  EXPECT_EQ(character.State(), CharacterState::Stun);
  // The loser is told first, then the winner learns what it replaced, and then it takes hold.
  EXPECT_THAT(TakeEvents(),
              ElementsAre("Stagger takes hold", "Stagger goes", "Stun replaces Stagger", "Stun takes hold"));

  EXPECT_FALSE(Add(ModifierType::Stagger));
  EXPECT_EQ(character.State(), CharacterState::Stun);
  EXPECT_FALSE(Add(ModifierType::Stagger));
  // A second Stagger drives out the first before it joins, so one of them remains beside the Stun.
  EXPECT_THAT(TakeEvents(), ElementsAre("Stagger joins", "Stagger goes", "Stagger joins"));
  EXPECT_EQ(character.FindModifierOfHighestRank()->Type(), ModifierType::Stun);

  character.InterruptOngoingModifiersOfType(ModifierType::Stun);
  // The Stun is gone, but its state stays until the joined Stagger runs out: two updates of 0.5
  // use up its 1 second.
  character.Update(0.5f);
  EXPECT_EQ(character.State(), CharacterState::Stun) << "as long as one that could decide remains";
  character.Update(0.5f);
  EXPECT_EQ(character.State(), CharacterState::Default);
  EXPECT_THAT(TakeEvents(), ElementsAre("Stun ends", "Stagger ends"));
  EXPECT_THROW(character.FindModifierOfHighestRank(), Engine::Exception);
}

TEST_F(AfflictionTest, WhatDoesntCompeteLeavesTheStateAlone) {
  Add(ModifierType::Stun);
  EXPECT_TRUE(Add(ModifierType::Burn));
  // Burn does not compete, so the second is kept beside the first: Stun, two Burns and DamageBlock
  // make 4. CameraFxShake is turned away and not counted.
  EXPECT_TRUE(Add(ModifierType::Burn));
  EXPECT_TRUE(Add(ModifierType::DamageBlock, true));
  EXPECT_FALSE(Add(ModifierType::CameraFxShake)) << "no state is weaker";
  EXPECT_EQ(character.State(), CharacterState::Stun);
  EXPECT_EQ(character.GetListModifiers().size(), 4u);

  character.InterruptOngoingDebuffModifiers();
  EXPECT_THAT(character.GetListModifiers(), testing::SizeIs(1));
}

TEST_F(AfflictionTest, ImmunityKeepsAllButBuffsOff) {
  Add(ModifierType::Immune, true);
  EXPECT_FALSE(Add(ModifierType::Stun));
  EXPECT_FALSE(Add(ModifierType::Burn));
  // The modifier's own IsBuff counts, not its type: an Immune that is no buff is refused too, and
  // a refused one writes nothing to the log.
  EXPECT_FALSE(Add(ModifierType::Immune));
  EXPECT_TRUE(Add(ModifierType::Attack, true));
  EXPECT_EQ(character.State(), CharacterState::Default);
  EXPECT_THAT(TakeEvents(), ElementsAre("Immune takes hold", "Attack takes hold"));
}

TEST_F(AfflictionTest, SomeForbidJumping) {
  const auto snare = std::make_shared<Affliction>(ModifierType::DisableJump, log);
  character.AddJumpPreventionModifier(snare);
  EXPECT_FALSE(character.IsJumpable());
  // The block is lifted by handing back the same modifier; no character.Update is needed for it.
  character.RemoveJumpPreventionModifier(*snare);
  EXPECT_TRUE(character.IsJumpable());
  EXPECT_THROW(character.AddJumpPreventionModifier(nullptr), Engine::NullReferenceException);
}

}  // namespace
