/*
 * Rates a castle from its rooms, and a room from its base, the player's defense rating and what
 * its slots hold. The castle overload picks the rooms open at the player's level and calls the
 * room overload for each; that one adds defenders and talents slot by slot. Defenders come from
 * the lists passed in or, without both, from the signed-in player's records.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;

namespace Brask.Sarvik;

// A castle is as strong as its rooms are on average.
public static partial class MightUtility
{
    private const int HERO_SLOT = 0;
    /// <summary>
    /// Slot types that hold a talent. A slot whose type is neither here nor HERO_SLOT adds nothing.
    /// </summary>
    private static readonly int[] talentSlots = [1, 3];

    private static int TalentLevelMight => RecordContext.Current.Gamedata?.Constants.GetIntConstant("siege_talent_might_mult", 0) ?? 0;

    /// <summary>
    /// Linear in the level: a base of 100 and a constant of 20 give 160 at level 3.
    /// </summary>
    public static int GetMight(CastleTalentData talent, int talentLevel) => talent.BaseMight + talentLevel * TalentLevelMight;

    /// <summary>
    /// A talent that isn't unlocked still counts with its base.
    /// </summary>
    public static int GetMight(CastleTalentData talent, Castle castle) =>
        castle.Talents.Unlocked.TryGetValue(talent.ID, out int level) ? GetMight(talent, level) : talent.BaseMight;

    /// <param name="playerLvl">Below 1, the signed-in player's.</param>
    /// <param name="equippedMercs">Another player's heroes. Without them and their talismans, the signed-in player's.</param>
    public static int GetMight(
        Castle castle, int playerLvl, List<UserMercenary>? equippedMercs, List<Talisman>? equippedTalismans)
    {
        int level = GetPlayerLevel(playerLvl);
        // Rooms above the player's level are left out, so they don't lower the average.
        var rooms = RecordContext.Current.Gamedata?.CastleSections.Items.FindAll(room => room.LevelRequirement <= level) ?? [];
        // Integer division drops the fraction: rooms of 500, 700 and 701 give 633. The check for
        // no rooms prevents a division by zero.
        return rooms.Count == 0 ? 0 : rooms.Sum(room => GetMight(room, castle, level, equippedMercs, equippedTalismans)) / rooms.Count;
    }

    /// <param name="playerLvl">Below 1, the signed-in player's.</param>
    /// <param name="equippedMercs">Another player's heroes. Without them and their talismans, the signed-in player's.</param>
    public static int GetMight(
        CastleSectionData room, Castle castle, int playerLvl, List<UserMercenary>? equippedMercs, List<Talisman>? equippedTalismans)
    {
        if (RecordContext.Current.Gamedata is not { } tables)
            return 0;
        // The rating is added to each room, so the castle's average contains it once in full.
        int might = room.BaseMight + (tables.PlayerExperience.FindByPK(GetPlayerLevel(playerLvl))?.DefenseRating ?? 0);
        foreach (var slot in tables.CastleTalentSlots.Items)
        {
            if (slot.Section != room.ID)
                continue;
            if (slot.Type == HERO_SLOT && castle.MercenaryIds.TryGetValue(slot.ID, out string? heroId))
                might += GetDefenderMight(heroId, equippedMercs, equippedTalismans);
            else if (talentSlots.Contains(slot.Type) && tables.CastleTalents.FindByPK(castle.Talents.FindEquipped(slot.ID)) is { } talent)
                might += GetMight(talent, castle);
        }
        return might;
    }

    private static int GetDefenderMight(string heroId, List<UserMercenary>? equippedMercs, List<Talisman>? equippedTalismans)
    {
        // One missing list is enough to fall back to the signed-in player for both hero and
        // talismans.
        bool isOwn = equippedMercs == null || equippedTalismans == null;
        var hero = isOwn
            ? RecordContext.Current.FindMercenary(heroId)
            : equippedMercs!.FindLast(defender => defender.ID == heroId);
        // A might already stored on the hero wins over calculating it.
        if (hero is { Might: >= 1 })
            return hero.Might;
        // Null makes GetMight look up what the own hero wears. Another player's hero gets a list,
        // perhaps empty, which prevents that lookup. An unknown hero gives 0.
        return GetMight(hero, isOwn ? null : equippedTalismans!.FindAll(talisman => talisman.EquippedOn == heroId));
    }

    private static int GetPlayerLevel(int playerLvl) =>
        playerLvl >= 1 ? playerLvl : RecordContext.Current.UserStat?.Level ?? 0;
}
