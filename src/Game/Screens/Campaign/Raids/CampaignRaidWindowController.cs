/*
 * Shows what repeating a won level costs and brings, sends the raid to the server and then shows
 * the rewards in place of the offer. Open checks the stars and calls Init, which fills the window
 * from one Config that the later steps read again. A press goes through DoRaid, which checks
 * tickets and energy and locks the buttons before the request; ShowAnswer plays the animation if
 * there is one, and ShowRewards ends the round. The buttons must be unlocked on every way out:
 * failure, rewards or closing.
 */
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>Repeats a level that was won with all stars, once or several times, without fighting.</summary>
public sealed class CampaignRaidWindowController : SarvikWindowController, IWindowConfigurable
{
    public sealed class Config : WindowConfig
    {
        public required ChapterLevelData LevelData;
        public required CampaignChapterData ChapterData;
        public required CampaignLevel CampaignLevel;
    }

    [Stored] private ButtonBaseController _SingleRaidButton = null!;
    [Stored] private Label? _SingleRaidLabelText = null;
    [Stored] private Label? _SingleRaidCostText = null;
    [Stored] private ButtonBaseController _MultipleRaidButton = null!;
    [Stored] private Label? _MultipleRaidLabelText = null;
    [Stored] private Label? _MultipleRaidCostText = null;
    [Stored] private List<SceneObject> _Stars = [];
    [Stored] private Label? _ChapterNameText = null;
    [Stored] private Label? _BattleNameText = null;
    [Stored] private SceneObject? _RaidInfoContainer = null;
    [Stored] private SceneObject? _RaidRewardsContainer = null;
    [Stored] private UIItemRewardListView? _RaidBonusRewardList = null;
    [Stored] private UIItemRewardListView? _RaidCompletedRewardList = null;
    [Stored] private GenericWaitAnimationController? _RaidAnimationWidget = null;
    [Stored] private Label? _RaidResultText = null;

    /// <summary>
    /// This and the back button come from the top bar in Init, and are locked together with the
    /// raid buttons while a raid runs.
    /// </summary>
    private ButtonBaseController? _MenuButton;
    private ButtonBaseController? _BackButton;
    private Config _config = null!;

    public WindowConfig? WinConfig => _config;

    /// <summary>Opens the window, or says that stars are missing.</summary>
    public static void Open(ChapterLevelData level, CampaignLevel? record)
    {
        var tables = ServiceLocator.Require<IGamedataProvider>().Gamedata!;
        // Comparing with true also turns away a level without a record, where the result is null.
        // A chapter missing from the tables ends in the same callout.
        if (record?.HasAllStars() != true || tables.CampaignChapters.FindByPK(level.ChapterID) is not { } chapter)
            GlobalCalloutsController.ShowInMiddle(Texts.Localize("ID_BATTLE_RAID_MISSING_STARS_CALLOUT"));
        else
            WindowsManager.Open<CampaignRaidWindowController>(Const.LEVEL_RAID_INFO_SCREEN_PREFAB, UILayer.POPUP)
                ?.Init(new() { LevelData = level, ChapterData = chapter, CampaignLevel = record });
    }

    /// <summary>
    /// The price of all repetitions together: a level cost of 6 and 10 times put 60 into the first
    /// text, and the raid cost follows with the same count.
    /// </summary>
    public static string GetPriceText(ChapterLevelData level, int times) =>
        Texts.Localize("ID_BUTTON_START_RAID", level.Cost * times) + " "
        + GameCurrency.BuildCostString(level.RaidCost, times);

    /// <returns>The number at the end of the chapter's id.</returns>
    public static string GetChapterNumber(string chapterId) => chapterId[chapterId.TrimEnd("0123456789".ToCharArray()).Length..];

    public void Configure(WindowConfig? config)
    {
        // Null or another kind of config is ignored, and the window stays unfilled.
        if (config is Config raid)
            Init(raid);
    }

    public void Init(Config config)
    {
        // Has to be stored first, since SetStars and ShowWhetherPayable read the level from it.
        _config = config;
        var level = config.LevelData;
        _ChapterNameText?.Text = LocalizeText(config.ChapterData.GetLocalizedName());
        _BattleNameText?.Text = LocalizeText(
            "ID_BATTLE_CHAPTER_LEVEL_FORMAT", GetChapterNumber(config.ChapterData.ID), level.Level, LocalizeText(level.GetLocalizedName()));
        SetStars();
        SetRewards(_RaidBonusRewardList, Consumables.GamedataToConsumables(level.RaidReward, null, null));
        _SingleRaidLabelText?.Text = LocalizeText("ID_BATTLE_RAID_TEXT", 1);
        _SingleRaidCostText?.Text = GetPriceText(level, 1);
        _MultipleRaidLabelText?.Text = LocalizeText("ID_BATTLE_RAID_TEXT", level.RaidLimit);
        _MultipleRaidCostText?.Text = GetPriceText(level, level.RaidLimit);
        ShowWhetherPayable();
        // The player can get more tickets while the window is open.
        Listen(GameEventsConstants.USER_STATS_UPDATED, ShowWhetherPayable);
        // Start with the offer in view and the animation hidden, whatever the template has active.
        ShowFinalRaidRewards(false);
        _RaidAnimationWidget.SafeSetActive(false);
        _MenuButton = _topBar.Live()?.GetWidgetInstance<ButtonBaseController>(WidgetType.MenuButton);
        _BackButton = _topBar.Live()?.GetWidgetInstance<ButtonBaseController>(WidgetType.BackButton);
    }

