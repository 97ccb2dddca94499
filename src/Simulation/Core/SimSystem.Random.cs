namespace Brask.Simulation;

public sealed partial class SimSystem
{
    /// <summary>Draws a number from 0 to 100.</summary>
    public int GetRandomPercent() => Random.Next(101);

    public int GetRandomSign() => Random.Next(2) != 0 ? -1 : 1;

    /// <summary>A point in one of the four quarters, seven tenths of the range away along the axes together.</summary>
    public FIntVector2 GetRandomPosInOuterRange(FIntVector2 pos, int range)
    {
        var reach = (FInt)range * 70 / 100;
        int percent = GetRandomPercent();
        int signX = GetRandomSign();
        int signY = GetRandomSign();
        return new(
            pos.X + reach * FInt.Create((long)percent) / FInt.Create(signX * 100L),
            pos.Y + reach * FInt.Create(100L - percent) / FInt.Create(signY * 100L));
    }
}
