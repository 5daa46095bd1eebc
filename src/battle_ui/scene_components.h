#pragma once

// Makes the components of the battle's layouts known to template files.
void NameBattleSceneComponents();
