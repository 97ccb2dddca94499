namespace Engine;

/// <summary>How long something would like to be along one axis. Below zero it has no opinion.</summary>
/// <param name="Min">It is never made shorter.</param>
/// <param name="Preferred">What it takes where there is room.</param>
/// <param name="Flexible">Its share of what is left then.</param>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible = 0)
{
    public static readonly LayoutSize None = new(-1, -1, -1);

    /// <summary>What an object wants whose components want different things: the greater counts.</summary>
    public LayoutSize Max(in LayoutSize other) =>
        new(Math.Max(Min, other.Min), Math.Max(Preferred, other.Preferred), Math.Max(Flexible, other.Flexible));

    /// <summary>This, except where the other has an opinion.</summary>
    public LayoutSize Override(in LayoutSize other) => new(
        other.Min >= 0 ? other.Min : Min,
        other.Preferred >= 0 ? other.Preferred : Preferred,
        other.Flexible >= 0 ? other.Flexible : Flexible);

    /// <summary>Without negative parts, and never preferring less than the least.</summary>
    public LayoutSize Sanitized()
    {
        float least = Math.Max(0, Min);
        return new(least, Math.Max(least, Preferred), Math.Max(0, Flexible));
    }
}
