#pragma once

#include <vector>

// Stretches of time, in seconds since a skill or a state began. Both ends belong to them.

class AcceptWindow {
 public:
  AcceptWindow(float startTime, float endTime) : start(startTime), end(endTime), originalStart(startTime) {}

  bool IsAccept(float time) const { return start <= time && time <= end; }

  float Start() const { return start; }
  float End() const { return end; }

  void StartSoonerBy(float value) { start -= value; }  // adds up
  void ReturnToOriginalValue() { start = originalStart; }

 private:
  float start;
  float end;
  float originalStart;
};

// When an attack may hand over to the next state.
class AttackStateWindow {
 public:
  AttackStateWindow(float start, float end) : aw(start, end) {}

  bool IsTransitionAvailable(float time) const { return aw.IsAccept(time); }

  float Start() const { return aw.Start(); }

  void StartSoonerBy(float value) { aw.StartSoonerBy(value); }
  void ReturnToOriginalValue() { aw.ReturnToOriginalValue(); }

 private:
  AcceptWindow aw;
};

class IgnoreWindow {
 public:
  IgnoreWindow(float startTime, float endTime) : start(startTime), end(endTime) {}

  bool IsIgnore(float time) const { return start <= time && time <= end; }

  float Start() const { return start; }
  float End() const { return end; }

 private:
  float start;
  float end;
};

// When which inputs count.
class InputAcceptWindow {
 public:
  enum class Input { Run, Dash, Jump, ComboAttack, Skill };

  InputAcceptWindow(const AcceptWindow& window, std::vector<Input> acceptedInputs);

  bool IsAccept(float time, Input input) const;

 private:
  AcceptWindow aw;
  std::vector<Input> inputs;
};
