using Brask.Client;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>Asks the server for a revive.</summary>
internal static class ReviveRequest
{
    /// <summary>What the simulation calls a revive that is paid with currency. The server knows it by an empty id.</summary>
    public const string PaidPotionId = "revive_potion_paid";

    public static void Send(CombatModeTypes mode, string? battleId, string potionId, Action<ResponseError?> callback)
    {
        // A developer's battle was not started by the server.
        if (string.IsNullOrEmpty(battleId))
        {
            callback(null);
            return;
        }

        ClientUtils.RunAsync(
            () => ServiceLocator.Require<BattleManager>().Revive(mode, battleId, potionId == PaidPotionId ? "" : potionId),
            (error, _) =>
            {
                if (error is { IsConnectionLost: true })
                    ClientErrorManager.ShowErrorMessage(error.message);
                callback(error);
            });
    }
}
