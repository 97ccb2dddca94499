/*
 * Fills the level screen from a Config and keeps it up to date while other windows come and go.
 * Configure stores the config first, because the helpers and properties read the level from it,
 * and then fills title, party, stars, rewards, enemies and buttons. The party part listens for
 * party updates, and the start button leads into the fight part of the class. WinConfig hands the
 * same config back, with the current support choice written into it, so that the screen can be set
 * up again as it was left.
 */
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Events.GameEventsConstants;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>What waits in a level, what it gives and who goes there. From here it is fought or raided.</summary>
public sealed partial class LevelInfoController : SarvikWindowController, IWindowConfigurable
{
    private const string REC_MIGHT_LOC = "ID_RECOMMENDED_MIGHT";
    private const string PARTY_MIGHT_LOC = "ID_PARTY_MIGHT";

    [Stored] private WidgetType TitleType = WidgetType.Title;
    [Stored] private Label? _LevelText = null;
    [Stored] private UILevelDataView? _LevelView = null;
    [Stored] private Label? _SuggestedMightText = null;
    [Stored] private CharacterInfoWidgetList? _EnemyInfoWidgetList = null;
    [Stored] private TalismanRewardList? _TalismanRewardList = null;
    [Stored] private LevelRewardList? _LevelRewardList = null;
    [Stored] private ButtonBaseController? _RaidButton = null;
    [Stored] private ButtonBaseController _StartButton = null!;
    [Stored] private ButtonBaseController? _PartyActionButton = null;
    [Stored] private List<StarObjectiveWidget> _Stars = [];
    [Stored] private SceneObject? _StarsContainer = null;
    [Stored] private SceneObject? _NoStarsContainer = null;
    [Stored] private ButtonBaseController? _StarInfoButton = null;
    [Stored] private SceneObject? _LevelModContainer = null;
    [Stored] private SupportMercenaryWidgetController? _SupportMercenaryWidget = null;

    private Config? _config;
    private CampaignChapterData? _chapter;

    public WindowConfig? WinConfig
    {
        // Reading this changes the config: the widget's present choice is stored in it, and
        // Configure passes that choice to the widget's Init. Without a widget the stored choice
        // becomes null.
        get
        {
            _config?.SupportChoice = _SupportMercenaryWidget?.Choice;
            return _config;
        }
    }

    public Action? OnPartyButtonClick => _config?.OnPartyButtonClick;

    /// <summary>
    /// An empty text stands for no override, and Configure then uses the ordinary label.
    /// </summary>
    public string PartyButtonTextOverride => _config?.PartyButtonTextOverride ?? "";

    private bool IsTraining => _config?.LevelData?.ChapterID == Const.TUTORIAL_CHAPTER_ID;

    /// <summary>
    /// A config of another type, or one without a level, ends the setup here and leaves the parts
    /// of the screen as they are.
    /// </summary>
    public void Configure(WindowConfig? config)
    {
        _config = config as Config;
        if (_config?.LevelData is not { } level)
            return;
        _chapter = Gamedata.CampaignChapters.FindByPK(level.ChapterID);
        _LevelText?.Text = GetTitle(level);
        _SuggestedMightText?.Text = LocalizeText(REC_MIGHT_LOC, MightUtility.CalculateRecommendedMight(level, forceCalc: false));
        _LevelView?.Init(new() { LevelData = level, CampaignLevel = _config.CampaignLevel });
        SetupTopbar(GetTitle(level));
        // Training levels bring their own heroes, so the given party is shown instead of the
        // player's.
        if (IsTraining)
            SetPreselectedMercenary();
        else
            ShowParty();

        ShowStars(level, _config.CampaignLevel);
        ShowRewards(level, _config.CampaignLevel);
        _EnemyInfoWidgetList?.ShowEnemies(level);
        _PartyActionButton?.SetText(PartyButtonTextOverride.Length > 0 ? PartyButtonTextOverride : LocalizeText("ID_CHANGEPARTY"));
        _StartButton.SetText(LocalizeText(IsTraining || level.SkipPreBattle ? "ID_START" : "ID_NEXT"));
        // Raids are offered in campaign mode only, and not where the level forbids them. A level
        // without a record has a visible button too, but it looks disabled, because a missing
        // record does not count as having all stars.
        _RaidButton.SafeSetActive(GetMode(level) == CombatModeTypes.CAMPAIGN && !level.NoRaid);
        // A press explains what is missing.
        _RaidButton?.LooksDisabled = _config.CampaignLevel?.HasAllStars() != true;
        _SupportMercenaryWidget?.Init(_config.SupportChoice);
    }

