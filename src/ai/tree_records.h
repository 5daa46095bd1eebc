#pragma once

namespace AISystem {

// Lets files name all that behaviour trees are made of. Once, when the program starts.
void NameTreeRecords();

}  // namespace AISystem
