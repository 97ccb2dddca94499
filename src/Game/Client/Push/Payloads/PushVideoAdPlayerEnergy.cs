using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;

namespace Brask.Client.SocketPush.Payloads;

/// <summary>A rewarded video has refilled the battle energy.</summary>
public sealed class PushVideoAdPlayerEnergy() : SocketPushMessagePayload(SocketPushMessageType.PushVideoAdPlayerEnergy)
{
    /// <summary>The new time at which the energy is full, as in <see cref="UserStat._pveRecover"/>.</summary>
    public double EnergyValue { get; set; }

    public override void ProcessPush()
    {
        if (ServiceLocator.Require<IUserStatProvider>().UserStat is not { } stat)
            return;
        stat._pveRecover = EnergyValue;
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.USER_STATS_UPDATED);
    }
}
