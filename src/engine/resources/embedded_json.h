#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/json/json.h"

namespace Engine {

// JSON that a data file holds for somebody who reads it later and knows its type. It stands there as it is,
// or as a list of lines of text, which are joined without anything between them:
//   "events": [{"events": []}]
//   "events": ["[{'events':", " []}]"]
class EmbeddedJson {
 public:
  EmbeddedJson() = default;
  explicit EmbeddedJson(std::vector<std::string> textLines) : lines(std::move(textLines)) {}

  bool IsEmpty() const { return json == nullptr && lines.empty(); }

  // A new value with every call; without any JSON one with its defaults. Failures name the file, and the
  // place in it unless the JSON stands in lines of text.
  template <class T>
  T Read() const {
    T value{};
    if (!IsEmpty()) Visit([&](const JsonValue& top) { Mapping<T>::Read(top, value); });
    return value;
  }

 private:
  friend struct Mapping<EmbeddedJson>;

  void Visit(const std::function<void(const JsonValue& top)>& read) const;

  std::vector<std::string> lines;
  std::shared_ptr<const JsonValue> json;
  std::string file;  // the path of its resource, if it came from one
};

template <>
struct Mapping<EmbeddedJson> {
  static void Read(const JsonValue& value, EmbeddedJson& member);
  static void Write(JsonWriter& writer, const EmbeddedJson& member);  // only lines of text can be written
  static void Copy(const EmbeddedJson& from, EmbeddedJson& to) { to = from; }
};

}  // namespace Engine
