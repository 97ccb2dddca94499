namespace Engine;

/// <summary>A curve key with its incoming and outgoing slopes.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn, float SlopeOut);
