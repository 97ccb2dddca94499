/*
 * Shows a talent with its level in a room's place and tags the place for the tutorial while it is
 * free. The base class keeps the slot and state and calls Choose on a tap on a free or taken
 * place.
 */
using Brask.Client.Gamedata;
using Brask.Events;
using Engine;
using static Brask.Sarvik.UI.TalentSlotConfig;

namespace Brask.Sarvik.UI;

/// <summary>A place for a talent.</summary>
public sealed class CastleOverviewRoomTalentWidget : CastleRoomSlotWidget
{
    // By it the tutorial finds a place to point at.
    private const string FREE_TAG = "FTE_CASTLE_DEFENSE_SLOT";
    private const string NO_TAG = "Untagged";

    [Stored] private Image TalentIcon = null!;
    [Stored] private Label TalentLevelText = null!;

    /// <param name="talent">Null for a free place.</param>
    public void Init(CastleTalentSlotsData slot, SlotState state, bool isInteractible, CastleTalentData? talent, int level)
    {
        Show(slot, state, isInteractible);
        // Without a talent the old icon and level stay set.
        if (talent != null)
        {
            TalentIcon.Sprite = DefenseTalentSlotController.LoadIcon(talent.Icon);
            TalentLevelText.Text = $"{level}";
        }

        // A hidden place counts as free here too, while one that is locked or for sale does not.
        bool isFree = state is SlotState.Empty or SlotState.Hidden;
        // The tag is written in both cases, because a cell may have shown a free place before.
        Object.Tag = isFree ? FREE_TAG : NO_TAG;
        // Sent after the tag is set, so that a listener can already find the place.
        if (isFree)
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_CASTLE_DEFENSE_TAGS_ADDED);
    }

    protected override void Choose() =>
        TalentOverviewWindowController.Open(new() { OpeningTab = TalentOverviewTabController.TabName.Defense, Equip = true, SlotData = SlotData });
}
