namespace Engine;

/// <summary>A transition to another state.</summary>
/// <param name="After">How much of a run must have passed, or the moment of the clip; both null for any time.</param>
/// <param name="Seconds">How long the two states overlap.</param>
/// <param name="Offset">Where the other state begins, as part of a run.</param>
internal sealed record Transition(AnimationState To, TransitionCondition[] Conditions, float? After, string? AfterMoment, float Seconds, float Offset);
