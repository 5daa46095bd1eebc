#pragma once

// Makes the components known that effects and monsters' models carry.
void NameSkillSceneComponents();
