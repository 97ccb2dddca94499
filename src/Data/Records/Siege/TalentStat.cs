using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Sarvik.UI;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The state of a talent that besieges castles. All times are server time, in UTC.</summary>
public sealed class TalentStat
{
    /// <summary>The charges that are left.</summary>
    public int Charges { get; set; }

    /// <summary>The talent rests until then.</summary>
    [JsonConverter(typeof(SecondEpochConverter))] public DateTime Cooldown { get; set; }

    /// <summary>Until then the clan can't be asked for help again.</summary>
    [JsonConverter(typeof(SecondEpochConverter))] public DateTime HelpCooldown { get; set; }

    /// <summary>The player's request for help; empty without one.</summary>
    public string MsgId { get; set; } = "";

    public bool RequestedHelp(DateTime now) => HelpRequests.IsOpen(MsgId, now);

    public int GetHelpCount() => FindRequest()?.GetHelpCount() ?? 0;

    public int GetMaxHelp() => FindRequest()?.MaxHelps ?? 0;

    /// <summary>The talent never rested.</summary>
    public bool IsRestUntilDefault() => Cooldown <= DateTime.UnixEpoch;

    public bool IsHelpCooldownDefault() => HelpCooldown <= DateTime.UnixEpoch;

    public bool IsResting(DateTime now) => Cooldown > now;

    /// <summary>A resting talent can be made ready at once, for a price.</summary>
    public bool CanRecoverInstantly(DateTime now) => IsResting(now);

    /// <summary>The clan can't be asked again yet. A new request may be known before its end is stored here.</summary>
    public bool IsCoolingDown(DateTime now) => HelpCooldown > now || RequestedHelp(now);

    public bool CanRecover(DateTime now, string talentId) => IsResting(now) || Charges < (FindTalent(talentId)?.Charges ?? 0);

    /// <returns>The end of the rest as a Unix timestamp, or 0. Callers subtract the current time.</returns>
    public double TimeToFullRecovery(DateTime now) => IsResting(now) ? (Cooldown - DateTime.UnixEpoch).TotalSeconds : 0;

    public void DecreaseRestUntil(int deltaInSecond) => Cooldown = Cooldown.AddSeconds(-deltaInSecond);

    /// <returns>All charges for a talent that rests with all of them: that is what its recovery costs.</returns>
    public int GetMissingCharges(string talentId) =>
        FindTalent(talentId)?.Charges is { } all && Charges < all ? all - Charges : Charges;

    /// <returns>What the talent's recovery costs.</returns>
    public string BuildCostString(string talentId) =>
        GameCurrency.BuildCostString(FindTalent(talentId)?.RefreshCost, GetMissingCharges(talentId));

    private static AttackTalentData? FindTalent(string talentId) => RecordContext.Current.Gamedata?.AttackTalents.FindByPK(talentId);

    private HelpPayload? FindRequest() => HelpRequests.Find(MsgId, GuildFeedItemPayloadType.AskAttackTalentHelp);
}
