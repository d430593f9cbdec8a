#pragma once

namespace Engine::SolverMemory
{

// From now on the solver's small blocks are kept when it frees them, and handed out again: while bodies move, it frees
// and takes a node of its search tree in nearly every step. Call this before the solver has taken any memory.
void KeepFreedBlocks();

} // namespace Engine::SolverMemory
