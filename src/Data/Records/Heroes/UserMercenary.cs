using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Simulation;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A hero that the player owns, or one that is shown as a preview and has no id.</summary>
public sealed partial class UserMercenary : SimMercenaryModle, iCopyable<UserMercenary>, IMercenarySortable
{
    private MercenaryData? _mercenaryData;

    [JsonProperty("xp")] public int Xp { get; set; }

    /// <summary>As the server computed it last; 0 when it didn't.</summary>
    [JsonProperty("might")] public int Might { get; set; }

    /// <summary>Hides the base class's skills, which <see cref="ToModel"/> fills.</summary>
    [JsonProperty("skills")] public new List<MercenarySkill> Skills { get; set; } = [];

    /// <summary>Hides the base class's enchantment, which <see cref="ToModel"/> fills.</summary>
    [JsonProperty("weapon_enchantment")] public new MercenaryWeaponEnchantment? WeaponEnchantment { get; set; }

    /// <summary>When the player got the hero.</summary>
    [JsonConverter(typeof(MillisecondEpochConverter))] public DateTime Created { get; set; }

    /// <summary>True while a change has not been sent to the server.</summary>
    [JsonIgnore] public bool HasChanged { get; set; }

    /// <summary>While one is still to come, the server may not know the lock, the skill and the name.</summary>
    [JsonIgnore] public AnswerOrder Answers { get; } = new();

    /// <summary>1 for an awakened hero, otherwise 0.</summary>
    [JsonIgnore] public int Awakening => GetGameData() is { IsAwakened: true } ? 1 : 0;

    public UserMercenary GetUserMercenary() => this;

    /// <summary>
    /// Keeps the values that the server doesn't send in every response: might, name and creation date. A lock and a choice
    /// of skill that it doesn't know yet stay too.
    /// </summary>
    public void Copy(UserMercenary newMercenary)
    {
        var (isLocked, chosenSkill) = (Locked, Skills.Find(skill => skill.Equipped)?.Id);
        ID = newMercenary.ID;
        GID = newMercenary.GID;
        EvoId = newMercenary.EvoId;
        Level = newMercenary.Level;
        Rarity = newMercenary.Rarity;
        Xp = newMercenary.Xp;
        IsPerfectEvo = newMercenary.IsPerfectEvo;
        Skills = newMercenary.Skills;
        EquippedTalismans = newMercenary.EquippedTalismans;
        WeaponEnchantment = newMercenary.WeaponEnchantment;
        _locked = newMercenary._locked;
        if (!HasChanged && !Answers.IsWaiting)
            return;
        Locked = isLocked;
        if (Skills.Exists(skill => skill.Id == chosenSkill))
            Skills.ForEach(skill => skill.Equipped = skill.Id == chosenSkill);
    }

    /// <returns>The hero's game data row.</returns>
    public MercenaryData? GetGameData()
    {
        if (_mercenaryData?.ID == GID)
            return _mercenaryData;
        if (RecordContext.Current.Gamedata is { } tables)
            return _mercenaryData = tables.Mercenaries.GetMercenaryDataByID(GID);
        LogManager.LogError("UserMercenary GetGameData is null");
        return null;
    }

    /// <returns>1 without a known evolution.</returns>
    public int GetEvoLevel() => RecordContext.Current.Gamedata?.Evolution.FindByPK(EvoId)?.Level ?? 1;

    public bool HasEquippedTalismans() => EquippedTalismans.Exists(id => !string.IsNullOrEmpty(id));

    /// <summary>Level 1 each, the first one equipped.</summary>
    public void CreateSkills(List<string> skillIds) => Skills = [.. skillIds.Select((id, index) => MercenarySkill.Create(id, index == 0))];
}
