/*
 * Reads an animation clip from JSON and turns its sparse keys into one value per frame. Clip::Read
 * checks the length first, because keys are checked against it and tracks are sampled over it. The
 * keys of a joint's place, turn or scale then become three curves, one per axis, which are closed
 * into a ring if the clip loops, smoothed, and evaluated frame by frame. Input that doesn't fit is
 * rejected at the JSON value concerned.
 */
#include "engine/animation/clip.h"

#include <array>
#include <charconv>

#include "engine/json/json.h"
#include "engine/math/curve.h"
#include "engine/math/rotation.h"

namespace Engine {
namespace {

// Ten minutes. It bounds memory too, since a keyed track stores a value for each frame.
constexpr int longestClip = 10 * 60 * Clip::FRAMES_PER_SECOND;

// The default length of 0 lies below the allowed minimum, so a clip that gives none is rejected in
// Clip::Read.
struct ClipRecord {
  int length = 0;
  bool loops = false;
};

ClipRecord ReadRecord(const JsonValue& description) {
  description.AllowOnly({"length", "loops", "joints"});
  ClipRecord record;
  if (const JsonValue* const length = description.Find("length")) record.length = length->Number<int>();
  if (const JsonValue* const loops = description.Find("loops")) record.loops = loops->Bool();
  return record;
}

// ---- one key ----

bool IsNumber(const JsonValue& value) {
  return value.Kind() == JsonKind::Integer || value.Kind() == JsonKind::Real;
}

glm::vec3 ReadAxes(const JsonValue& key, glm::vec3 axes) {
  MemberList members;
  ListMembers(axes, members);
  ReadMembers(key, members);
  return axes;
}

glm::vec3 ReadPlace(const JsonValue& key) { return ReadAxes(key, {0, 0, 0}); }

// A bare number turns about z alone: 90 becomes (0, 0, 90).
glm::vec3 ReadTurn(const JsonValue& key) {
  return IsNumber(key) ? glm::vec3(0, 0, key.Number<float>()) : ReadAxes(key, {0, 0, 0});
}

glm::vec3 ReadScale(const JsonValue& key) {
  return IsNumber(key) ? glm::vec3(key.Number<float>()) : ReadAxes(key, {1, 1, 1});
}

// The key's name is its frame. The whole text has to be a number, so "12a" fails although parsing
// gets as far as 12. A repeated frame fails too; Smooth would divide by the zero time between the
// two.
float ReadFrame(const JsonValue& key, const Curve& earlier, int length) {
  const std::string& text = key.Name();
  int frame = -1;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), frame);
  const bool isNumber = error == std::errc() && end == text.data() + text.size();
  const bool isNext = earlier.keys.empty() || static_cast<float>(frame) > earlier.keys.back().time;
  if (!isNumber || frame < 0 || frame > length || !isNext)
    key.Reject(fmt::format("a key at a frame from 0 to {}, in their order", length));
  return static_cast<float>(frame);
}

// ---- from keys to frames ----

// Rests where the value turns back, so that it never swings beyond its keys.
void Smooth(Curve& curve, bool loops) {
  std::vector<CurveKey>& keys = curve.keys;
  // Needs at least one key, or this would wrap around; ReadKeys returns early when there is none.
  const std::size_t last = keys.size() - 1;
  const auto slope = [&](std::size_t i) {
    return (keys[i + 1].value - keys[i].value) / (keys[i + 1].time - keys[i].time);
  };
  for (std::size_t i = 0; i <= last; ++i) {
    // In a loop, the segment before the first key is the last one, and the one after the last key
    // is the first. GoRound has made sure of two keys by then. Otherwise both ends rest.
    const float before = i > 0 ? slope(i - 1) : loops ? slope(last - 1) : 0;
    const float after = i < last ? slope(i) : loops ? slope(0) : 0;
    // The harmonic mean, which leans to the flatter side: slopes 1 and 3 give 1.5. Slopes of
    // opposite sign, or a flat one, give 0.
    const float tangent = before * after > 0 ? 2 * before * after / (before + after) : 0;
    keys[i].inTangent = keys[i].outTangent = tangent;
  }
}

