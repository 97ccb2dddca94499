namespace Engine;

/// <summary>A camera shake: its initial amplitude and its decay time.</summary>
public readonly record struct Shake(float Metres, float Seconds);
