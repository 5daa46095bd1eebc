#include "engine/ui/layout/anchors.h"

#include "engine/json/member_list.h"

namespace Engine {

void ListMembers(Anchor& anchor, MemberList& members) {
  members("relative", anchor.relative);
  members("absolute", anchor.absolute);
}

void Anchors::Members(MemberList& members) {
  members("left", left);
  members("right", right);
  members("bottom", bottom);
  members("top", top);
}

void Mapping<std::optional<Anchor>>::Read(const JsonValue& value, std::optional<Anchor>& member) {
  if (value.IsNull()) {
    member.reset();
  } else {
    Mapping<Anchor>::Read(value, member.emplace());
  }
}

void Mapping<std::optional<Anchor>>::Write(JsonWriter& writer, const std::optional<Anchor>& member) {
  if (member) {
    Mapping<Anchor>::Write(writer, *member);
  } else {
    writer.Null();
  }
}

}  // namespace Engine
