/*
 * Wraps a matrix in a class, so that holders of one reference share its value.
 */
using System.Numerics;

namespace Engine;

internal sealed class MatrixValue
{
    public Matrix4x4 Value;
}
