namespace Brask.Pellam.ExecutorSystem;

/// <summary>Describes one action. The executor picks its handler by the exact class.</summary>
public record ExecutableData;
