using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// A hero's details: the hero on the stage, and pages that tell about it and upgrade it. The pages ask the screen for
/// what surrounds an upgrade: banners, fades and the summary.
/// </summary>
public sealed partial class CharacterInfoController : SarvikWindowController, IWindowConfigurable
{
    /// <summary>The values are the positions of the pages and of their buttons.</summary>
    public enum TabName
    {
        CharacterInfoTabs = 0,
        Evolve = 1,
        Enhance = 2,
        ClassTransfer = 3,
        Enchantments = 4,
        Promote = 5,
        Talisman = 6,
    }

    public sealed class Config : WindowConfig
    {
        public UserMercenary? UserMercenary;

        /// <summary>The hero's own game data if null.</summary>
        public MercenaryData? MercenaryData;

        /// <summary>The windows that going back reopens.</summary>
        public TransitionWindowsInfo? PreviousWindowsState;

        /// <summary>Counts only with <see cref="HasSelectedTab"/>.</summary>
        public TabName SelectedTab;
        public bool HasSelectedTab;

        /// <summary>What the page in front asked to get back.</summary>
        public object? TabConfig;

        /// <summary>Going back leaves the hero view.</summary>
        public bool ModeReturn;
    }

    private const string SCREEN_IN_ANIM = "CharacterInfoIn";
    private const string SCREEN_OUT_ANIM = "CharacterInfoOut";

    [Stored] private CharacterModelWidget _CharacterModelWidget = null!;
    [Stored] private UIRect? _CharacterReference = null;
    [Stored] private ClipPlayer? _Anim = null;

    private readonly CharacterInfoTabViewCell.Config _tabConfig = new();
    private Config _config = new();
    private UserMercenary? _userMercenary;
    private MercenaryData? _mercData;
    private EvolutionData? _evoData;
    private bool _isOwner;

    public CharacterModelWidget ModelWidget => _CharacterModelWidget;

    public WindowConfig WinConfig
    {
        get
        {
            (_config.HasSelectedTab, _config.SelectedTab) = (true, _currentTab);
            _config.TabConfig = CurrentPage?.GetTabConfig();
            return _config;
        }
    }

    private bool IsIdol => _mercData is { IsIdol: true };

    [SampleScreen(Player = "Veteran")]
    public static void HeroDetails() => Show(hero => hero.GetGameData()?.IsIdol == false);

    [SampleScreen(Player = "Veteran")]
    public static void LampDetails() => Show(hero => hero.GetGameData() is { IsIdol: true, NoEnhance: true });

    public void Configure(WindowConfig? config) => Init(config as Config);

    public void Init(Config? config)
    {
        if (config?.UserMercenary is not { } hero)
            return;
        _config = config;
        _isOwner = ServiceLocator.Require<MercenaryManager>().HasMercenary(hero.ID);
        (_userMercenary, _mercData) = (hero, config.MercenaryData ?? hero.GetGameData());
        _evoData = Gamedata.Evolution.FindByPK(hero.EvoId);
        (_tabConfig.UserMercenary, _tabConfig.Parent) = (hero, this);
        ChooseFirstTab();
        SetInfoWidget();
        SetupCharacterModel(SetCameraTarget);
        ServiceLocator.Get<CharacterLayoutController>()?.EnableSingleCamera();
        SetCameraTarget();
        _NavBar.Object.Active = _isOwner;
        SetupTopBar();
    }

    /// <param name="onLoaded">Called when the hero stands on the stage.</param>
    public void SetupCharacterModel(Action? onLoaded = null) => _CharacterModelWidget.Init(new()
    {
        MercenaryDataID = _userMercenary?.GID ?? "",
        LoadedCallback = onLoaded,
        SetUpActorOnReturn = true,
    });

    public void FadeInScreen() => _Anim?.Play(SCREEN_IN_ANIM);

    /// <summary>Leaves the stage to an upgrade's effect.</summary>
    public void FadeOutScreen()
    {
        _Anim?.Play(SCREEN_OUT_ANIM);
        HideBanners();
        _topBar.Live()?.PlayAreaAnim(OverlayController.LayoutArea.Top, OverlayAreaController.AreaAnim.Out);
    }

    public override void OnLeave()
    {
        base.OnLeave();
        ReleaseTopBar();
        _CharacterModelWidget.OnLeave();
    }

    public override void OnReturn()
    {
        base.OnReturn();
        _CharacterModelWidget.OnReturn();
        SetInfoWidget();
    }

    public override void OnBackButton()
    {
        base.OnBackButton();
        _CharacterModelWidget.Actor?.CleanUpAllMoves();
        if (_config.ModeReturn)
            HubMode.ReturnToPrevious();
        else
            _config.PreviousWindowsState?.OpenWindows();
    }

    public override void Close(Action<WindowController>? onComplete)
    {
        SaveHero();
        base.Close(onComplete);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _LevelUpSummaryController.SafeSetActive(false);
        _TabContainer.AsyncTabViewDelegate = this;
        _TabContainer.AddListener(this);
    }

    private static void Show(Func<UserMercenary, bool> isWanted) => PartyManagementMode.ShowPartyMode(new()
    {
        RequiredScreen = PartyManagementMode.ScreenName.CharacterInfo,
        UserMercenary = ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries?.FirstOrDefault(isWanted),
    });

    private void SetCameraTarget() =>
        ServiceLocator.Get<CharacterLayoutController>()?.SetSingleCameraTarget(_CharacterModelWidget.CharacterModel, _CharacterReference);

    /// <summary>Lock and equipped skill are only sent when the screen closes, unless the hero has just been sold.</summary>
    private void SaveHero()
    {
        var heroes = ServiceLocator.Require<MercenaryManager>();
        if (heroes.HasMercenary(_userMercenary?.ID))
            heroes.CheckUpdateMercenary(_userMercenary);
    }
}
