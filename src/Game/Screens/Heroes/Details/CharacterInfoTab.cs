/*
 * Fills the information page for one hero and switches between its stats, skills and background.
 * Init stores the hero through the base class, then splits: an idol gets one widget and no tabs,
 * while other heroes get three filled sections and a tab bar. A click on a tab comes back through
 * the tab controller to ToggleInfoScreens, which records the section and shows it alone. That
 * record outlives Init, so a page filled again opens at the section last chosen.
 */
using Brask.Client.Model;
using Brask.Sarvec.UI;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The page that tells about the hero: stats, skills, background.</summary>
public sealed class CharacterInfoTab : CharacterInfoTabViewCell
{
    /// <summary>
    /// These values are not the positions of the buttons: SetUpTabs puts Skills second and
    /// ExtraInfo third. Button 1 therefore opens Skills (2), and button 2 opens ExtraInfo (1).
    /// </summary>
    public enum CharacterInfoTabs
    {
        MainInfo = 0,
        ExtraInfo = 1,
        Skills = 2,
    }

    [Stored] private CharacterStatSummaryWidget? _CharacterStatSummary = null;
    [Stored] private CharacterAdditionalInfoWidget? _CharacterExtraInfoWidget = null;
    [Stored] private SkillTab? _SkillsTab = null;
    [Stored] private IdolInfoWidget? _IdolInfoWidget = null;
    [Stored] private CharacterInfoTabController? _TabController = null;
    [Stored] private ButtonBaseController? _SellButton = null;

    /// <summary>What can be done with the hero. It belongs to the stats.</summary>
    [Stored] private SceneObject? _MainInfoButton = null;
    [Stored] private ButtonBaseController _RenameButton = null!;
    [Stored] private ButtonBaseController _RenameButtonNotAwakened = null!;

    /// <summary>
    /// Kept in step with the button marked in the tab controller: both start at the stats, change
    /// on a click and survive another Init.
    /// </summary>
    private CharacterInfoTabs _currentCharacterInfoTabs = CharacterInfoTabs.MainInfo;

    [SampleScreen(Player = "Veteran")]
    public static void HeroSkills() => App.Run(OpenAtTab(1));

    [SampleScreen(Player = "Veteran")]
    public static void HeroBackground() => App.Run(OpenAtTab(2));

    public override void Init(Config config)
    {
        base.Init(config);
        if (config.UserMercenary is not { } hero)
            return;
        bool isIdol = hero.GetGameData() is { IsIdol: true };
        ShowMercenaryInfo(!isIdol);
        ShowIdolInfo(isIdol);
        _TabController.SafeSetActive(!isIdol);
        if (isIdol)
        {
            SetIdolInfoWidget(hero);
            // An idol returns before ToggleInfoScreens, which otherwise decides about these
            // buttons, so they have to be hidden here.
            _MainInfoButton.SafeSetActive(false);
            return;
        }
        SetMercenaryInfoWidget(hero);
        SetExtraInfoWidget(hero);
        SetUpSkillsTab();
        // Only the first call builds buttons. Their click handlers can stay for later heroes
        // because they refer to the page and a section, not to a hero.
        SetUpTabs();
        _SellButton?.LooksDisabled = !HeroSale.IsAllowed(hero);
        _RenameButton.Object.Active = hero.Awakening > 0;
        _RenameButtonNotAwakened.Object.Active = hero.Awakening == 0;
        // Runs last so that only the remembered section stays visible, whatever was shown further
        // up.
        ToggleInfoScreens(_currentCharacterInfoTabs);
    }

    public void ToggleInfoScreens(CharacterInfoTabs tab)
    {
        _currentCharacterInfoTabs = tab;
        _MainInfoButton.SafeSetActive(tab == CharacterInfoTabs.MainInfo);
        _SkillsTab.SafeSetActive(tab == CharacterInfoTabs.Skills);
        ShowMercenaryInfo(tab == CharacterInfoTabs.MainInfo);
        ShowExtraInfo(tab == CharacterInfoTabs.ExtraInfo);
        // Init comes through here too, so returning to a page that remembers Skills also asks for
        // the tutorial, not just a click.
        if (tab == CharacterInfoTabs.Skills)
            FtueManager.CheckAndStartSequence("fte_skills", isPrefix: true);
    }

