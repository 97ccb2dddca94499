using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Four bytes of a vertex: joint indices, or joint weights where 255 is 1.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Byte4(byte X, byte Y = 0, byte Z = 0, byte W = 0)
{
    public readonly byte this[int index] => index switch
    {
        0 => X,
        1 => Y,
        2 => Z,
        3 => W,
        _ => throw new ArgumentOutOfRangeException(nameof(index)),
    };
}
