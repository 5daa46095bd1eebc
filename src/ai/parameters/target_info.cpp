/*
 * Ties the settings for choosing targets and limiting sight to their names in the data, leading
 * underscores included.
 */
#include "ai/parameters/target_info.h"

#include "engine/json/member_list.h"

namespace AISystem {

void TargetInfo::Members(Engine::MemberList& members) {
  members("_group", group);
  members("_tag", tag);
}

void ViewRangeValue::Members(Engine::MemberList& members) {
  members("_checkViewRange", checkViewRange);
  members("_viewRange", viewRange);
}

}  // namespace AISystem
