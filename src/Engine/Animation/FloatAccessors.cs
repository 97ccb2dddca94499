/*
 * Gives code that works only in floats a way to read and write one number inside a typed value.
 * Find looks up a pair of functions by the value's type and a part name, and returns it as a plain
 * object because the type argument differs per entry; the caller casts it to the FloatAccessor of
 * that same type. Write returns the changed value with its other parts kept.
 */
using System.Numerics;

namespace Engine;

/// <summary>The table of float accessors, by value type and part name.</summary>
internal static class FloatAccessors
{
    /// <summary>
    /// Keys must be lower case, since Find lowers the part name before looking it up. Whole numbers
    /// are rounded with halves going to the even neighbour, so 2.5 is written as 2 and 3.5 as 4.
    /// </summary>
    private static readonly Dictionary<(Type, string), object> all = new()
    {
        [(typeof(float), "")] = new FloatAccessor<float>(whole => whole, (_, value) => value),
        [(typeof(int), "")] = new FloatAccessor<int>(whole => whole, (_, value) => (int)MathF.Round(value)),
        [(typeof(bool), "")] = new FloatAccessor<bool>(whole => whole ? 1 : 0, (_, value) => value >= 0.5f),
        [(typeof(Vector2), "x")] = new FloatAccessor<Vector2>(whole => whole.X, (whole, value) => whole with { X = value }),
        [(typeof(Vector2), "y")] = new FloatAccessor<Vector2>(whole => whole.Y, (whole, value) => whole with { Y = value }),
        [(typeof(Vector3), "x")] = new FloatAccessor<Vector3>(whole => whole.X, (whole, value) => whole with { X = value }),
        [(typeof(Vector3), "y")] = new FloatAccessor<Vector3>(whole => whole.Y, (whole, value) => whole with { Y = value }),
        [(typeof(Vector3), "z")] = new FloatAccessor<Vector3>(whole => whole.Z, (whole, value) => whole with { Z = value }),
        [(typeof(Color), "r")] = new FloatAccessor<Color>(whole => whole.R, (whole, value) => whole with { R = value }),
        [(typeof(Color), "g")] = new FloatAccessor<Color>(whole => whole.G, (whole, value) => whole with { G = value }),
        [(typeof(Color), "b")] = new FloatAccessor<Color>(whole => whole.B, (whole, value) => whole with { B = value }),
        [(typeof(Color), "a")] = new FloatAccessor<Color>(whole => whole.A, (whole, value) => whole with { A = value }),
    };

    public static object? Find(Type type, string part) => all.GetValueOrDefault((type, part.ToLowerInvariant()));
}
