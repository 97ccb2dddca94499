/*
 * Names the corners where a Grid can place its first child.
 */
namespace Engine;

public enum Corner
{
    TopLeft, TopRight, BottomLeft, BottomRight,
}
