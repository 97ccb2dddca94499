/*
 * Holds the room and owner that a room window is about, and passes them to the info widget.
 * Configure is the general way in and leads to Init, which subclasses extend; Room is valid for
 * them once the base Init has run.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A window about one room of a castle.</summary>
public abstract class CastleOverviewRoomWindowController : SarvikWindowController, IWindowConfigurable
{
    public class Config : WindowConfig
    {
        public CastleSectionData RoomData = new();

        /// <summary>The player's own castle, and not the opponent's.</summary>
        public bool IsLocal;
    }

    /// <summary>Where the top bar shows the room's name.</summary>
    [Stored] private OverlayWidgetConfig.WidgetType TitleType = OverlayWidgetConfig.WidgetType.Title;
    [Stored] private CastleOverviewRoomInfoWidget RoomInfoWidget = null!;

    /// <summary>
    /// An empty config, so that Room is not null before Init.
    /// </summary>
    private Config config = new();

    public virtual WindowConfig WinConfig => config;

    protected CastleSectionData Room => config.RoomData;

    public virtual void Configure(WindowConfig? config)
    {
        // Null or a config of another type is ignored, and the window keeps what it shows.
        if (config is Config room)
            Init(room);
    }

    public virtual void Init(Config config)
    {
        // Stored first, because Room on the next line reads it.
        this.config = config;
        SetTopbarTitle(LocalizeText(Room.LocName));
        RoomInfoWidget.Init(config.RoomData, config.IsLocal);
    }

    public override void OnReturn()
    {
        base.OnReturn();
        // Set again because a window above this one may have changed the shared top bar.
        SetTopbarTitle(LocalizeText(Room.LocName));
    }

    public void SetTopbarTitle(string text) => _topBar.Live()?.SetWidgetText(TitleType, text);
}
