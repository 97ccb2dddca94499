/*
 * Runs the overview page of a season and its one button, whose action depends on whether the
 * player has joined. If not, Join pays the entry and goes straight on to the party; if so, the
 * party opens only while ColiseumManager still allows a battle. The joined state lives in the
 * parent window, so it outlasts this page. The party step and the search for opponents are in the
 * other half of the class.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A season's overview. Its button leads from joining over the party to the opponents.</summary>
public sealed partial class ColiseumMainTabController : SarvikTabViewCell
{
    [Stored] private ColiseumStatsWidget _ColiseumStatsWidget = null!;
    [Stored] private ColiseumInfoWidget _ColiseumInfoWidget = null!;
    [Stored] private ColiseumCellWidget _CellWidget = null!;
    [Stored] private ButtonBaseController _NextButton = null!;

    /// <summary>
    /// Set by Init. Coliseum and Data read it, so nothing that uses them may run earlier.
    /// </summary>
    private ColiseumInfoWindowController window = null!;

    private static ColiseumManager Coliseums => ServiceLocator.Require<ColiseumManager>();

    private Coliseum Coliseum => window.GetColiseumData();

    private ColiseumData Data => Coliseum.GetGameData()!;

    public override void Init(SarvikWindowController parent, object? tabConfig)
    {
        base.Init(parent, null);
        window = (ColiseumInfoWindowController)parent;
        // Removed before it is added, so that a second Init doesn't subscribe twice. Removing a
        // handler that isn't there does nothing.
        window.OnReturnCallback -= SetButtonState;
        window.OnReturnCallback += SetButtonState;

        var milestones = MilestoneProgress.Find(Coliseum);
        _CellWidget.Init(new() { Coliseum = Coliseum, IsCurrent = true, ShowHelpButton = false, TimerCallback = SetButtonState });
        _ColiseumInfoWidget.Init(new()
        {
            Coliseum = Coliseum,
            Milestones = milestones.Rows,
            MilestonePoints = milestones.Points,
            CurrentMilestoneIndex = milestones.CurrentIndex,
            IsCurrent = true,
        });
        _ColiseumStatsWidget.Load(Coliseum, onTimeExpire: null);
        SetButtonState();
    }

    /// <summary>
    /// Ends the subscription made in Init, or the window would go on calling a page that is no
    /// longer shown.
    /// </summary>
    public override void OnTabDidBecomeInactive()
    {
        base.OnTabDidBecomeInactive();
        window.OnReturnCallback -= SetButtonState;
    }

    [Handler]
    public void OnBattleButtonPressed()
    {
        if (!window.IsColiseumOpen())
            Join();
        else if (Coliseums.CanBattleInColiseum(Coliseum))
            LoadPartyManagement();
        else
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_COLISEUM_IS_ABOUT_TO_END"));
    }

    /// <summary>Also called at the season's end: nobody joins or fights after it.</summary>
    private void SetButtonState()
    {
        _NextButton.SetText(window.IsColiseumOpen()
            ? LocalizeText("ID_NEXT")
            : LocalizeText("ID_COLISEUM_CELL_OPEN_BUTTON", GameCurrency.BuildCostString(Data.EntryCost, 1)));
        // The end itself is already too late: with End at 1000, the button works at 999 and is
        // disabled at 1000.
        SetNextButtonState(ServiceLocator.Require<ITimeProvider>().GetUTCTime() < Coliseum.End);
    }

    private void SetNextButtonState(bool isActive) => _NextButton.SetState(isActive ? ButtonState.ACTIVE : ButtonState.DISABLED);

    private void Join()
    {
        // If this returns true, no request is sent, and the player has to press the button again
        // to join.
        if (ServiceLocator.Require<UpsellWindowManager>().OfferMissing(Data.EntryCost))
            return;
        CallServer(done => Coliseums.JoinColiseum(Coliseum.Id, done), () =>
        {
            // The flag comes first, because SetButtonState reads it to replace the price with the
            // text for going on. The broadcast makes each listening ColiseumListController rebuild
            // its cells.
            window.SetColiseumToOpen();
            SetButtonState();
            LoadPartyManagement();
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_COLISEUM_JOINED);
        });
    }
}
