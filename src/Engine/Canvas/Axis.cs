namespace Engine;

/// <summary>A direction of the interface; its number picks the component of a vector.</summary>
public enum Axis
{
    X, Y,
}
