/*
 * Keeps JSON until somebody asks for it with a type. Mapping's Read stores either the lines or a
 * copy of the value, together with the resource's path; Visit later parses the lines if need be,
 * and wraps whatever fails in an exception that names the source.
 */
#include "engine/resources/embedded_json.h"

#include "engine/resources/resources.h"

namespace Engine {
namespace {

// An empty array passes too and then counts as no JSON at all; one item that isn't text makes the
// whole array plain JSON.
bool IsListOfLines(const JsonValue& value) {
  if (value.Kind() != JsonKind::Array) return false;
  const auto isText = [](const JsonValue& item) { return item.Kind() == JsonKind::Text; };
  return std::all_of(value.Items().begin(), value.Items().end(), isText);
}

}  // namespace

void EmbeddedJson::Visit(const std::function<void(const JsonValue& top)>& read) const {
  try {
    if (json != nullptr) return read(*json);
    read(ParseJson(fmt::format("{}", fmt::join(lines, ""))));
  } catch (...) {
    const std::exception_ptr cause = std::current_exception();
    throw JsonException(
        fmt::format("{}{} is broken: {}", json == nullptr ? "JSON in lines of text" : "JSON",
                    file.empty() ? "" : fmt::format(" in resource '{}'", file), Describe(cause).message),
        cause);
  }
}

void Mapping<EmbeddedJson>::Read(const JsonValue& value, EmbeddedJson& member) {
  EmbeddedJson read;
  if (IsListOfLines(value)) {
    read.lines = ReadJson<std::vector<std::string>>(value);
  } else if (!value.IsNull()) {
    read.json = std::make_shared<JsonValue>(value);
  }
  // The path is known only while the resource is being read, so it is kept now for later failures.
  if (ApplicationPart<Resources>::Exists()) read.file = Resources::Current().PathBeingRead();
  member = std::move(read);
}

void Mapping<EmbeddedJson>::Write(JsonWriter& writer, const EmbeddedJson& member) {
  if (member.json != nullptr) throw NotSupportedException("Only JSON in lines of text can be written");
  WriteValue(writer, member.lines);
}

}  // namespace Engine
