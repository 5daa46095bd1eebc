#pragma once

// Makes the components known of the scenes from launch to the menu, and of those for developers.
void NameAppSceneComponents();
