namespace Engine;

/// <summary>A size request along one axis. Negative values mean unset.</summary>
/// <param name="Min">The size below which it never shrinks.</param>
/// <param name="Preferred">The size it gets if there is room.</param>
/// <param name="Flexible">Its share of the remaining space.</param>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible = 0)
{
    public static readonly LayoutSize None = new(-1, -1, -1);

    /// <summary>The component-wise max of two requests.</summary>
    public LayoutSize Max(in LayoutSize other) =>
        new(Math.Max(Min, other.Min), Math.Max(Preferred, other.Preferred), Math.Max(Flexible, other.Flexible));

    /// <summary>Replaces the values that are set in the other request.</summary>
    public LayoutSize Override(in LayoutSize other) => new(
        other.Min >= 0 ? other.Min : Min,
        other.Preferred >= 0 ? other.Preferred : Preferred,
        other.Flexible >= 0 ? other.Flexible : Flexible);

    /// <summary>Clamps negative values to zero and the preferred size to at least the min.</summary>
    public LayoutSize Sanitized()
    {
        float min = Math.Max(0, Min);
        return new(min, Math.Max(min, Preferred), Math.Max(0, Flexible));
    }
}
