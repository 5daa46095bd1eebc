#pragma once

// Between the frames in which designers count and seconds. Halves go to the even neighbour.
class FrameAndSecondsConverter {
 public:
  explicit constexpr FrameAndSecondsConverter(int framesPerSecond) : fps(framesPerSecond) {}

  float FramesToSeconds(int frame) const;
  float FloatFramesToSeconds(float frame) const;  // to three decimals
  int SecondsToFrames(float seconds) const;

  // What all of the game's timelines are written in.
  static const FrameAndSecondsConverter _30Fps;

 private:
  int fps;
};

inline constexpr FrameAndSecondsConverter FrameAndSecondsConverter::_30Fps{30};
