/*
 * Shows newly unlocked castle rooms on one board, each with its picture, might and perk.
 * PlayNotification runs ShowRooms as a coroutine, which moves the board in, presents one room at a
 * time and waits for a tap. The button handlers only set flags, which the coroutine reads to go on
 * or stop early. A static field marks the notifier on show, so that a second one does not run
 * beside it.
 */
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Presents the castle rooms that a new level has unlocked, one after another.</summary>
public sealed class RoomUnlockNotifier : BaseNotifier
{
    public sealed class Config : BaseConfig
    {
        public List<CastleSectionData> Rooms = [];

        /// <summary>
        /// True from the start; ShowRooms clears it once the player has answered for the last room
        /// shown.
        /// </summary>
        public Config() => AwaitsAnswer = true;
    }

    private const string ANIMATION_IN = "popup.in";
    private const string ANIMATION_OUT = "popup.out";
    private const string ANIMATION_SIDE = "NewRoomIn";

    /// <summary>
    /// Shared by all instances. Reading it through Live() lets a destroyed notifier count as none.
    /// </summary>
    private static RoomUnlockNotifier? running;

    [Stored] private Image _BGImage = null!;

    /// <summary>Moves the whole board.</summary>
    [Stored] private ClipPlayer _WindowAnimation = null!;

    /// <summary>Shows one room.</summary>
    [Stored] private ClipPlayer _Animation = null!;
    [Stored] private ButtonBaseController _RoomButton = null!;
    [Stored] private ButtonBaseController _ContinueButton = null!;
    [Stored] private Label _DefenseText = null!;
    [Stored] private Label _PhaseText = null!;
    [Stored] private Label _LocationIcon = null!;
    [Stored] private RoomUnlockWidget _RoomUnlocked = null!;
    [Stored] private RoomUnlockWidget _BattlePerkUnlocked = null!;

    /// <summary>
    /// The room on display, and the target of the room button. Null until the first room is shown.
    /// </summary>
    private CastleSectionData? _currentRoom;
    private bool _clickedContinue;
    private bool _clickedGotoRoom;

    [SampleScreen(Player = "Veteran")]
    public static void UnlockedRoom() => ServiceLocator.Require<GlobalNotifierManager>().AddNotification(new()
    {
        Prefab = Const.CASLTE_ROOM_UNLOCKED_PREFAB,
        Config = new Config { Rooms = ServiceLocator.Require<IGamedataProvider>().Gamedata!.CastleSections.GetUnlockedRooms(7, 8) },
        ModesToShow = [GameModeManager.GameModeType.HubMode],
    });

    public static bool IsRoomUnlockScreenActive() => running.Live() != null;

    public override void PlayNotification(BaseConfig config) => Play<Config>(config, ShowRooms);

    [Handler]
    public void OnContinue() => _clickedContinue = true;

    [Handler]
    public void OnGoToRoom()
    {
        // The coroutine waits only for the continue flag, so that must be set too; the second flag
        // then ends the loop.
        _clickedContinue = _clickedGotoRoom = true;
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.CastleManagement, _currentRoom?.ID);
    }

    private IEnumerator<Wait> ShowRooms(Config config)
    {
        if (IsRoomUnlockScreenActive())
            yield break;
        // Set before the first wait, so that a notifier starting during the animation already sees
        // it.
        running = this;
        SetButtonsActive(false);
        // Hidden until Show has a backdrop for the first room.
        _BGImage.Object.Active = false;
        yield return Wait.For(_WindowAnimation.PlayWithCallback(ANIMATION_IN));
        // With an empty list the board moves in and straight out again.
        foreach (var room in config.Rooms)
        {
            Show(room);
            yield return Wait.For(_Animation.PlayWithCallback(ANIMATION_SIDE));
            // The buttons work only after the room's animation, so that it can't be skipped by a
            // tap.
            SetButtonsActive(true);
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ROOM_UNLOCK_NOTIFICATION_LOADED);
            yield return Wait.Until(() => _clickedContinue);
            SetButtonsActive(false);
            // With three rooms, going to the second ends the loop, and the third is not presented.
            if (_clickedGotoRoom)
                break;
        }
        // Cleared before the board moves out, so the answer counts from the tap and not from the
        // end of the animation.
        config.AwaitsAnswer = false;
        yield return Wait.For(_WindowAnimation.PlayWithCallback(ANIMATION_OUT));
        running = null;
    }

    private void Show(CastleSectionData room)
    {
        (_currentRoom, _clickedContinue) = (room, false);
        // A room without a backdrop keeps the picture of the room before it.
        _BGImage.Sprite = CastleRooms.LoadBackdrop(room) ?? _BGImage.Sprite;
        _BGImage.Object.Active = true;
        _RoomUnlocked.Init(room.LocName, room.LocDescription, CastleRooms.LoadIcon(room));
        _PhaseText.Text = room.Phase;
        _DefenseText.Text = CastleRooms.GetMightText(room, isLocal: true);
        _LocationIcon.Text = CastleRooms.GetLocationIcon(room);
        var perk = CastleRooms.FindPerk(room);
        // Switched both ways, because the next room may have a perk when this one has none.
        _BattlePerkUnlocked.Object.Active = perk != null;
        if (perk != null)
            _BattlePerkUnlocked.Init(perk.LocID, perk.LocDescription);
    }

    private void SetButtonsActive(bool active)
    {
        var state = active ? ButtonState.ACTIVE : ButtonState.DISABLED;
        _ContinueButton.SetState(state);
        _RoomButton.SetState(state);
    }
}
