namespace Brask.Server;

/// <summary>What one kind of battle costs and brings.</summary>
internal interface IBattleRules
{
    /// <summary>Checks the request, charges the player and notes in <paramref name="battle"/> what the completion needs.</summary>
    StartBattleResponsePayload Start(Player player, BattleRequest request, OpenBattle battle);

    /// <param name="rewards">Receives what was granted.</param>
    CompleteBattleResponsePayload Complete(Player player, OpenBattle battle, BattleReport report, List<ProductDrop> rewards);

    /// <summary>The battle will never be completed. By default it has only cost its price.</summary>
    void Abandon(Player player, OpenBattle battle)
    {
    }
}