    public void ShowMercenaryInfo(bool isShown) => _CharacterStatSummary.SafeSetActive(isShown);

    public void ShowIdolInfo(bool isShown) => _IdolInfoWidget.SafeSetActive(isShown);

    public void ShowExtraInfo(bool isShown) => _CharacterExtraInfoWidget.SafeSetActive(isShown);

    public void SetMercenaryInfoWidget(UserMercenary hero) =>
        _CharacterStatSummary?.Init(new() { UserMercenary = hero, MercenaryData = hero.GetGameData(), ShowTalismanValue = true });

    public void SetExtraInfoWidget(UserMercenary hero) => _CharacterExtraInfoWidget?.Init(new() { UserMercenary = hero });

    public void SetIdolInfoWidget(UserMercenary hero) => _IdolInfoWidget?.Init(new() { UserMercenary = hero });

    public void SetUpSkillsTab() => _SkillsTab?.Init(new() { UserMercenary = _userMercenary, Parent = _parent });

    public void SetUpTabs() => _TabController?.Init(
    [
        MakeTab("ID_UI_CHARACTER_INFO_STATS_TITLE", CharacterInfoTabs.MainInfo),
        MakeTab("ID_TABS_SKILLS", CharacterInfoTabs.Skills),
        MakeTab("ID_POD_CARD_MENU_INFO_BUTTON", CharacterInfoTabs.ExtraInfo),
    ]);

    /// <summary>
    /// Touches only the button that Init made visible for the hero's awakening; the hidden one
    /// keeps its state.
    /// </summary>
    public void UpdateRenameButtons(ButtonState state)
    {
        foreach (var button in (ButtonBaseController[])[_RenameButton, _RenameButtonNotAwakened])
            if (button.Object.Active)
                button.SetState(state);
    }

    [Handler]
    public void OnClickSell() => HeroSale.Start(_userMercenary, Const.SELL_MERCENARY_PREFAB);

    /// <summary>Only awakened heroes take a name.</summary>
    [Handler]
    public void OnClickRename()
    {
        if (_userMercenary is not { } hero)
            return;
        // This asks the hero's game data, whereas Init picks the visible button by the hero's own
        // Awakening count.
        if (!RenameMercenaryController.IsRenameAvailable(hero))
        {
            GlobalCalloutsController.ShowCallout(LocalizeText("ID_RENAME_MERCENARY_ERROR_MUST_AWAKE"));
            return;
        }
        if (WindowsManager.Open<RenameMercenaryController>(Const.RENAME_CHARACTER_PREFAB, UILayer.POPUP) is not { } popup)
            return;
        // The button stays disabled while the popup is open and comes back however it closes,
        // after success or failure. The stats are filled again only after a successful rename, to
        // show the new name.
        UpdateRenameButtons(ButtonState.DISABLED);
        popup.OnCloseCallback = _ => UpdateRenameButtons(ButtonState.ACTIVE);
        popup.Init(() => SetMercenaryInfoWidget(hero), hero);
    }

    protected override void OnEnable() => _TabController?.PlayCurrentButtonActiveAnimation();

    private static IEnumerator<Wait> OpenAtTab(int index)
    {
        CharacterInfoController.HeroDetails();
        // The hero is set at the start of Init and the tab buttons are made in the same call, so
        // once a page has a hero its buttons can be clicked.
        yield return Wait.Until(() => Scenes.All<CharacterInfoTab>().Any(page => page._userMercenary != null));
        Scenes.All<TopBarTabButton>()[index].OnClick();
    }

    private ButtonListWidgetController.ButtonConfig MakeTab(string text, CharacterInfoTabs tab) =>
        new() { Text = LocalizeText(text), OnClick = () => ToggleInfoScreens(tab) };
}
