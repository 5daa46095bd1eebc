#pragma once

// Makes the components known that the models and the maps of a fight carry.
void NameEntitySceneComponents();
