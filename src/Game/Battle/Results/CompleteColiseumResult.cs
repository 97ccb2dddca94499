namespace Brask.Sarvik.Managers;

public sealed class CompleteColiseumResult : CompleteBattleResult
{
    public int DeltaPoints;
}
