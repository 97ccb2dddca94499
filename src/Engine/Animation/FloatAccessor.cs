namespace Engine;

/// <summary>Reads and writes one float in a value: the value itself, an axis or a colour channel.</summary>
internal sealed record FloatAccessor<T>(Func<T, float> Read, Func<T, float, T> Write);
