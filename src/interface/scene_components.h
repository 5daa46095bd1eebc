#pragma once

// Makes the components and tuning records known that all layouts share.
void NameInterfaceSceneComponents();
