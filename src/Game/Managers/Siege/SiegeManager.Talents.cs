using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using static Brask.Events.GameEventsConstants;

namespace Brask.Sarvik.Managers;

// The attack talents: the slots for the next siege, the charges and espionage.
public sealed partial class SiegeManager
{
    /// <summary>Talent ids by attack slot, kept in memory only.</summary>
    public Dictionary<int, string> EquippedTalents { get; } = [];

    /// <summary>Does not check <see cref="CanEquipAttackTalent"/>; the screens ask first.</summary>
    public void EquipAttackTalent(int slot, string talentId)
    {
        EquippedTalents[slot] = talentId;
        GameEventsManager.Instance.BroadcastMessage(ON_ATTACK_TALENTS_UPDATED);
    }

    public void RemoveAttackTalent(int slot)
    {
        EquippedTalents.Remove(slot);
        GameEventsManager.Instance.BroadcastMessage(ON_ATTACK_TALENTS_UPDATED);
    }

    public bool IsAttackTalentEquipped(string talentId) => EquippedTalents.ContainsValue(talentId);

    public bool IsAttackTalentEquippedInSlot(int slot, string talentId) => EquippedTalents.GetValueOrDefault(slot) == talentId;

    public int GetNumberOfTimeTalentIsEquipped(string talentId) => EquippedTalents.Values.Count(id => id == talentId);

    /// <summary>A talent fits as many slots as it has charges.</summary>
    public bool CanEquipAttackTalent(string talentId) => GetNumberOfTimeTalentIsEquipped(talentId) < GetCharges(talentId);

    /// <returns>Those that can be used now: none while the talent rests.</returns>
    public int GetCharges(string talentId) => FindTalentStat(talentId) is not { } stat
        ? ServiceLocator.Require<IGamedataProvider>().Gamedata?.AttackTalents.FindByPK(talentId)?.Charges ?? 0
        : stat.IsResting(Time.GetUTCDateTime()) ? 0 : stat.Charges;

    /// <returns>Null for a talent that has all its charges, and while no siege is held.</returns>
    public TalentStat? FindTalentStat(string talentId) => Siege?.TalentStats.GetValueOrDefault(talentId);

    public void SetMercenaryStatusMessageId(string talentId, string messageId)
    {
        answers.Changed();
        FindTalentStat(talentId)?.MsgId = messageId;
    }

    public void SetMercenaryStatusHelpCooldown(string talentId, DateTime cooldown)
    {
        answers.Changed();
        FindTalentStat(talentId)?.HelpCooldown = cooldown;
    }

    /// <summary>The server tells that a talent has all its charges again.</summary>
    public void OnTalentRecharged(string talentId)
    {
        if (Siege == null)
            return;
        answers.Changed();
        Siege.TalentStats.Remove(talentId);
        GameEventsManager.Instance.BroadcastMessage(ON_SIEGE_TALENTS_UPDATED);
        // This one redraws the talents' cards.
        GameEventsManager.Instance.BroadcastMessage(ON_ATTACK_TALENTS_UPDATED);
    }

    /// <summary>Buys the missing charges. The opponent stays: the player may have found him meanwhile.</summary>
    public void RechargeTalent(string id, Action<ResponseError?, Siege?>? callback) => ManagerRequests.Change(
        answers,
        () => Service.RechargeTalent(id),
        "Error recharging talent",
        siege =>
        {
            Siege ??= siege;
            Siege.TalentStats = siege.TalentStats;
            GameEventsManager.Instance.BroadcastMessage(ON_ATTACK_TALENT_RECHARGED);
        },
        callback);

    public void UseEspionage(string id, Action<ResponseError?, EspionageResult?>? callback) =>
        ManagerRequests.Run(() => Service.UseEspionage(id), "Error using attack talent", StoreEspionage, callback);

    /// <summary>A clan mate's help has shortened a rest. Only the server knows by how much.</summary>
    private void RefreshAfterHelp(AskAttackTalentHelpPayload? help)
    {
        if (help?.GetHelpCount() > 0 && FindTalentStat(help.TalentId)?.IsResting(Time.GetUTCDateTime()) == true)
            ManagerRequests.Replace(answers, Service.CreateEmptySiege, "Error getting the attack talents' rests", StoreTalentStats, null);
    }

    /// <summary>Keeps the opponent.</summary>
    private void StoreTalentStats(CreateEmptySiegeResponse reply)
    {
        if (Siege == null)
            return;
        Siege.TalentStats = reply.EmptySiege.TalentStats;
        GameEventsManager.Instance.BroadcastMessage(ON_ATTACK_TALENTS_UPDATED);
    }

    private void StoreEspionage(EspionageResult result)
    {
        if (result.UpdatedSiege == null)
            return;
        Siege = result.UpdatedSiege;
        EspionagedSiege = result.UpdatedSiege;
        EspionagedSections = result.Sections;
        GameEventsManager.Instance.BroadcastMessage(SIEGE_UPDATED_EVENT_ID);
    }
}
