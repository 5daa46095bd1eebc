/*
 * Reads the rows of skills and makes each skill's id. The id is not in the file: Prepare puts it
 * together from the name, the group and the level, so it has to run after those are read.
 */
#include "game_data/config/characters/skill_stats.h"

#include "engine/json/member_list.h"
#include "foundation/text/string_extension.h"

namespace JsonConfig::Model {

void SkillStats::Members(Engine::MemberList& members) {
  members("groupId", groupId);
  members("level", level);
  members("name", name);
  members("aetherGenerated", aetherGenerated);
  members("damageScale", damageScale);
}

void SkillStats::Prepare() {
  const std::vector<std::string> pieces = StringExtension::SplitOnDigitOrLetter(name);
  // The first piece is the category and the second the minor id; further pieces are ignored.
  if (pieces.size() < 2) {
    throw Engine::FormatException(fmt::format("'{}' is not a skill's category and minor id", name));
  }
  const auto category = ParseEnum<SkillCategory>(pieces[0]);
  // Undefined is a member of the enum, so it needs a test of its own after parsing.
  if (category == SkillCategory::Undefined) {
    throw Engine::Exception("Incorrect skill name or cannot parse skill category");
  }
  skillId.emplace(groupId, category, StringExtension::ToInt(pieces[1]), level);
}

void SkillResources::Members(Engine::MemberList& members) {
  SkillStats::Members(members);
  members("cooldown", cooldown);
  members("chargeReloadTime", chargeReloadTime);
  members("chargeCount", chargeCount);
  members("aetherRequired", aetherRequired);
}

void SkillStatsConfig::Members(Engine::MemberList& members) {
  members("skills", skills);
  members("resources", resources);
}

}  // namespace JsonConfig::Model
