namespace Engine;

/// <summary>A point of a curve with the slopes, per unit of time, before and after it.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn, float SlopeOut);
