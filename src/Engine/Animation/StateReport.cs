namespace Engine;

/// <summary>Tells what happens to a state of an animator.</summary>
public readonly record struct StateReport(Animator Animator, StateChange Change, StateInfo State);
