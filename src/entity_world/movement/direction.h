#pragma once

// The horizontal ones are the sign of x.
enum class Direction { Left = -1, Right = 1, Up = 2, Down = -2 };
