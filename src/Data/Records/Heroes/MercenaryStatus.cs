using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A hero's status in the tower or arena. All times are server time, in UTC.</summary>
public sealed class MercenaryStatus
{
    /// <summary>The remaining health in percent. A rest heals when it ends: see <see cref="EndRest"/>.</summary>
    public int Hp { get; set; }

    /// <summary>Below 1 the hero can only recover.</summary>
    public int Energy { get; set; }

    [JsonConverter(typeof(MillisecondEpochConverter))] public DateTime RestUntil { get; set; }

    /// <summary>Until then the clan can't be asked for help again.</summary>
    [JsonConverter(typeof(MillisecondEpochConverter))] public DateTime HelpCooldown { get; set; }

    /// <summary>The player's request for help; empty without one.</summary>
    public string MsgId { get; set; } = "";

    public bool IsResting(DateTime now) => RestUntil > now;

    /// <summary>A resting hero can be made ready at once, for a price.</summary>
    public bool CanRecoverInstantly(DateTime now) => IsResting(now);

    public bool CanRecover(DateTime now) => !IsResting(now) && Energy < 1;

    public static int FullHealth => RecordContext.Current.Gamedata?.Constants.GetIntConstant("max_pod_health", 100) ?? 100;

    /// <summary>The share of the full health, in percent, below which a hero can be healed.</summary>
    public static int HealsBelow => RecordContext.Current.Gamedata?.Constants.GetIntConstant("min_pod_health_heal", 50) ?? 50;

    public bool CanHeal(DateTime now) => !IsResting(now) && Hp < HealsBelow;

    /// <summary>The clan can't be asked again yet. A new request may be known before its end is stored here.</summary>
    public bool IsCoolingDown(DateTime now) => HelpCooldown > now || RequestedHelp(now);

    /// <summary>The hero never rested.</summary>
    public bool IsRestUntilDefault() => RestUntil <= DateTime.UnixEpoch;

    public bool IsHelpCooldownDefault() => HelpCooldown <= DateTime.UnixEpoch;

    /// <summary>Heals a hero whose rest in the tower is over. Until then he keeps his wounds.</summary>
    public void EndRest(DateTime now)
    {
        if (!IsRestUntilDefault() && !IsResting(now))
            (Hp, RestUntil) = (FullHealth, default);
    }

    /// <returns>The end of the rest as a Unix timestamp, or 0. Callers subtract the current time.</returns>
    public double TimeToFullRecovery(DateTime now) => IsResting(now) ? (RestUntil - DateTime.UnixEpoch).TotalSeconds : 0;

    public void DecreaseRestUntil(int seconds) => RestUntil = RestUntil.AddSeconds(-seconds);

    public bool RequestedHelp(DateTime now) => HelpRequests.IsOpen(MsgId, now);

    public int GetHelpCount() => FindRequest()?.GetHelpCount() ?? 0;

    public int GetMaxHelp() => FindRequest()?.MaxHelps ?? 0;

    private HelpPayload? FindRequest() =>
        HelpRequests.Find(MsgId, GuildFeedItemPayloadType.AskPodHelp, GuildFeedItemPayloadType.AskColiseumHelp);
}
