namespace Engine;

/// <summary>Distances from the four sides, in UI units.</summary>
public readonly record struct Insets(float Left, float Top, float Right, float Bottom)
{
    public Insets(float all) : this(all, all, all, all)
    {
    }

    public bool IsEmpty => Left == 0 && Top == 0 && Right == 0 && Bottom == 0;
}
