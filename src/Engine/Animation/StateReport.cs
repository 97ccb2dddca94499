namespace Engine;

/// <summary>Reports that an animator entered, updated or exited a state.</summary>
public readonly record struct StateReport(Animator Animator, StateChange Change, StateInfo State);
