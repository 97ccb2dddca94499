namespace Engine;

/// <summary>One number within a value: the value itself, or an axis or colour channel of it.</summary>
internal sealed record FloatAccessor<T>(Func<T, float> Read, Func<T, float, T> Write);
