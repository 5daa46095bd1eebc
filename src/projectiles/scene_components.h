#pragma once

// The components that the models of projectiles may have.
void NameProjectileSceneComponents();
