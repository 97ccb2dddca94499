namespace Engine;

/// <summary>A value that opens ways, blends clips or sets their speed. Truth counts as 1.</summary>
internal sealed record AnimationParameter(string Name, float Start);
