/*
 * Lets the player choose a room's affinity by button, or shows the opponent's as a single icon.
 * Init picks one of the two displays and loads buttons only for the player's castle; ShowAffinity
 * then reads the current value from the castle. A tap changes the local castle first and, outside
 * the advance view, saves it while the blocker holds off further taps. The marks on the buttons
 * move only with the next ShowAffinity, which Init and Refresh call.
 */
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The affinity of a room: a choice on the player's own castle, on the opponent's what the crow has seen.</summary>
public sealed class CastleOverviewRoomAffinitySelectionWidget : UIComponentBase
{
    private const string AFFINITY_BUTTON = Const.CASTLE_ROOM_AFFINITIY_DIR + "AffinityBtn_";
    private const string UNKNOWN_AFFINITY = "?";

    [Stored] private CharacterCardIconWidget SiegeAffinityIcon = null!;
    [Stored] private SceneObject AffinityContainer = null!;

    /// <summary>Catches the taps while a choice is being saved.</summary>
    [Stored] private SceneObject ClickBlocker = null!;

    /// <summary>
    /// Keyed by the names in the game constant. Filled once and kept when Init brings another room.
    /// </summary>
    private readonly Dictionary<string, CastleOverviewRoomAffinityWidget> affinityWidgets = [];
    private CastleSectionData room = new();
    private bool isLocal;

    private static ICastleEditManager Edits => ServiceLocator.Require<ICastleEditManager>();

    public void Init(CastleSectionData room, bool isLocal)
    {
        (this.room, this.isLocal) = (room, isLocal);
        SiegeAffinityIcon.SafeSetActive(!isLocal);
        AffinityContainer.Active = isLocal;
        if (isLocal)
            LoadWidgets();
        ShowAffinity();
    }

    public void Refresh()
    {
        ShowAffinity();
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.WINDOW_CASTLE_TALENTS_INITIALIZED);
    }

    private void LoadWidgets()
    {
        // Buttons are made for the affinities of all rooms, so a later room only has to switch
        // them on or off.
        if (affinityWidgets.Count == 0)
            CreateButtons();
        foreach (var (affinity, button) in affinityWidgets)
            button.Object.Active = room.AvailableAffinities.Contains(affinity);
    }

    private void CreateButtons()
    {
        foreach (string affinity in Gamedata.Constants.GetStringListConstant(Const.EXISTING_ROOM_AFFINITIES) ?? [])
        {
            // An affinity whose button can't be loaded is left out, and the others still appear.
            if (UIPrefabsManager.Load<CastleOverviewRoomAffinityWidget>(AFFINITY_BUTTON + affinity) is not { } button)
                continue;
            button.Object.Name = affinity;
            button.Object.SetParent(AffinityContainer);
            button.Init(WidgetClicked);
            affinityWidgets[affinity] = button;
        }
    }

    private void ShowAffinity()
    {
        // Without a castle the affinity is null, which leaves each button unselected and the icon
        // unknown.
        string? affinity = CastleRooms.GetCastle(isLocal) is { } castle ? CastleRooms.GetAffinity(room, castle) : null;
        foreach (var button in affinityWidgets.Values)
            button.SetState(affinity);
        // The question mark stands both for a room not spied on and for one without an affinity.
        SiegeAffinityIcon.SetIconLabel(affinity != null && CastleRooms.IsSpiedOn(room) ? AffinityInfoWidget.GetIconStringForAffinity(affinity) : UNKNOWN_AFFINITY);
    }

    private void WidgetClicked(string affinity)
    {
        // The list of all rooms has those too that the player can't change yet.
        if (ServiceLocator.Require<IUserStatProvider>().UserStat?.Level < room.LevelRequirement)
        {
            CastleRooms.ShowLockedCallout(room.LevelRequirement);
            return;
        }
        // The edit comes before the save, which is given no room or affinity of its own.
        Edits.LocalChangeRoomAffinity(room.ID, affinity);
        string affinityName = $"{AffinityInfoWidget.GetIconStringForAffinity(affinity)} {LocalizeText("ID_" + affinity.ToUpperInvariant())}";
        string message = LocalizeText("ID_ROOM_AFFINITY_CHANGED", LocalizeText(room.LocName), affinityName);
        // In the advance view the edit stays local here, so success is announced without a save.
        if (Edits.InAdvanceView)
        {
            GlobalCalloutsController.ShowInMiddle(message);
        }
        else
        {
            // Switched on before Save, because a callback that ran at once would otherwise be
            // followed by a blocker that stays.
            ClickBlocker.Active = true;
            Edits.Save(error =>
            {
                // Taken off on an error too, so that the player can choose again; only the message
                // depends on success.
                ClickBlocker.SafeSetActive(false);
                if (error == null)
                    GlobalCalloutsController.ShowInMiddle(message);
            });
        }
        // Sent in both cases and without waiting for the save to answer.
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_MERCENARY_EQUIPPED_ADVANCED_VIEW);
    }
}
