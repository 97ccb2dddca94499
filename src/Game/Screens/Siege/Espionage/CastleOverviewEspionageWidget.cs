/*
 * Shows one castle room with its name, place and icon, and reveals its might only if the room was
 * spied on. One call of Init sets all this from a Config; EspionageResultsPopupController fills
 * its widgets this way and turns the check marks on later by itself, as Init doesn't touch them.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A room in the report of an espionage.</summary>
public sealed class CastleOverviewEspionageWidget : UIComponentBase
{
    public sealed class Config
    {
        public required CastleSectionData RoomData;
        public bool WasEspionaged;
    }

    [Stored] private Label? LocationText = null;
    [Stored] private SceneObject? OutdoorWidget = null;
    [Stored] private SceneObject? IndoorWidget = null;
    [Stored] private Label? MightText = null;
    [Stored] private Image? Image = null;
    [Stored] private SceneObject? Dimmer = null;
    [Stored] private SceneObject? EspionagedLayer = null;

    /// <summary>The report shows it for rooms that were spied on.</summary>
    [Stored] public SceneObject? CheckMark = null;

    public void Init(Config config)
    {
        var room = config.RoomData;
        LocationText.SafeSetText(LocalizeText(room.LocName));
        IndoorWidget.SafeSetActive(room.Location == Const.CASTLE_SECTION_INDOOR_LOCATION);
        OutdoorWidget.SafeSetActive(room.Location == Const.CASTLE_SECTION_OUTDOOR_LOCATION);
        // A room that wasn't spied on gets a fixed text, so its might isn't even worked out.
        MightText.SafeSetText(config.WasEspionaged ? CastleRooms.GetMightText(room, isLocal: false) : Const.UNKNOWN_ROOM_MIGHT);
        Image.Live()?.Sprite = CastleRooms.LoadIcon(room);
        // The two layers exclude each other: one marks a spied room, the other darkens the rest.
        EspionagedLayer.SafeSetActive(config.WasEspionaged);
        Dimmer.SafeSetActive(!config.WasEspionaged);
    }
}
