/*
 * Reports an espionage room by room and then lets the player go on. Init fills the room widgets
 * and collects the check marks of the spied rooms; after the opening animation ShowCheckMarks
 * turns them on one by one and then enables the continue button. That button and the back button
 * share OnBackButton, which calls the callback and closes.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Tells which rooms the crow has looked into.</summary>
public sealed class EspionageResultsPopupController : SarvikWindowController
{
    private const float SECONDS_PER_ROOM = 1;

    [Stored] private Label _CastleNameText = null!;
    [Stored] private Label _MightText = null!;

    /// <summary>One for each room, from the gate to the keep.</summary>
    [Stored] private CastleOverviewEspionageWidget[] _EspionageWidgets = [];
    [Stored] private ButtonBaseController _ContinueButton = null!;
    [Stored] private GenericWaitAnimationController _AnimationController = null!;

    private readonly List<SceneObject> _checkMarks = [];
    private Action? _callback;

    /// <param name="rooms">The ids of all rooms that are known now.</param>
    /// <param name="callback">Called when the player goes on.</param>
    public void Init(List<string> rooms, Action? callback)
    {
        _callback = callback;
        _ContinueButton.SetState(ButtonState.DISABLED);
        // Unless the siege has both the opponent's info and castle, the two labels are left alone;
        // the rooms are listed all the same.
        if (ServiceLocator.Require<SiegeManager>().Siege is { OpponentInfo: { } opponent, OpponentCastle: { } castle })
        {
            _CastleNameText.Text = opponent.GetCastleName();
            _MightText.Text = CastleRooms.FormatMight(castle.averageMight);
        }
        // Zip pairs by position and stops at the shorter side, so the widgets must stand in the
        // order of GetOrderedSectionList, or a room would appear in the wrong place.
        foreach (var (widget, room) in _EspionageWidgets.Zip(ServiceLocator.Require<ICastleManager>().GetOrderedSectionList()))
        {
            bool wasEspionaged = rooms.Contains(room.ID);
            widget.Init(new() { RoomData = room, WasEspionaged = wasEspionaged });
            if (wasEspionaged && widget.CheckMark is { } mark)
                _checkMarks.Add(mark);
        }
        _AnimationController.PlayAnimationSequence(() => Run(ShowCheckMarks()));
    }

    [Handler]
    public void ClickedContinue() => OnBackButton();

    public override void OnBackButton()
    {
        // Keeps a second press during closing from calling the callback twice.
        if (IsClosing)
            return;
        _callback?.Invoke();
        base.OnBackButton();
    }

    private IEnumerator<Wait> ShowCheckMarks()
    {
        foreach (var mark in _checkMarks)
        {
            // The wait follows each mark, the last one too: three marks appear after 0, 1 and 2
            // seconds and the button turns on after 3. Without marks it turns on at once.
            mark.Active = true;
            yield return Wait.Seconds(SECONDS_PER_ROOM);
        }
        _ContinueButton.SetState(ButtonState.ACTIVE);
    }
}
