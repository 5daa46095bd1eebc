#pragma once

// Makes the components known that the layouts over characters carry.
void NameCharacterSceneComponents();
