/*
 * Adds two numbers to the shared battle outcome for sieges only.
 */
namespace Brask.Sarvik.Managers;

public sealed class CompleteSiegeResult : CompleteBattleResult
{
    public int DeltaInfluences;
    public int OpponentLevel;
}
