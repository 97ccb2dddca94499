/*
 * Adds a lock and a count of unfilled slots to a room of the player's own castle. Init sets both
 * from the config, and a tap on a locked room tells the required level instead of opening it.
 * GetMissing counts defender and talent slots separately and joins the two texts.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A room of the player's own castle: also shows whether it is locked, and how many places in it are still free.</summary>
public sealed class CastleOverviewDefenseRoomWidget : CastleOverviewRoomWidget
{
    [Stored] private SceneObject LockedGroup = null!;
    [Stored] private Label LockedText = null!;
    [Stored] private SceneObject MissingGroup = null!;
    [Stored] private Label MissingText = null!;

    private static IAchievementProvider Achievements => ServiceLocator.Require<IAchievementProvider>();

    public override void Init(Config config)
    {
        base.Init(config);
        Darken(config.IsLocked ? LOCKED_SHADE : 0);
        LockedGroup.Active = config.IsLocked;
        LockedText.Text = config.IsLocked ? LocalizeText("ID_CASTLE_MANAGEMENT_ROOM_UNLOCK_FORMAT", Room.LevelRequirement) : "";
        MissingText.Text = config.IsLocked ? "" : GetMissing();
        // Hidden when nothing is missing, as the text is then empty, and also when the config
        // doesn't ask for extra info.
        MissingGroup.Active = config.ShowExtraInfo && MissingText.Text.Length > 0;
    }

    public override void Onclick()
    {
        if (RoomConfig.IsLocked)
            CastleRooms.ShowLockedCallout(Room.LevelRequirement);
        else
            base.Onclick();
    }

    private string GetMissing()
    {
        var castle = CastleRooms.GetCastle(isLocal: true)!;
        // Defenders are keyed by slot id, so a key means a filled slot; talents have to be
        // searched for the slot.
        return GetMissing(Const.INLINE_ICON_DEFENDER, CastleRooms.GetDefenderSlots(Room), castle.MercenaryIds.ContainsKey)
            + GetMissing(Const.INLINE_ICON_TALENT, CastleRooms.GetTalentSlots(Room), slot => castle.Talents.FindEquipped(slot) != null);
    }

    // A slot that the player could buy counts as free.
    private string GetMissing(string icon, List<CastleTalentSlotsData> slots, Func<int, bool> isFilled)
    {
        // Slots with an unmet requirement are left out, and one without requirements counts as
        // available. With three slots, two available and one filled, the text gets 1 and 2; with
        // both filled, or none available, it is empty.
        var available = slots.FindAll(slot => slot.AchievementRequirements.TrueForAll(Achievements.IsAchievementUnlocked));
        int filled = available.Count(slot => isFilled(slot.ID));
        return filled < available.Count ? LocalizeText("ID_CASTLE_MANAGEMENT_EMPTY_ROOM_FORMAT", icon, filled, available.Count) : "";
    }
}
