#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/animation/clip.h"

namespace Engine {

// An authored field: clips by the names that they are played under, in the order of the file.
//   { "Idle": "Clips/Human/Idle", "Attack1": "Clips/Knight/Slash" }
// A copy of another template keeps that one's clips and lists only its own.
class NamedClips {
 public:
  using key_type = std::string;
  using mapped_type = std::shared_ptr<Clip>;

  mapped_type& operator[](const std::string& name) {
    for (auto& [known, clip] : clips) {
      if (known == name) return clip;
    }
    return clips.emplace_back(name, nullptr).second;
  }
  mapped_type Find(std::string_view name) const {
    for (const auto& [known, clip] : clips) {
      if (known == name) return clip;
    }
    return nullptr;
  }
  auto begin() const { return clips.begin(); }
  auto end() const { return clips.end(); }

 private:
  std::vector<std::pair<std::string, mapped_type>> clips;
};

template <>
struct Mapping<NamedClips> {
  using ClipMapping = Mapping<NamedClips::mapped_type>;

  static void Read(const JsonValue& value, NamedClips& member) {
    NamedClips all = member;
    for (const JsonValue& clip : value.Members()) ClipMapping::Read(clip, all[clip.Name()]);
    member = std::move(all);
  }
  static void Write(JsonWriter& writer, const NamedClips& member) {
    for (const auto& [name, clip] : member) ClipMapping::Write(writer, clip);
  }
  static void Copy(const NamedClips& from, NamedClips& to) { to = from; }
};

}  // namespace Engine
