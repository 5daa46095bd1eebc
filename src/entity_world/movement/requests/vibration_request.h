#pragma once

#include "entity_world/movement/request.h"

// Shakes a character to the left and right.
class VibrationRequest final : public Request {
 public:
  struct Settings {
    float xAmplitude;          // units
    float duration;            // seconds
    int frequency;             // pulses a second
    bool shouldDecay = false;  // the pulses grow weaker,
    float decayConstant = 0;   // by this, per second
  };

  // What is shaken.
  class LocalPosition {
   public:
    virtual ~LocalPosition() = default;
    virtual void Set(const glm::vec2& offset) = 0;  // from where it rests, not from the last one
  };

  // The shake itself, for who shakes something else. Its owner ends it when it has completed: further updates
  // would go on with the pulses.
  class Vibration {
   public:
    // The first pulse happens at once. The position must outlast the shake.
    Vibration(LocalPosition& position, const Settings& vibrationSettings);

    void Update(float dt);
    bool Completed() const { return completed; }  // never once it was stopped
    glm::vec2 Offset() const { return localPos; }
    void Stop();

   private:
    float Amplitude() const;

    LocalPosition& pos;
    Settings settings;
    float elapsed = 0;
    float elapsedSinceLastVibration = 0;
    int vibrationCount = 0;
    glm::vec2 localPos{0, 0};
    bool completed = false;
    bool isStopped = false;
  };

  explicit VibrationRequest(const Settings& settings) : vibration(pos, settings) {}

  RequestType ShowRequestType() const override { return RequestType::Vibration; }
  void Update(float dt) override { vibration.Update(dt); }
  glm::vec2 Displacement(const MovementComponent&, float) override { return vibration.Offset(); }
  bool IsCompleted() const override { return vibration.Completed() || isAborted; }
  Reason CompleteReason() const override {
    return vibration.Completed() ? Reason::EndOfLifeCycle : Reason::Abort;
  }

 private:
  // The movement system moves the character.
  struct Pos final : LocalPosition {
    void Set(const glm::vec2&) override {}
  };

  Pos pos;
  Vibration vibration;
};
