namespace Engine;

/// <summary>A UI axis. Its value is the index of the vector component.</summary>
public enum Axis
{
    X, Y,
}
