#pragma once

class Entity;

// By a blow that takes more than all its health, in the next frame.
void Kill(const Entity& victim);
