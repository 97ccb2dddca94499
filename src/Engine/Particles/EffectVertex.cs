using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>A corner in the world. Effects are made anew for every picture, so it carries no more than they need.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct EffectVertex
{
    public Vector3 Position;
    public Color32 Color;

    /// <summary>Ready to be laid into the corners that have it.</summary>
    public static Vector128<int> Paint(Color32 color) => Vector128.Create(0, 0, 0, Unsafe.BitCast<Color32, int>(color));

    /// <summary>Position and colour in one go, because there are thousands a frame.</summary>
    /// <param name="position">Its fourth part is 0.</param>
    public static EffectVertex Make(Vector4 position, Vector128<int> paint) =>
        Unsafe.BitCast<Vector128<int>, EffectVertex>(position.AsVector128().AsInt32() | paint);
}
