using Brask.Client.Model;
using Brask.Simulation;

namespace Brask.Sarvik.Managers;

/// <summary>The outcome of a battle as the result screens show it.</summary>
public class CompleteBattleResult
{
    public SimSystem.ResultTypes MatchResult;

    /// <summary>In seconds. Set for sieges and coliseum battles only.</summary>
    public int MatchDuration;
    public List<ProductDrop> Rewards = [];
    public bool FirstTimeComplete;
}
