/*
 * Keeps the ids of borrowable heroes and their cooldowns. Fetching the ids and clearing a cooldown
 * both go through FetchSupport, whose reply replaces the two together.
 */
using Brask.Client;
using Brask.Client.Service;

namespace Brask.Sarvik.Managers;

// The heroes that the player may borrow for a battle.
public sealed partial class MercenaryManager
{
    /// <summary>Ids of clan mates and bots; null until fetched.</summary>
    public List<string>? SupportIds { get; private set; }

    /// <summary>
    /// Empty until the first reply. Each reply brings a new dictionary, so read it from here again
    /// instead of keeping a reference.
    /// </summary>
    public Dictionary<string, CooldownInfo> SupportIdCoolDownInfo { get; private set; } = [];

    public void GetSupportIds(Action<ResponseError?>? callback = null) => FetchSupport(() => Service.GetSupportIds(), "Error getting support IDs.", callback);

    public void ClearSupportCooldown(string supportId, Action<ResponseError?>? callback) =>
        FetchSupport(() => Service.ClearSupportCooldown(supportId), null, callback);

    private void FetchSupport(Func<Task<GetSupportMercenariesResponse?>> request, string? failureLog, Action<ResponseError?>? callback) =>
        ManagerRequests.Run(
            request, failureLog, reply => (SupportIds, SupportIdCoolDownInfo) = (reply.SupportIds, reply.Cooldowns), (error, _) => callback?.Invoke(error));
}
