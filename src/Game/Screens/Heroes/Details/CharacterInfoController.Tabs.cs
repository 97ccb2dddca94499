/*
 * Ties the navigation buttons to the pages of the hero window. A chosen button reaches
 * OnButtonSelected, which has the container select the page; OnTabChange then sets the stats
 * beside the hero, clears the banners and asks for a reset. The reset waits for the end of the
 * frame and fills the page in front from _tabConfig, which the pages share. Which buttons appear
 * depends on the hero's level, its evolution entry and whether it is an idol, so AdaptNavbar must
 * run again when these change.
 */
using Engine;

namespace Brask.Sarvik.UI;

// The pages and the buttons that lead to them.
public sealed partial class CharacterInfoController : IButtonBaseToggleGroupDelegate, IAsyncTabViewDelegate, ITabViewListener
{
    private const string TAB_PATH = Const.CHARACTER_INFO_TABS_DIR + "1.2.1_";

    [Stored] private ButtonBaseToggleGroup _NavBar = null!;
    [Stored] private AsyncTabView _TabContainer = null!;
    /// <summary>
    /// Positions in this list are the tab indexes. OnTabChange and ChooseFirstTab cast between
    /// index and TabName, so the list has to follow the enum's values.
    /// </summary>
    [Stored] private List<TabName> _TabNames = [];
    [Stored] private CharacterStatSummaryWidget? _FullStatsGroup = null;
    [Stored] private IdolInfoWidget? _IdolInfoWidget = null;

    private TabName _currentTab;
    private int _defaultTab;

    private CharacterInfoTabViewCell? CurrentPage => _TabContainer.GetTab(_TabContainer.CurrentTab) as CharacterInfoTabViewCell;

    /// <summary>At the end of the frame, shows again what has changed.</summary>
    /// <param name="resetParent">The stats beside the hero.</param>
    /// <param name="resetChild">The page in front.</param>
    public void ResetTab(bool resetParent, bool resetChild) => Run(ResetAtEndOfFrame(resetParent, resetChild));

    /// <summary>Fills the stats beside the hero.</summary>
    public void SetInfoWidget()
    {
        if (_userMercenary == null)
            return;
        if (IsIdol)
            _IdolInfoWidget?.Init(new() { UserMercenary = _userMercenary });
        _FullStatsGroup?.Init(new() { UserMercenary = _userMercenary, MercenaryData = _mercData });
    }

    public List<string> GetTabs() => _TabNames.ConvertAll(static name => TAB_PATH + name);

    public int GetDefaultTab() => _defaultTab;

    public void OnTabsSetup()
    {
        _NavBar.Init(this, _defaultTab);
        AdaptNavbar();
    }

    public bool ValidateSelection(int index, ButtonBaseController button) => true;

    public void OnButtonSelected(int index, ButtonBaseController button)
    {
        // Asked before SelectTab, which may create the page; afterwards new and old could not be
        // told apart.
        bool isNew = _TabContainer.GetTab(index) == null;
        _TabContainer.SelectTab(index);

        // A page is first seen after its first Init, at the end of the frame.
        if (isNew && _TabContainer.GetTab(index) is { } page)
            page.Object.Active = false;
    }

    public void OnTabChange(int previousTab, int currentTab)
    {
        // ShowStatsOfTab reads this, so it is set first.
        _currentTab = (TabName)currentTab;
        ShowStatsOfTab();
        ForgetBanners();
        ResetTab(resetParent: true, resetChild: true);
    }

    private IEnumerator<Wait> ResetAtEndOfFrame(bool resetParent, bool resetChild)
    {
        yield return Wait.EndOfFrame;
        // Looked up after the wait, so the page that is in front by then gets filled; there is
        // none if it has not loaded.
        if (resetChild && CurrentPage is { } page)
        {
            page.Object.Active = true;
            _tabConfig.TabConfig = _config.TabConfig;
            page.Init(_tabConfig);
        }
        if (resetParent)
            SetInfoWidget();
    }

    private void ShowStatsOfTab()
    {
        bool isUpgrade = _currentTab is TabName.Evolve or TabName.Enhance;
        _FullStatsGroup.SafeSetActive(isUpgrade);
        _IdolInfoWidget.SafeSetActive(IsIdol && !isUpgrade);
    }

    private void ChooseFirstTab()
    {
        if (_config.HasSelectedTab)
        {
            // A tab that is not in the list gives -1 and so the first page. The request counts
            // once.
            _defaultTab = Math.Max(0, _TabNames.IndexOf(_config.SelectedTab));
            _config.HasSelectedTab = false;
        }
        else if (!IsIdol)
        {
            _defaultTab = (int)TabName.CharacterInfoTabs;
        }
        else
        {
            // Upgrades come before the description, which comes before the awakening.
            _defaultTab = (int)(
                CanEvolve() ? TabName.Evolve
                : CanEnhance() ? TabName.Enhance
                : _mercData!.LevelSkill ? TabName.CharacterInfoTabs
                : CanAwaken() ? TabName.ClassTransfer
                : (TabName)_defaultTab);
        }
    }

    private void AdaptNavbar()
    {
        // Read first, as the checks below take the highest level from it.
        _evoData = Gamedata.Evolution.FindByPK(_userMercenary?.EvoId ?? "");
        ShowButton(TabName.Evolve, CanEvolve());
        ShowButton(TabName.Enhance, CanEnhance());
        ShowButton(TabName.ClassTransfer, CanAwaken());
        if (!IsIdol)
            return;
        ShowButton(TabName.CharacterInfoTabs, _mercData!.LevelSkill);
        ShowButton(TabName.Enchantments, false);
        ShowButton(TabName.Promote, false);
        ShowButton(TabName.Talisman, false);
    }

    private void ShowButton(TabName tab, bool shown) => _NavBar.SetButtonActive(_TabNames.IndexOf(tab), shown);

    /// <summary>
    /// At level 40 of 40 this holds. Without an evolution entry the limit is 0, so any level from 0
    /// up counts as the highest.
    /// </summary>
    private bool IsAtMaxLevel() => _userMercenary != null && _userMercenary.Level >= (_evoData?.MaxLevel ?? 0);

    /// <summary>
    /// Level decides between evolving and enhancing; an idol's flags can rule out either, so it may
    /// have neither.
    /// </summary>
    private bool CanEvolve() => IsAtMaxLevel() && !(IsIdol && _mercData!.NoEvo);

    private bool CanEnhance() => !IsAtMaxLevel() && !(IsIdol && _mercData!.NoEnhance);

    private bool CanAwaken() => _mercData is { } hero && (hero.IsAwakened || !string.IsNullOrEmpty(hero.AwakenTo));
}
