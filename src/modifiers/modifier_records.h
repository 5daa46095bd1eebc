#pragma once

namespace Modifiers {

// Makes known what data says of modifiers: the records of all kinds, the rules for one on top of another, and
// what is read of effects' templates. For when the game starts.
void NameRecords();

}  // namespace Modifiers
