using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A room on the castle map: its picture, and a sign with its name and might.</summary>
public class CastleOverviewRoomWidget : UIComponentBase, IPointerEnter, IPointerExit
{
    public sealed class Config
    {
        public CastleSectionData RoomData = new();
        public Action<CastleOverviewRoomWidget>? OnRoomClick;

        /// <summary>The player's own castle, and not the opponent's.</summary>
        public bool IsLocal;

        /// <summary>The castle's owner has not reached the room's level.</summary>
        public bool IsLocked;
        public IRoomEventHandler? RoomDelegate;

        /// <summary>Shows the name and what the room still lacks; off where these stand beside it.</summary>
        public bool ShowExtraInfo = true;
        public bool IsInteractible = true;
    }

    protected const float LOCKED_SHADE = 0.62f;

    [Stored] private Image Image = null!;
    [Stored] private CastleRoomSign Sign = null!;
    [Stored] private ButtonBaseController Button = null!;

    public Config RoomConfig { get; set; } = new();

    protected CastleSectionData Room => RoomConfig.RoomData;

    /// <summary>Whether the map hears of clicks and pointer movements on this room.</summary>
    protected virtual bool ReportsPointer => true;

    private IRoomEventHandler? Listener => ReportsPointer ? RoomConfig.RoomDelegate : null;

    public virtual void Init(Config config)
    {
        RoomConfig = config;
        Button.Interactable = config.IsInteractible;
        Image.Sprite = CastleRooms.LoadIcon(Room);
        Sign.Show(Room, config.IsLocal, config.ShowExtraInfo);
    }

    public virtual void Refresh() => Init(RoomConfig);

    /// <summary>Puts the room on its ground, and its sign where the map has space for it.</summary>
    /// <param name="place">Has the places of the room's parts as children.</param>
    public virtual void MoveTo(UIRect place)
    {
        Copy(place, Rect);
        MovePart(Sign.Rect, place);
    }

    /// <inheritdoc cref="CastleRoomSign.PlayIntro"/>
    public void PlayIntro(float delay) => Sign.PlayIntro(delay);

    [Handler]
    public virtual void Onclick()
    {
        if (ReportsPointer)
            RoomConfig.OnRoomClick?.Invoke(this);
    }

    [Handler]
    public void OnDown() => Listener?.OnRoomDown(this);

    [Handler]
    public virtual void OnUp() => Listener?.OnRoomUp(this);

    public void OnPointerEnter(PointerEvent e) => Listener?.OnPointerEnter(this);

    public void OnPointerExit(PointerEvent e) => Listener?.OnPointerExit(this);

    /// <param name="amount">From 0, in full light, to 1.</param>
    protected void Darken(float amount) => Image.Color = Color.Lerp(Color.White, Palette.Get("night"), amount);

    protected static void MovePart(UIRect part, UIRect place)
    {
        if (place.Object.Child(part.Object.Name)?.Rect is { } partPlace)
            Copy(partPlace, part);
    }

    private static void Copy(UIRect from, UIRect to) =>
        (to.AnchorMin, to.AnchorMax, to.Pivot, to.SizeDelta, to.Position) = (from.AnchorMin, from.AnchorMax, from.Pivot, from.SizeDelta, from.Position);
}
