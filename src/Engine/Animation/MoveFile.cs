namespace Engine;

/// <summary>The clips of one moves file.</summary>
internal sealed record MoveFile(IReadOnlyList<Clip> Clips);
