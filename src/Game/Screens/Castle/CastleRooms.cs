using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What the screens show of a room: one of the player's own castle, or of the one that the player besieges.</summary>
public static class CastleRooms
{
    private const int ROOM_TALENT_SLOT = 1;

    private static ICastleEditManager Edits => ServiceLocator.Require<ICastleEditManager>();

    private static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    private static GamedataWrapper Gamedata => ServiceLocator.Require<IGamedataProvider>().Gamedata!;

    /// <param name="isLocal">The player's own castle, with all edits.</param>
    /// <returns>Null without an opponent.</returns>
    public static Castle? GetCastle(bool isLocal) => isLocal ? Edits.LocalCastle : Sieges.Siege?.OpponentCastle;

    /// <summary>Whether the crow has looked into this room of the opponent's castle.</summary>
    public static bool IsSpiedOn(CastleSectionData room) => Sieges.EspionagedSections?.Contains(room.ID) == true;

    /// <returns>Question marks for a room of the opponent that isn't spied on.</returns>
    public static string GetMightText(CastleSectionData room, bool isLocal) =>
        isLocal ? FormatMight(MightUtility.GetMight(room, Edits.LocalCastle, 0, null, null))
        : IsSpiedOn(room) && Sieges.Siege is { OpponentCastle: { } castle } siege
            ? FormatMight(MightUtility.GetMight(room, castle, siege.OpponentInfo?.Level ?? 0, siege.OpponentMercenaries, siege.OpponentTalismans))
        : Const.UNKNOWN_ROOM_MIGHT;

    public static string FormatMight(int might) => $"{Const.INLINE_ICON_MIGHT} {GameCurrency.FormatCurrencyValue(might)}";

    /// <summary>The might of the player's own castle, with all edits.</summary>
    public static int GetOwnMight() => MightUtility.GetMight(Edits.LocalCastle, 0, null, null);

    public static Sprite? LoadIcon(CastleSectionData room) =>
        UIPrefabsManager.LoadSpriteOrDefault(Const.CASTLE_SECTION_ICONS_DIR + room.Icon, Const.CASTLE_SECTION_DEFAULT_ICON);

    /// <returns>The room from inside; null for a room without such a picture.</returns>
    public static Sprite? LoadBackdrop(CastleSectionData room) =>
        UIPrefabsManager.UIPrefabExists(Const.CASTLE_ROOM_BACKDROP + room.ID) ? UIPrefabsManager.LoadSprite(Const.CASTLE_ROOM_BACKDROP + room.ID) : null;

    public static string GetLocationIcon(CastleSectionData room) =>
        room.Location == Const.CASTLE_SECTION_OUTDOOR_LOCATION ? Const.INLINE_ICON_LOCATION_OUTDOOR : Const.INLINE_ICON_LOCATION_INDOOR;

    public static List<CastleTalentSlotsData> GetDefenderSlots(CastleSectionData room) =>
        Gamedata.CastleTalentSlots.FindBySectionAndType(room.ID, Const.CASTLE_TALENT_SLOT_MERCENARY_TYPE);

    /// <summary>The keep holds leadership talents.</summary>
    public static List<CastleTalentSlotsData> GetTalentSlots(CastleSectionData room) =>
        Gamedata.CastleTalentSlots.FindBySectionAndType(room.ID, room.ID == Const.KEEP_LOCATION ? Const.LEADERSHIP_TALENT_SLOT : ROOM_TALENT_SLOT);

    /// <returns>The affinity that the castle's owner has chosen, else the room's own. In lower case.</returns>
    public static string GetAffinity(CastleSectionData room, Castle castle) =>
        castle.SectionStats.GetValueOrDefault(room.ID) is { AffinityOverride: { Length: > 0 } chosen } ? chosen : room.DefaultAffinity;

    /// <returns>What the room does for its defenders; null if it does nothing.</returns>
    public static CastlePerkData? FindPerk(CastleSectionData room) =>
        room.BattlePerks is [var perk, ..] ? Gamedata.CastlePerk.FindByPK(perk) : null;

    /// <returns>The level for which the player gets the slot's or talent's first requirement.</returns>
    public static int GetLevelRequirement(List<string> achievements) =>
        achievements is [var first, ..] ? Gamedata.Achievements.FindByPK(first)?.Counter ?? 0 : 0;

    /// <summary>Tells the player from which level on something is open.</summary>
    public static void ShowLockedCallout(int playerLevel) =>
        GlobalCalloutsController.ShowInMiddle(Texts.Localize("ID_FEATURE_LOCKED_CALLOUT", playerLevel));
}
