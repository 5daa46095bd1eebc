#pragma once

// Makes known what the files of maps name, when the game starts.
void NameDungeonSceneComponents();
