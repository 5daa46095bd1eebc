#pragma once

// Makes the small components known that any scene can use.
void NameFoundationSceneComponents();
