#pragma once

namespace Skills {

// Something that a skill has started and that goes on for a while: an effect, a dash, a camera move. It runs
// in its caster's time.
class Loopable {
 public:
  virtual ~Loopable() = default;

  // Its first step, within the event that made it. When this fails, the skill never gets it.
  virtual void Start() {}
  virtual void Update(float dt) = 0;
  virtual void LateUpdate(float) {}
  virtual void Interrupt() {}   // puts back what it has changed
  virtual void OnSkillEnd() {}  // the last that it hears: what mustn't outlast the skill goes
  virtual bool IsFinished() const = 0;
};

// For what takes effect at once: all of it is in its start.
class ImmediatelyFinishedLoopable : public Loopable {
 public:
  void Update(float) final {}
  bool IsFinished() const final { return true; }
};

}  // namespace Skills
