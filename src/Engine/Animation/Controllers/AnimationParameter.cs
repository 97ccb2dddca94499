namespace Engine;

/// <summary>A value that drives transitions, blends or speeds. True is stored as 1.</summary>
internal sealed record AnimationParameter(string Name, float Start);
