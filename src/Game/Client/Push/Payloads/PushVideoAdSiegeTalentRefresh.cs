/*
 * Reports a recharged talent to the siege manager by its id.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Client.SocketPush.Payloads;

/// <summary>A rewarded video has recharged an attack talent.</summary>
public sealed class PushVideoAdSiegeTalentRefresh() : SocketPushMessagePayload(SocketPushMessageType.PushVideoAdSiegeTalentRefresh)
{
    /// <summary>
    /// Stays empty if the message names no talent; the manager is called even so.
    /// </summary>
    public string TalentId { get; set; } = "";

    public override void ProcessPush() => ServiceLocator.Require<SiegeManager>().OnTalentRecharged(TalentId);
}
