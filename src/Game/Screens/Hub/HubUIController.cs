using Brask.Events;
using Brask.Pellam.UI.Store;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The home screen over the valley map. Unlike feature navigation, its handlers open windows on top of it.</summary>
public sealed class HubUIController : SarvikWindowController
{
    [Stored] private StorePoolController? _StorePoolController = null;

    /// <summary>Counts intros and outros, so that one that was replaced doesn't lift the input block of its successor.</summary>
    private int transitions;

    [SampleScreen(Player = "Veteran")]
    public static void Hub() => HubMode.ShowHubMode(new());

    [SampleScreen(Player = "AfterTutorial")]
    public static void HubOfNewPlayer() => Hub();

    public override void OnOpen()
    {
        _StorePoolController?.InitializePools();
        Listen(GameEventsConstants.ON_SHOW_MONTHLY_CALENDAR, OnShowMonthlyCalendar);
        // Midnight may have passed under the popups of the login.
        HubMode.BadgeDailyReward();
        base.OnOpen();
    }

    public override void OnLeave()
    {
        base.OnLeave();
        if (!IsClosing)
            _WindowAnimator?.Play(WindowAnimationController.WindowAnims.OUTRO, BlockInput());
    }

    public override void OnReturn()
    {
        base.OnReturn();
        if (!IsClosing)
            _WindowAnimator?.StartIntroSequence(BlockInput());
    }

    /// <summary>There is nothing behind the hub to go back to.</summary>
    public override void OnBackButton()
    {
    }

    public override void Close()
    {
        _StorePoolController?.ClearPools();
        this.StopListening(GameEventsConstants.ON_SHOW_MONTHLY_CALENDAR);
        base.Close();
    }

    [Handler]
    public void OnNewDay() => HubMode.BadgeDailyReward();

    [Handler]
    public void OnGachaClicked() => GachaMode.ShowGachaMode(new());

    [Handler]
    public void OnMercenaryCollectionClicked()
    {
        // The tower and the arena show heroes in their own way.
        SarvikFeatureNavigation.ResetContext();
        PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterCollection });
    }

    [Handler]
    public void OnCampaignClicked() => OpenCampaignMap(new());

    [Handler]
    public void OnDailyDungeonClicked() => OpenCampaignMap(new() { LevelID = Const.DAILY_DUNGEON_CHAPTER_ID });

    [Handler]
    public void OnSiegeClicked() => WindowsManager.Open(Const.PVP_SELECT_SCREEN_PREFAB, UILayer.POPUP);

    [Handler]
    public void OnClickQuests() => WindowsManager.Open(Const.QUEST_LIST_WINDOW_PREFAB, UILayer.POPUP);

    [Handler]
    public void OnClickClans() =>
        WindowsManager.Open<IWindowConfigurable>(Const.GUILD_MAIN_SCREEN_PREFAB, UILayer.POPUP)?.Configure(new GuildMainController.Config());

    [Handler]
    public void OnClickMailbox() => WindowsManager.Open(Const.MAILBOX_SCREEN_PREFAB, UILayer.POPUP);

    // The store and the castle are entered through their places on the map.
    [Handler]
    public void OnStoreClicked()
    {
    }

    [Handler]
    public void OnFortressClicked()
    {
    }

    protected override void OnDestroy()
    {
        if (!App.Quitting)
            WindowsManager.HideLoading(LoadingViewType.INVISIBLE);
        base.OnDestroy();
    }

    private static void OpenCampaignMap(CampaignWindowController.Config config) =>
        WindowsManager.Open<IWindowConfigurable>(Const.CAMPAIGN_CHAPTERS_SCREEN_PREFAB, UILayer.SCREEN)?.Configure(config);

    private void OnShowMonthlyCalendar() => SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.LoginRewards);

    /// <returns>The callback that lifts the block.</returns>
    private Action BlockInput()
    {
        int transition = ++transitions;
        WindowsManager.ShowLoading(LoadingViewType.INVISIBLE, blockInput: true);
        return () =>
        {
            if (transition == transitions && !Destroyed)
                WindowsManager.HideLoading(LoadingViewType.INVISIBLE);
        };
    }
}
