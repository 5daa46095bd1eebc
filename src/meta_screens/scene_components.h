#pragma once

// Makes the components of the screens between the fights known to template files.
void NameMetaSceneComponents();
