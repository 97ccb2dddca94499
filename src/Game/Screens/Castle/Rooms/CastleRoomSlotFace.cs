/*
 * Turns a slot's state into the groups, icon and text that a place shows. Everything is set on
 * each call, so a reused cell keeps nothing from its last slot.
 */
using Brask.Client.Gamedata;
using Engine;
using static Brask.Sarvik.UI.TalentSlotConfig;

namespace Brask.Sarvik.UI;

/// <summary>What every place in a room shows of its state.</summary>
public sealed class CastleRoomSlotFace : UIComponentBase
{
    private const string LOCKED_ICON = Const.MISCELLANEOUS_ICONS_DIR + "icon_locked";
    private const string UNLOCKED_ICON = Const.MISCELLANEOUS_ICONS_DIR + "icon_unlocked";

    [Stored] private ButtonBaseController Button = null!;

    [Stored] private SceneObject Ground = null!;

    /// <summary>Who or what is there.</summary>
    [Stored] private SceneObject Content = null!;
    [Stored] private SceneObject EmptyGroup = null!;
    [Stored] private SceneObject UnknownGroup = null!;
    [Stored] private SceneObject LockedGroup = null!;
    [Stored] private Image LockedIcon = null!;
    [Stored] private Label LockedText = null!;

    public void Show(CastleTalentSlotsData slot, SlotState state, bool isInteractible)
    {
        Button.Interactable = isInteractible;
        Content.Active = state == SlotState.Equipped;
        // The ground is the opposite of the content: it shows for every state but Equipped.
        Ground.Active = !Content.Active;
        // The sign for an empty place appears only where the player can fill it. The opponent's
        // empty place shows just the ground.
        EmptyGroup.Active = state == SlotState.Empty && isInteractible;
        UnknownGroup.Active = state == SlotState.Hidden;
        // Locked and for sale share one group and differ only in icon and text.
        LockedGroup.Active = state is SlotState.Locked or SlotState.Buy;
        LockedIcon.Sprite = UIPrefabsManager.LoadSprite(state == SlotState.Buy ? UNLOCKED_ICON : LOCKED_ICON);
        // A slot for sale with a cost of 500 shows the price of 500. The other states get the
        // level text, which is seen only when the slot is locked.
        LockedText.Text = state == SlotState.Buy
            ? GameCurrency.FormatPrice(GameCurrency.Type.Soft, slot.Cost)
            : LocalizeText("ID_CASTLE_MANAGEMENT_ROOM_UNLOCK_FORMAT", CastleRooms.GetLevelRequirement(slot.AchievementRequirements));
    }
}
