#pragma once

// Tells the engine of the game's layers, components and records.
void DefineGame();

// The same, and loads the first scene, which starts the rest.
void StartGame();
