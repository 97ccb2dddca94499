using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Four small numbers of a vertex: its joints, or how much each of them moves it, 255 being all.</summary>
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
