namespace Engine;

/// <summary>A float on a particular object that a curve can animate.</summary>
internal abstract class AnimatableFloat
{
    public abstract float Value { get; set; }
}
