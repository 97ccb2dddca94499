/*
 * Runs the codex page of one hero: its texts, skills and model. Init, also reached through
 * Configure, stores the config, shows the hero and then fills the selectors; they come last
 * because they need the updater and the game data that ShowHero stores. The arrows go through
 * Step, which picks a neighbour from the filtered codex list and calls Init again. ShowHero puts
 * the hero on the page, for a new hero as for a new form.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvec.UI;

/// <summary>A hero's page in the codex. It shows the hero in any of its forms, and leads on to the next hero.</summary>
public sealed partial class CardCollectionInfoWindow : SarvikWindowController, IWindowConfigurable
{
    public sealed class Config : WindowConfig
    {
        /// <summary>In the form that is shown.</summary>
        public UserMercenary? UserMercenary;
        public MercenaryData? MercenaryData;

        /// <summary>The hero's place in the codex, as the player has sorted and filtered it.</summary>
        public int Index;
        public bool ModeReturn;
        public TransitionWindowsInfo? PreviousWindowsState;
    }

    [Stored] private CharacterStatSummaryWidget? _StatSummaryWidget = null;
    [Stored] private SkillInfoWidget[] _SkillWidgets = [];
    [Stored] private CharacterModelWidget _CharacterModelWidget = null!;
    [Stored] private UIRect? _CharacterReference = null;
    [Stored] private SceneObject? _OwnedText = null;

    private Config _config = new();
    private MercenaryStatsUpdater _updater = null!;

    public WindowConfig WinConfig => _config;

    private static MercenaryManager Heroes => ServiceLocator.Require<MercenaryManager>();

    [SampleScreen(Player = "Veteran")]
    public static void CodexHero() => Open(Heroes.GetCodexListUnawakened());

    public void Configure(WindowConfig? config) => Init(config as Config);

    public void Init(Config? config)
    {
        // Without a hero the page keeps what it had.
        if (config?.UserMercenary is not { } hero)
            return;
        _config = config;
        _updater = new(Gamedata.Mercenaries);
        ShowHero(hero, isOtherFigure: true);
        SetUpSelectors();
    }

    [Handler]
    public void OnRightArrowClicked() => Step(1);

    [Handler]
    public void OnLeftArrowClicked() => Step(-1);

    public override void OnLeave()
    {
        base.OnLeave();
        _CharacterModelWidget.OnLeave();
    }

    public override void OnReturn()
    {
        base.OnReturn();
        _CharacterModelWidget.OnReturn();
        // The top bar is shared between screens, so the title has to be written again.
        SetTitle();
    }

    public override void OnBackButton()
    {
        base.OnBackButton();
        // The config says which way leads back: to the hub's previous mode, or to the windows that
        // were open before.
        if (_config.ModeReturn)
            HubMode.ReturnToPrevious();
        else
            _config.PreviousWindowsState?.OpenWindows();
    }

    private static void Open(List<UserMercenary> heroes)
    {
        // Step goes through this list, which must hold at least one hero.
        Heroes.FilteredCodexList = heroes;
        PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CodexInfo, UserMercenary = heroes[0] });
    }

    /// <summary>Goes round at the ends. A tap before the last hero has arrived does nothing.</summary>
    private void Step(int step)
    {
        if (_CharacterModelWidget.IsLoading || Heroes.FilteredCodexList is not { Count: > 0 } codex)
            return;
        // Adding the count keeps the sum from going negative: with 5 heroes, left from 0 gives (0
        // - 1 + 5) % 5 = 4, and right from 4 gives 10 % 5 = 0.
        _config.Index = (_config.Index + step + codex.Count) % codex.Count;
        _config.UserMercenary = codex[_config.Index];
        Init(_config);
    }

    private void ShowHero(UserMercenary hero, bool isOtherFigure)
    {
        (_config.UserMercenary, _config.MercenaryData) = (hero, hero.GetGameData());
        SetTitle();
        _OwnedText.SafeSetActive(Heroes.GetMercenaryCollectionInfo(hero.GID).MercenaryState == MercenaryCollectionInfo.STATE.HASOWNED);
        _StatSummaryWidget?.Init(new() { UserMercenary = hero, MercenaryData = _config.MercenaryData });
        foreach (var (i, widget) in _SkillWidgets.Index())
        {
            // Spare widgets are hidden; skills beyond the last widget are not shown.
            widget.Object.Active = i < hero.Skills.Count;
            if (i < hero.Skills.Count)
                widget.Init(new() { Mercenary = hero, MercenarySkill = hero.Skills[i], SkillIndex = i });
        }
        // Another rarity or star level keeps the figure, so model and camera stay as they are.
        if (!isOtherFigure)
            return;
        // The camera is aimed at once, and again from the callback when the model has loaded.
        _CharacterModelWidget.Init(new() { MercenaryDataID = hero.GID, LoadedCallback = SetCameraTarget });
        ServiceLocator.Get<CharacterLayoutController>()?.EnableSingleCamera();
        SetCameraTarget();
    }

    private void SetCameraTarget() =>
        ServiceLocator.Get<CharacterLayoutController>()?.SetSingleCameraTarget(_CharacterModelWidget.CharacterModel, _CharacterReference);

    private void SetTitle() => _topBar.Live()?.SetWidgetText(WidgetType.Title, LocalizeText(_config.MercenaryData?.LocalizationName ?? ""));
}
