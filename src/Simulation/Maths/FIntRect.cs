namespace Brask.Simulation;

/// <summary>A rectangle given by a corner and a size. Its edges belong to it.</summary>
public struct FIntRect(FInt x, FInt y, FInt w, FInt h)
{
    public FInt X = x;
    public FInt Y = y;
    public FInt W = w;
    public FInt H = h;

    public FIntRect(int x, int y, int w, int h) : this((FInt)x, (FInt)y, (FInt)w, (FInt)h)
    {
    }

    public static FIntRect Create(FInt x, FInt y, FInt w, FInt h) => new(x, y, w, h);

    public readonly bool Contains(FIntVector2 point) =>
        X <= point.X && point.X <= X + W && Y <= point.Y && point.Y <= Y + H;
}
