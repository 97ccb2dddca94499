/*
 * Adds the perk and the might to what the base panel shows of a room. Init fills everything once,
 * while castle events call Refresh, which renews the might and the base panel's slots and affinity
 * but not the perk.
 */
using Brask.Client.Gamedata;
using Brask.Events;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The board of a room's window.</summary>
public sealed class CastleOverviewRoomInfoWidget : CastleRoomPanel
{
    [Stored] private Image PerkImage = null!;
    [Stored] private Label MightText = null!;
    [Stored] private Label PerkNameText = null!;
    [Stored] private Label PerkDescriptionText = null!;

    public override void Init(CastleSectionData room, bool isLocal)
    {
        // Must run before ShowMight, which reads the Room and IsLocal set there.
        base.Init(room, isLocal);
        PerkImage.Sprite = CastleRooms.LoadIcon(room);
        var perk = CastleRooms.FindPerk(room);
        // A room without a perk shows its own name and description instead.
        PerkNameText.Text = LocalizeText(perk?.LocID ?? room.LocName);
        PerkDescriptionText.Text = LocalizeText(perk?.LocDescription ?? room.LocDescription);
        ShowMight();
    }

    public override void Refresh()
    {
        ShowMight();
        base.Refresh();
    }

    protected override void OnStart()
    {
        // Listens to both events, so that local edits count as well as updates of the castle.
        Listen(GameEventsConstants.ON_CASTLE_UPDATED, Refresh);
        Listen(GameEventsConstants.ON_LOCAL_CASTLE_UPDATED, Refresh);
    }

    private void ShowMight() => MightText.Text = CastleRooms.GetMightText(Room, IsLocal);
}
