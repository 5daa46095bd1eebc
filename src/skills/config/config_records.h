#pragma once

namespace Skills {

// Makes the records known that skill files are made of. For when the game starts.
void NameConfigRecords();

}  // namespace Skills