    public override void SetTopBarConfig()
    {
        // The base class sets up the bar first, and the level's title then goes on top of that.
        // Before Configure there is no level, and the title is left alone.
        base.SetTopBarConfig();
        if (_config?.LevelData is { } level)
            SetupTopbar(GetTitle(level));
    }

    public void SetupTopbar(string title)
    {
        // The top bar may be missing or already destroyed; the rest of the screen works without
        // it.
        if (_topBar.Live() is not { } topBar)
            return;
        topBar.SetWidgetText(TitleType, title);
        // Raid tickets matter only to campaign levels, so the widget is hidden for other modes and
        // while no level is set.
        topBar.GetWidgetInstance<Component>(WidgetType.RaidTickets)
            .SafeSetActive(_config?.LevelData?.GameMode == CampaignManager.GAMEMODE_CAMPAIGN);
    }

    /// <summary>
    /// The ribbon is hidden only if the party window is the one on top. Under another window it
    /// stays, and OnReturn shows it again in either case.
    /// </summary>
    public override void OnLeave()
    {
        // The ribbon would stand out above the party window.
        ShowRibbon(WindowsManager.Instance?.GetTopWindowConfig()?.winController is not PartyManagementWindowController);
        base.OnLeave();
    }

    public override void OnReturn()
    {
        // The player is back from whatever covered the screen and must be able to press start
        // again.
        _StartButton.Interactable = true;
        ShowRibbon(true);
        base.OnReturn();
    }

    [Handler]
    public void RaidButtonClicked()
    {
        if (_config?.LevelData is { } level)
            CampaignRaidWindowController.Open(level, _config.CampaignLevel);
    }

    [Handler]
    public void OpenStarInfo()
    {
        if (_config?.LevelData is { } level)
            WindowsManager.Open<StarRewardInfoWindowController>(Const.STAR_REWARDS_INFO_SCREEN_PREFAB, UILayer.POPUP)?.Configure(level);
    }

    [Handler]
    public void OpenSupportMercenaryInfo() => ModeInfoPopupController.Show(
        "ID_SUPPORT_MERCENARY_INFO_POPUP_HEADER",
        "ID_SUPPORT_MERCENARY_INFO_POPUP_BODY1",
        "ID_SUPPORT_MERCENARY_INFO_POPUP_BODY2",
        "ID_SUPPORT_MERCENARY_INFO_POPUP_BODY3");

    protected override void OnCreate()
    {
        base.OnCreate();
        // The event can arrive before Configure has run; ShowParty then finds no level and does
        // nothing.
        Listen(ON_PARTY_UPDATED, ShowParty);
    }

    private static CombatModeTypes GetMode(ChapterLevelData level) => BattleManager.ConvertStringToCombatModeTypes(level.GameMode);

    /// <summary>
    /// The level's number is passed as an argument to the localized name, so the translation
    /// decides where it stands.
    /// </summary>
    private string GetTitle(ChapterLevelData level) => LocalizeText(level.GetLocalizedName(), level.Level);

    private void ShowStars(ChapterLevelData level, CampaignLevel? record)
    {
        _StarsContainer.SafeSetActive(true);
        _StarInfoButton.SafeSetActive(true);
        _NoStarsContainer.SafeSetActive(false);
        _LevelModContainer.SafeSetActive(false);
        // Without a record there are no earned stars, and the objectives appear with their stars
        // unlit.
        StarObjectiveWidget.InitAll(_Stars, level, record?.Stars);
    }

    private void ShowRewards(ChapterLevelData level, CampaignLevel? record)
    {
        _TalismanRewardList?.Init(level);
        // The first-time rewards are left out here because they go into a list of their own below;
        // included, they would appear twice.
        var rewards = ServiceLocator.Require<CampaignManager>().GetRewardsForLevel(level, inclideFirstTimeRewards: false);
        // In tower dungeons the reward of the first star, at index 0, is put in front of the
        // ordinary rewards.
        if (GetMode(level) == CombatModeTypes.TOWERDUNGEON)
            rewards.InsertRange(0, Consumables.GamedataToConsumables(level.GetStarReward(0), null, null));
        // OfType also drops null entries, so the list gets only items that it can show. A missing
        // record counts as not played.
        _LevelRewardList?.Init(new()
        {
            FirstTimeProductDrops = [.. Consumables.GamedataToConsumables(level.FirstTimeRewardItems, null, null).OfType<IConsumable>()],
            ProductDrops = [.. rewards.OfType<IConsumable>()],
            HasBeenPlayed = record?.HasBeenPlayed == true,
        });
    }
}
