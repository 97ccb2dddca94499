/*
 * Hosts the login calendar in a window and keeps the title in the top bar in step with the visible
 * page. OnStart starts the calendar with SetHeader as its callback, so each refresh there renews
 * the title. The static methods open the window in states for sample screens.
 */
using Brask.Client.Service;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The window of the daily login rewards.</summary>
public sealed class DailyLoginWindowController : SarvikWindowController
{
    [Stored] private DailyLoginController _LoginController = null!;

    private bool isStarted;

    [SampleScreen(Player = "Veteran")]
    public static void LoginRewards() => SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.LoginRewards);

    [SampleScreen(Player = "Veteran")]
    public static void LoginRewardsClaimed() => ServiceLocator.Require<UserService>().CheckLoginRewards((_, _) => LoginRewards());

    [SampleScreen(Player = "Veteran", IsBrief = true)]
    public static void LoginRewardsNextCalendar()
    {
        LoginRewards();
        if (WindowsManager.GetLayerComponent<DailyLoginWindowController>(UILayer.POPUP) is { } window)
            window.Run(window.CelebrateWhenReady());
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        _topBar.Live()?.GetWidgetInstance<TopBarInfoButton>(OverlayWidgetConfig.WidgetType.InfoButton)?.Init(_LoginController.OnClickInfo);
        // Before OnStart the calendar has no config to make a title from; StartInit calls
        // SetHeader itself later.
        if (isStarted)
            SetHeader();
    }

    protected override void OnStart()
    {
        base.OnStart();
        isStarted = true;
        _LoginController.StartInit(SetHeader);
    }

    private IEnumerator<Wait> CelebrateWhenReady()
    {
        // The animation needs the config that StartInit loads, so it waits for OnStart.
        yield return Wait.Until(() => isStarted);
        _LoginController.ShowNextCalendarEarned();
    }

    private void SetHeader()
    {
        // A window that is covered leaves the title to the one above it.
        if (TopMostWindow)
            _topBar.Live()?.SetWidgetText(OverlayWidgetConfig.WidgetType.Title, _LoginController.GetRewardsHeaderText());
    }
}
