namespace Brask.Sarvik.Managers;

public sealed class CompleteColiseumResult : CompleteBattleResult
{
    public int DeltaPoints;

    /// <summary>How many wins in a row this defeat has ended.</summary>
    public int LostStreak;
}