// Repeats the first key one length later, so that the period is the clip's length. With keys at 5
// and 20 and a length of 30, the copy lies at 35, and frames 0 to 4 are taken from 30 to 34.
void GoRound(Curve& curve, int length) {
  const float end = curve.keys.front().time + static_cast<float>(length);
  if (curve.keys.back().time < end) curve.keys.push_back({end, curve.keys.front().value});
  curve.preWrapMode = curve.postWrapMode = WrapMode::Loop;
}

std::vector<glm::vec3> ReadKeys(const JsonValue& keys, glm::vec3 (*read)(const JsonValue&),
                                const ClipRecord& clip) {
  std::array<Curve, 3> axes;
  for (const JsonValue& key : keys.Members()) {
    const float frame = ReadFrame(key, axes[0], clip.length);
    const glm::vec3 value = read(key);
    for (int axis = 0; axis < 3; ++axis) axes[axis].keys.push_back({frame, value[axis]});
  }
  if (axes[0].keys.empty()) return {};
  for (Curve& axis : axes) {
    // Has to come before the smoothing, which needs the closing key for the slopes across the
    // seam.
    if (clip.loops) GoRound(axis, clip.length);
    Smooth(axis, clip.loops);
  }
  std::vector<glm::vec3> frames;
  // Both ends count: a length of 30 gives 31 values.
  for (int i = 0; i <= clip.length; ++i) {
    const auto frame = static_cast<float>(i);
    frames.emplace_back(axes[0].Evaluate(frame), axes[1].Evaluate(frame), axes[2].Evaluate(frame));
  }
  return frames;
}

// One rotation has two quaternions; neighbours take those that lie close together.
std::vector<glm::quat> TurnsFromDegrees(const std::vector<glm::vec3>& frames) {
  std::vector<glm::quat> turns;
  for (const glm::vec3& degrees : frames) {
    const glm::quat turn = RotationFromDegrees(degrees);
    // Compares with the turn as stored, perhaps negated itself, so the choice carries on along the
    // track.
    turns.push_back(!turns.empty() && glm::dot(turns.back(), turn) < 0 ? -turn : turn);
  }
  return turns;
}

ClipTrack ReadTrack(const JsonValue& joint, const ClipRecord& clip) {
  ClipTrack track;
  track.joint = joint.Name();
  for (const JsonValue& keys : joint.Members()) {
    if (keys.Name() == "place") {
      track.places = ReadKeys(keys, ReadPlace, clip);
    } else if (keys.Name() == "turn") {
      // Sampled in degrees and converted afterwards, so keys at 0 and 720 make two full rounds; as
      // quaternions they would be the same rotation.
      track.turns = TurnsFromDegrees(ReadKeys(keys, ReadTurn, clip));
    } else if (keys.Name() == "scale") {
      track.scales = ReadKeys(keys, ReadScale, clip);
    } else {
      keys.Reject("'place', 'turn' or 'scale'");
    }
  }
  return track;
}

}  // namespace

std::shared_ptr<Clip> Clip::Read(const std::string& content) {
  const JsonValue description = ParseJson(content, UnknownMembers::Reject);
  const ClipRecord record = ReadRecord(description);
  if (record.length < 1 || record.length > longestClip)
    description.Reject(fmt::format("a clip with a length from 1 to {} frames", longestClip));

  const std::shared_ptr<Clip> clip(new Clip);
  clip->frameCount = record.length;
  clip->loops = record.loops;
  if (const JsonValue* const joints = description.Find("joints")) {
    for (const JsonValue& joint : joints->Members()) clip->tracks.push_back(ReadTrack(joint, record));
  }
  return clip;
}

}  // namespace Engine
