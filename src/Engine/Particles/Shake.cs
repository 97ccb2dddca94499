namespace Engine;

/// <summary>How far an effect shakes the camera at first, and in which time that dies away.</summary>
public readonly record struct Shake(float Metres, float Seconds);
