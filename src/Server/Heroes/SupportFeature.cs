/*
 * Lists the support heroes with their running cooldowns and lets the player pay to end one. Both
 * requests answer through List, and SupportHeroes keeps the rules.
 */
namespace Brask.Server;

/// <summary>The requests about <see cref="SupportHeroes"/>.</summary>
public sealed class SupportFeature : ServerFeature
{
    public override void LimitTimes(Player player) => SupportHeroes.LimitTimes(player);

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
        // Remove tells whether the cooldown is still running and hands it over in the same step,
        // so an unknown id costs nothing either. The price is worked out for the current time.
        if (SupportHeroes.RunningCooldowns(call.Player).Remove(supportId, out var cooldown))
            call.Player.Pay(ItemKeys.Premium, cooldown.GetPrice(call.Tables.Constants, call.NowSeconds));
        return List(call);
    }
}
