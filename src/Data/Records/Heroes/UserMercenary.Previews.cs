using System.Globalization;
using Brask.Client.Gamedata;
using Brask.Simulation;

namespace Brask.Client.Model;

// Heroes that the player doesn't own: other players', enemies and codex entries.
public sealed partial class UserMercenary
{
    public static UserMercenary GetMercenaryPartyMember(PartyMemberInfo member) => new()
    {
        GID = member.GID,
        EvoId = member.Evo,
        Level = member.Level,
        Might = member.Might,
        Rarity = member.Rarity,
        IsPerfectEvo = member.IsPerfect,
        CustomName = member.Name,
    };

    public static UserMercenary GetMercenaryFromSim(SimMercenaryModle simHero) => new()
    {
        GID = simHero.GID,
        EvoId = simHero.EvoId,
        Level = simHero.Level,
        Rarity = simHero.Rarity,
        IsPerfectEvo = simHero.IsPerfectEvo,
        WeaponEnchantment = simHero.WeaponEnchantment is { } enchantment
            ? MercenaryWeaponEnchantment.GetMercenaryWeaponEnchantmentFromSim(enchantment)
            : null,
        EquippedTalismans = simHero.EquippedTalismans,
        Skills = simHero.Skills.ConvertAll(MercenarySkill.GetMercenarySkillFromSim),
    };

    public static UserMercenary GetMercenaryFromMercenaryData(MercenaryData row, int level) => new()
    {
        GID = row.ID,
        Level = level,
        EvoId = row.BaseEvoId,
        Rarity = row.MinRarity,
        Skills = GetFirstSkills(row),
    };

    /// <summary>Those of a new hero, all equipped. They count for the might.</summary>
    public static List<MercenarySkill> GetFirstSkills(MercenaryData row) => row.SkillIDs.ConvertAll(id => MercenarySkill.Create(id, equipped: true));

    /// <param name="reference">The hero's id, its rarity and its stars, divided by colons. With two entries, the second is the stars.</param>
    /// <returns>Null for an unknown hero.</returns>
    public static UserMercenary? GetMercenaryFromReference(string reference)
    {
        string[] entries = reference.Split(':');
        if (RecordContext.Current.Gamedata?.Mercenaries.GetMercenaryDataByID(entries[0]) is not { } row)
            return null;
        return new()
        {
            GID = row.ID,
            Level = 1,
            EvoId = entries.Length == 1 ? row.BaseEvoId : "evo_" + entries[Math.Min(2, entries.Length - 1)],
            Rarity = entries.Length > 2 && int.TryParse(entries[1], CultureInfo.InvariantCulture, out int rarity) ? rarity : row.MinRarity,
            Skills = GetFirstSkills(row),
        };
    }
}
