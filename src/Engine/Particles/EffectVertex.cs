using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>A minimal world-space vertex, since effect meshes are rebuilt for every draw.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct EffectVertex
{
    public Vector3 Position;
    public Color32 Color;

    /// <summary>Packs a colour for <c>Make</c>.</summary>
    public static Vector128<int> Paint(Color32 color) => Vector128.Create(0, 0, 0, Unsafe.BitCast<Color32, int>(color));

    /// <summary>Writes position and colour as one vector, since there are thousands per frame.</summary>
    /// <param name="position">Its w must be 0.</param>
    public static EffectVertex Make(Vector4 position, Vector128<int> paint) =>
        Unsafe.BitCast<Vector128<int>, EffectVertex>(position.AsVector128().AsInt32() | paint);
}
