#include "engine/ui/pictures/atlas.h"

namespace Engine {

void Atlas::Entry::Members(MemberList& members) {
  members("name", name);
  members("area", area);
}

const Atlas::Entry* Atlas::Find(std::string_view spriteName) const {
  const auto isWanted = [&](const Entry& entry) { return entry.name == spriteName; };
  const auto found = std::find_if(sprites.begin(), sprites.end(), isWanted);
  return found == sprites.end() ? nullptr : &*found;
}

void Atlas::Members(MemberList& members) {
  members("name", name);
  members("sprites", sprites);
}

}  // namespace Engine
