namespace Engine;

/// <summary>A transition to another state.</summary>
/// <param name="After">
/// The exit time, normalized or as a named moment. If both are null, the transition may start at any time.
/// </param>
/// <param name="Seconds">How long the two states overlap.</param>
/// <param name="Offset">The normalized start time of the target state.</param>
internal sealed record Transition(AnimationState To, TransitionCondition[] Conditions, float? After, string? AfterMoment, float Seconds, float Offset);
