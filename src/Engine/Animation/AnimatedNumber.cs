namespace Engine;

/// <summary>A number that clips move, and the mix of what they ask for in this frame.</summary>
internal sealed class AnimatedNumber(AnimatableFloat target)
{
    private readonly float rest = target.Value;
    private float sum;
    private float weight;

    public void Add(float value, float share)
    {
        sum += value * share;
        weight += share;
    }

    /// <summary>Clips that leave it alone let it be what it was before the first one.</summary>
    public void Apply()
    {
        target.Value = sum + rest * (1 - weight);
        Clear();
    }

    /// <summary>Lays the mix over what is shown already, as far as it weighs.</summary>
    public void ApplyOnTop()
    {
        if (weight > 0)
            target.Value = sum + target.Value * (1 - MathF.Min(weight, 1));
        Clear();
    }

    private void Clear() => (sum, weight) = (0, 0);
}
