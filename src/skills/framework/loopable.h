#pragma once

namespace Skills {

// Something that a skill has started and that goes on for a while: an effect, a dash, a camera move. It runs
// in its caster's time.
class Loopable {
 public:
  virtual ~Loopable() = default;

  virtual void Update(float dt) = 0;
  virtual void LateUpdate(float) {}
  virtual void Interrupt() {}  // puts back what it has changed
  virtual bool IsFinished() const = 0;
};

// For what takes effect at once.
class ImmediatelyFinishedLoopable final : public Loopable {
 public:
  void Update(float) override {}
  bool IsFinished() const override { return true; }
};

}  // namespace Skills
