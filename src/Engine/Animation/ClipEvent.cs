namespace Engine;

/// <summary>Calls a <see cref="HandlerAttribute"/> method on the animated object when the clip passes this time.</summary>
public sealed record ClipEvent(float At, string Call, object? Constant = null);
