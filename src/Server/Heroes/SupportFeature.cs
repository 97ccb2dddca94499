namespace Brask.Server;

/// <summary>The requests about <see cref="SupportHeroes"/>.</summary>
public sealed class SupportFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        routes.Add("/user-mercenary/get-support-ids", List, storeAnswer: false);
        routes.Add("/user-mercenary/clear-support-cooldown", ClearCooldown);
    }

    private static GetSupportMercenariesResponse List(PlayerCall call) =>
        new() { SupportIds = SupportHeroes.ListIds(call.Player), Cooldowns = SupportHeroes.RunningCooldowns(call.Player) };

    /// <summary>A cooldown that has run out in the meantime costs nothing.</summary>
    private static GetSupportMercenariesResponse ClearCooldown(PlayerCall call, string supportId)
    {
        if (SupportHeroes.RunningCooldowns(call.Player).Remove(supportId))
            call.Player.Pay(ItemKeys.Premium, call.Tables.Constants.GetIntConstant("support_refresh_cost", 0));
        return List(call);
    }
}
