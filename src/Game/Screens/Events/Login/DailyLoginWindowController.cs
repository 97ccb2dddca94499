using Brask.Client.Service;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The window of the morning gifts.</summary>
public sealed class DailyLoginWindowController : SarvikWindowController
{
    [Stored] private DailyLoginController _LoginController = null!;

    private bool isStarted;

    [SampleScreen(Player = "Veteran")]
    public static void MorningGifts() => SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.LoginRewards);

    [SampleScreen(Player = "Veteran")]
    public static void MorningGiftsTaken() => ServiceLocator.Require<UserService>().CheckLoginRewards((_, _) => MorningGifts());

    [SampleScreen(Player = "Veteran")]
    public static void MorningGiftsNextCalendar()
    {
        MorningGifts();
        if (WindowsManager.GetLayerComponent<DailyLoginWindowController>(UILayer.POPUP) is { } window)
            window.Run(window.CelebrateWhenReady());
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        _topBar.Live()?.GetWidgetInstance<TopBarInfoButton>(OverlayWidgetConfig.WidgetType.InfoButton)?.Init(_LoginController.OnClickInfo);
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
        yield return Wait.Until(() => isStarted);
        _LoginController.ShowNextCalendarEarned();
    }

    private void SetHeader()
    {
        if (TopMostWindow)
            _topBar.Live()?.SetWidgetText(OverlayWidgetConfig.WidgetType.Title, _LoginController.GetRewardsHeaderText());
    }
}
