namespace Brask.Simulation;

/// <summary>A rectangle given by two corners.</summary>
public struct FIntRectAbs(FInt xmin, FInt ymin, FInt xmax, FInt ymax)
{
    public FInt Xmin = xmin;
    public FInt Ymin = ymin;
    public FInt Xmax = xmax;
    public FInt Ymax = ymax;

    /// <summary>The box of two points in any order.</summary>
    public static FIntRectAbs Create(FInt x1, FInt y1, FInt x2, FInt y2) => new(
        x1 < x2 ? x1 : x2,
        y1 < y2 ? y1 : y2,
        x1 < x2 ? x2 : x1,
        y1 < y2 ? y2 : y1);

    public static FIntRectAbs Create(FIntVector2 a, FIntVector2 b) => Create(a.X, a.Y, b.X, b.Y);
}