    [Handler]
    public void SingleRaidButtonClicked() => DoRaid(1);

    [Handler]
    public void MultipleRaidButtonClicked() => DoRaid(_config.LevelData.RaidLimit);

    public void SetRaidButtonsActive(bool active)
    {
        var state = active ? ButtonState.ACTIVE : ButtonState.DISABLED;
        // The top bar may lack a button, and OnDestroy comes through here too, so only live ones
        // are touched.
        foreach (var button in (ReadOnlySpan<ButtonBaseController?>)[_SingleRaidButton, _MultipleRaidButton, _MenuButton, _BackButton])
            button.Live()?.SetState(state);
    }

    /// <param name="active">False shows the offer.</param>
    public void ShowFinalRaidRewards(bool active)
    {
        _RaidRewardsContainer.SafeSetActive(active);
        _RaidInfoContainer.SafeSetActive(!active);
    }

    protected override void OnDestroy()
    {
        // A window closed during a raid gets no unlocking from ShowAnswer, which returns early, so
        // the top bar's buttons would stay disabled.
        SetRaidButtonsActive(true);
        base.OnDestroy();
    }

    /// <summary>
    /// Empty entries are dropped before the list is filled.
    /// </summary>
    private static void SetRewards(UIItemRewardListView? list, IEnumerable<IConsumable?> rewards) => list?.Init([.. rewards.OfType<IConsumable>()], null);

    /// <summary>
    /// One ticket pays for one repetition, whatever the level.
    /// </summary>
    private static bool HasTickets(int times) => GameCurrency.GetUserCurrencyValue(GameCurrency.Type.RaidTickets) >= times;

    /// <summary>Without enough tickets a button looks disabled, but tells what is missing.</summary>
    private void ShowWhetherPayable()
    {
        // Judged separately: with 3 tickets and a limit of 10, the single raid looks payable and
        // the multiple one does not.
        Show(_SingleRaidButton, _SingleRaidCostText, HasTickets(1));
        Show(_MultipleRaidButton, _MultipleRaidCostText, HasTickets(_config.LevelData.RaidLimit));

        static void Show(ButtonBaseController button, Label? price, bool isPayable)
        {
            // Changes the look only, so a press still reaches DoRaid and its callout.
            button.LooksDisabled = !isPayable;
            price?.Color = Palette.Get(isPayable ? "bark" : "disabled-text");
        }
    }

    private void SetStars()
    {
        // The star's place in the list picks the objective. An objective without an entry in the
        // record counts as not won.
        foreach (var (index, star) in _Stars.Index())
            star.Active = _config.CampaignLevel.Stars.GetValueOrDefault(_config.LevelData.GetStarObjective(index));
    }

    private void DoRaid(int iter)
    {
        var level = _config.LevelData;
        // Before the offer of keys: without tickets they would be bought in vain.
        if (!HasTickets(iter))
        {
            // An alert would hide the tickets that the text points to.
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_ERROR_NOT_ENOUGH_RAID_TICKETS"));
            return;
        }
        // Energy is needed for all repetitions at once: a cost of 6 and 10 repetitions ask for 60.
        // When this returns true nothing is sent, and the buttons remain usable.
        if (ServiceLocator.Require<UpsellWindowManager>().OfferMissing(GameCurrency.Type.EnergyPVE, level.Cost * iter))
            return;

        // Locked before the request, so a second press cannot start another raid while the answer
        // is pending.
        SetRaidButtonsActive(false);
        // Written here because the count is not passed on to ShowAnswer.
        _RaidResultText?.Text = LocalizeText("ID_BATTLE_RAID_RESULT_TEXT", iter);
        // The rewards belong to the player as soon as the answer is there, even if the window has been closed meanwhile.
        ManagerRequests.Run<RaidResponse>(
            () => ServiceLocator.Require<BattleManager>().Raid(
                BattleManager.ConvertStringToCombatModeTypes(level.GameMode), new() { Level = UICampaignHelper.PrepareForBattle(level), Iteration = iter }),
            "Error raiding a level",
            reply => InventoryManager.UpdateClientWithDrops(reply.Rewards, "login_rewards"),
            (_, reply) => ShowAnswer(reply));
    }

    private void ShowAnswer(RaidResponse? reply)
    {
        if (Destroyed)
            return;
        // No reply means that the raid failed. The offer is still in view, so unlocking is enough
        // for another try.
        if (reply == null)
        {
            SetRaidButtonsActive(true);
            return;
        }
        // The animation is optional; without it the rewards appear at once.
        if (_RaidAnimationWidget.Live() is not { } animation)
        {
            ShowRewards(reply);
            return;
        }
        animation.Object.Active = true;
        animation.PlayAnimationSequence(() =>
        {
            // The window can be closed while the animation plays, so this is asked a second time.
            if (!Destroyed)
                ShowRewards(reply);
        });
    }

    private void ShowRewards(RaidResponse reply)
    {
        ShowFinalRaidRewards(true);
        UISounds.Play("ui_reward");
        SetRewards(_RaidCompletedRewardList, Consumables.StackProductDrops(reply.Rewards));
        SetRaidButtonsActive(true);
        // Hidden again, so that the next raid can switch it on afresh.
        _RaidAnimationWidget.SafeSetActive(false);
    }
}
