/*
 * Names the members of anchors for JSON: four optional edges, each a fraction of the target and a
 * distance in units.
 */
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

}  // namespace Engine
