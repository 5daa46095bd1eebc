/*
 * Throws the caster along a ballistic arc as soon as the skill is constructed. The constructor
 * shifts the caster to its starting place, draws one random angle and turns it into a velocity.
 * From then on the loopable moves the caster a step at each update until it touches the ground.
 */
#include "skills/classes/parasites/character5004_skill_spawn.h"

#include "engine/json/member_list.h"
#include "skills/config/skill_frame_config.h"
#include "skills/framework/character.h"

namespace Skills {

namespace {

// Flies along an arc until it lands.
class JumpTrajectory final : public Loopable {
 public:
  JumpTrajectory(Character& jumping, const glm::vec2& initialVelocity, float gravityDownwards)
      : character(jumping), velocity(initialVelocity), gravity(0, -gravityDownwards) {
    if (velocity.x < 0) {
      character->SetFacingDirectionToLeft();
    } else {
      character->SetFacingDirectionToRight();
    }
  }

  void Update(float dt) override {
    if (isInterrupted) return;
    elapsed += dt;
    // Uses the velocity from before this step, so it has to come before the next line. With 10
    // upwards, gravity 10 and a step of 0.1, the caster rises 1 - 0.05 = 0.95 and goes on with 9.
    character->DisplaceBy({velocity * dt + gravity * (dt * dt / 2), 0});
    velocity += gravity * dt;
  }
  void Interrupt() override { isInterrupted = true; }
  // The caster may set out from the ground, so landing doesn't count before the first step.
  bool IsFinished() const override { return elapsed != 0 && character->IsOnGround(); }

 private:
  Engine::Ref<Character> character;
  glm::vec2 velocity;
  const glm::vec2 gravity;
  float elapsed = 0;
  bool isInterrupted = false;
};

}  // namespace

void Character5004SkillSpawn::Info::Members(Engine::MemberList& members) {
  members("relativePos", relativePos);
  members("launchAngle", launchAngle);
  members("initialSpeed", initialSpeed);
  members("gravity", gravity);
}

Character5004SkillSpawn::Character5004SkillSpawn(const SkillDependencies& given) : DefaultSkill(given) {
  const Info& info = given.skillConfig->Extras<Info>();
  given.caster.DisplaceBy({info.relativePos, 0});
  // The pool serves for a single draw; a density of 0 leaves it empty and makes this throw.
  const float angle = glm::radians(AnglePool(info.launchAngle).ObtainAngle());
  const glm::vec2 velocity = info.initialSpeed * glm::vec2(std::cos(angle), std::sin(angle));
  AddLoopable(std::make_shared<JumpTrajectory>(given.caster, velocity, info.gravity));
}

}  // namespace Skills
