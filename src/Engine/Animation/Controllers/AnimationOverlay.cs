namespace Engine;

/// <summary>A clip that a trigger plays once over the states, such as a blink. It moves only joints that they leave at rest.</summary>
/// <param name="Clip">Its index in the controller.</param>
/// <param name="Trigger">The parameter's index.</param>
internal readonly record struct AnimationOverlay(int Clip, int Trigger);
