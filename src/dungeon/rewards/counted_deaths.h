#pragma once

class Entity;

// Whether a death can leave something behind: neither the hero's side does, nor what lies about in a dungeon.
bool IsCountedDeath(const Entity& dead);
