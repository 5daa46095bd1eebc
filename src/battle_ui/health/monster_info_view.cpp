/*
 * Looks for a boss while it has none, and then shows that one's name, its health in percent and a
 * bar of several layers. The tracker hands the health to the layered bar through a callback and
 * gets back how full the front layer is, which the trailing bar then aims at.
 */
#include "battle_ui/health/monster_info_view.h"

#include "characters/cache_template_args_component.h"
#include "dungeon/run/logic_interface.h"
#include "engine/scene/field_list.h"
#include "entity_world/components/entity_tag_component.h"
#include "entity_world/entities/entity_group.h"
#include "entity_world/promise_world.h"
#include "foundation/utils.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"

namespace {

bool IsBossWithHealth(const Entity& entity) {
  const auto* const tag = entity.GetComponent<EntityTagComponent>();
  return tag != nullptr && tag->IsBoss() && entity.HasComponent<HealthComponent>();
}

Entity* FindBoss(const PromiseWorld& world) {
  Entity* boss = nullptr;
  for (const std::string* const group : {&EntityGroup::GROUP_B, &EntityGroup::GROUP_C}) {
    // The visit goes on after a match, so the test for null keeps the first one; a boss in GROUP_B
    // thereby comes before one in GROUP_C.
    world.VisitEntitiesByGroup(*group, EntityType::Creature, [&boss](Entity* monster) {
      if (boss == nullptr && IsBossWithHealth(*monster)) boss = monster;
    });
  }
  return boss;
}

}  // namespace

void MonsterInfoView::Fields(Engine::FieldList& fields) {
  fields.Part("wg", wg);
  fields.Part("lb_name", lb_name);
  fields.Part("lb_percent", lb_percent);
  fields.Part("lb_step", lb_step);
  fields.Part("tweenDrop", tweenDrop);
  fields.Part("MultiBarView", MultiBarView);
}

void MonsterInfoView::Update() {
  if (!entityToControl && *Logic::instance != nullptr) {
    if (Entity* const boss = FindBoss((*Logic::instance)->World())) Show(*boss);
  }
  if (trackHpLogic) trackHpLogic->TrackHp();
}

void MonsterInfoView::Show(Entity& boss) {
  entityToControl = boss;
  wg->SetActive(true);
  const TemplateArgs& args = boss.Require<CacheTemplateArgsComponent>().TemplateArgs();
  lb_name->text = Utils::GetCharacterName(args.GetEntry(TemplateArgsName::CharacterId));
  const auto& stats = boss.Require<StatsComponent>().CharacterStats();
  // The number of layers must be known before Track, which at once draws full health through the
  // callback; with none, SetValue does nothing.
  MultiBarView->Init(stats.FindStats(StatsType::HealthBarCount)->BakedIntValue());

  trackHpLogic.emplace(lb_percent, tweenDrop, [layers = MultiBarView, label = lb_step](double health) {
    // SetValue comes first, for the step and the value read below are what it leaves behind.
    layers->SetValue(health);
    label->text = fmt::format("X{}", layers->GetCurrentStep());
    return layers->GetCurrentValue();
  });
  trackHpLogic->Track(boss);
}
