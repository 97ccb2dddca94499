using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A limited-time login streak. Opening it claims the days that are due.</summary>
public sealed class DailyChallengeEventWindowController : SarvikWindowController
{
    [Stored] private DailyChallengeEventController _LoginController = null!;

    private string _eventId = "";
    private bool disableTopbarButtons;

    private static DailyChallengesEventManager Manager => ServiceLocator.Require<DailyChallengesEventManager>();

    private UserDailyChallengeEventInfo? Info => Manager.userDailyChallengeEvent?.Events.GetValueOrDefault(_eventId);

    [SampleScreen(Player = "Veteran")]
    public static void LoginStreak() => OpenRunning();

    [SampleScreen(Player = "Veteran")]
    public static void LoginStreakRestore() => OpenRunning(page => page.GetInChildren<DailyChallengeRewardListController>()?.OpenFirstRestore());

    /// <param name="eventId">If it has ended since the valley was opened, the event that runs now is shown.</param>
    /// <param name="disableTopbarButtons">At login the tooltip of Rose Glass must not lead away.</param>
    public void Init(string eventId, Action<WindowController>? onClose, bool disableTopbarButtons)
    {
        Init(onClose);
        _eventId = eventId;
        this.disableTopbarButtons = disableTopbarButtons;
        if (!Manager.IsOutdated)
        {
            ShowEvent();
            return;
        }
        CallServer(Manager.GetUserDailyChallengeEvent, onError: _ => Close(), onSuccess: () =>
        {
            if (Info == null)
                _eventId = Manager.userDailyChallengeEvent!.Events.Keys.FirstOrDefault("");
            ShowEvent();
        });
    }

    public void RefreshView(bool disableTopbarButtons)
    {
        this.disableTopbarButtons = disableTopbarButtons;
        _LoginController.Init(_eventId);
        SetTopBarConfig();
    }

    /// <summary>When the player leaves for a feature, the opener must not go on with what comes next.</summary>
    public void RemoveOnClose() => OnCloseCallback = null;

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        SetHeader();
        if (disableTopbarButtons)
            _topBar.Live()?.KeepFromStore(OverlayWidgetConfig.WidgetType.PremiumCurrency);
    }

    [Handler]
    public void OnNewDay() => Manager.GetUserDailyChallengeEvent(error =>
    {
        if (error != null || Destroyed || IsClosing)
            return;
        if (Info != null)
            Manager.ClaimAll(_eventId);
        _LoginController.Init(_eventId);
    });

    protected override void OnCreate()
    {
        base.OnCreate();
        Listen(GameEventsConstants.ON_GO_TO_FEATURE_CLICKED, RemoveOnClose);
    }

    private static void OpenRunning(Action<DailyChallengeEventWindowController>? then = null) => Manager.GetUserDailyChallengeEvent(_ =>
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.DailyChallengeEvent, Manager.userDailyChallengeEvent!.Events.Keys.First());
        then?.Invoke(WindowsManager.GetLayerComponent<DailyChallengeEventWindowController>(UILayer.POPUP)!);
    });

    private void ShowEvent()
    {
        if (Info == null)
        {
            Close();
            return;
        }
        // The page shows the days as they were before the claim, so that today's can be seen to be completed.
        Manager.ClaimAll(_eventId, _ => _LoginController.Live()?.ShowCountedDays());
        RefreshView(disableTopbarButtons);
    }

    private void SetHeader()
    {
        if (TopMostWindow && _LoginController.EventTextId is { Length: > 0 } id)
            _topBar.Live()?.SetWidgetText(OverlayWidgetConfig.WidgetType.Title, LocalizeText(id));
    }
}
