namespace Engine;

/// <summary>Accumulates the weighted values that clips apply to one float in this frame.</summary>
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

    /// <summary>Applies the blend. Clips that don't animate this value contribute its original value.</summary>
    public void Apply()
    {
        target.Value = sum + rest * (1 - weight);
        Clear();
    }

    /// <summary>Blends over the current value by the accumulated weight.</summary>
    public void ApplyOnTop()
    {
        if (weight > 0)
            target.Value = sum + target.Value * (1 - MathF.Min(weight, 1));
        Clear();
    }

    private void Clear() => (sum, weight) = (0, 0);
}
