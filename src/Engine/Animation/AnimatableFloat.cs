namespace Engine;

/// <summary>One number of a living thing that a curve moves.</summary>
internal abstract class AnimatableFloat
{
    public abstract float Value { get; set; }
}
