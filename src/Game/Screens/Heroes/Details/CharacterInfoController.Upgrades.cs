using Brask.Client.Model;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// What the pages ask for around an upgrade: banners before it, the summary after it.
public sealed partial class CharacterInfoController
{
    public const string ENHANCE_TAB_SKILL_LEVEL_UP = "ENHANCE_TAB_SKILL_LEVEL_UP";
    public const string EVOLVE_TAB_SKILL_LEVEL_UP = "EVOLVE_TAB_SKILL_LEVEL_UP";

    [Stored] private LevelUpSummaryController? _LevelUpSummaryController = null;
    [Stored] private SceneObject? _LevelUpSummaryContainer = null;
    [Stored] private SkillLevelUpWidget? _SkillLevelUpWidget = null;
    [Stored] private PerfectEvoWidget? _PerfectEvoWidget = null;

    private BaseSummaryController? _currentSummary;

    /// <summary>The number that the skill banner has shown last; -1: none.</summary>
    private int _bonusSkillLevels = -1;

    private bool _possiblePerfectEvo;

    /// <summary>Announces skill levels.</summary>
    /// <param name="levels">0 takes the banner away.</param>
    /// <param name="eventName">Says which page asks; each has a tutorial of its own.</param>
    /// <param name="canLevelUp">The hero's skills can take all these levels.</param>
    public void SetSkillLevelUpWidget(int levels, string eventName, bool canLevelUp)
    {
        if (_SkillLevelUpWidget is not { } banner || levels == _bonusSkillLevels)
            return;
        _bonusSkillLevels = levels;
        if (levels > 0)
        {
            banner.SetSkillLevelUpText(levels, maxLevel: !canLevelUp);
            banner.FadeInWidget();
            Run(StartTutorial(eventName));
        }
        else if (banner.HasAlpha())
        {
            banner.FadeOutWidget();
        }
    }

    /// <summary>Announces a perfect evolution.</summary>
    /// <param name="eventName">Not used.</param>
    public void SetPerfectEvoWidget(bool possiblePerfect, string eventName)
    {
        if (_PerfectEvoWidget is not { } banner)
            return;
        if (possiblePerfect && !(_possiblePerfectEvo && banner.HasAlpha()))
            banner.FadeInWidget();
        else if (!possiblePerfect && banner.HasAlpha())
            banner.FadeOutWidget();
        _possiblePerfectEvo = possiblePerfect;
    }

    /// <summary>Lets the hero cheer, then shows what the upgrade has changed.</summary>
    /// <param name="summary">The summary's asset path.</param>
    /// <param name="oldMerc">A copy from before the request.</param>
    public void OpenLevelupSummary(string summary, UserMercenary oldMerc, UserMercenary currMerc, bool displayLevelComparison)
    {
        if (_LevelUpSummaryController is not { } backdrop || _LevelUpSummaryContainer == null)
            return;
        (_userMercenary, _mercData) = (currMerc, currMerc.GetGameData());
        _tabConfig.UserMercenary = _config.UserMercenary = currMerc;
        backdrop.Object.Active = true;
        SetTopBarVisible(false);
        var config = new BaseSummaryController.Config
        {
            OldMercenary = oldMerc,
            CurrentMercenary = currMerc,
            Parent = this,
            Callback = ShowSummary,
            DisplayLevelComparison = displayLevelComparison,
        };
        if (_CharacterModelWidget.Actor is { } actor)
        {
            actor.ToggleReady(false);
            actor.PlayVictory(() => LoadSummary(summary, config));
        }
        else
        {
            LoadSummary(summary, config);
        }
    }

    public void CloseLevelUpSummary()
    {
        AdaptTabs();
        SetupCharacterModel();
        // Might has risen, and an awakened hero has another name.
        SetupTopBar();
        _LevelUpSummaryController?.FadeOutScreen(() => _LevelUpSummaryController.SafeSetActive(false));
        FadeInScreen();
        _topBar.Live()?.PlayAreaAnim(OverlayController.LayoutArea.Top, OverlayAreaController.AreaAnim.In);
        _currentSummary.Live()?.Object.Destroy();
        _currentSummary = null;
        _CharacterModelWidget.Actor?.ToggleReady(true);
    }

    private IEnumerator<Wait> StartTutorial(string eventName)
    {
        // The window in which the player has chosen the material is still in front.
        yield return Wait.Until(() => TopMostWindow);
        if (eventName == ENHANCE_TAB_SKILL_LEVEL_UP)
            FtueManager.CheckAndStartSequence("fte_feature_skills_level_up_01", isPrefix: false);
        else if (eventName == EVOLVE_TAB_SKILL_LEVEL_UP)
            FtueManager.CheckAndStartSequence("fte_feature_perfect_evolution_01", isPrefix: false);
    }

    private void LoadSummary(string path, BaseSummaryController.Config config) =>
        UIPrefabsManager.LoadAsync<BaseSummaryController>(path, instantiate: true, summary =>
        {
            if (Destroyed)
            {
                summary?.Object.Destroy();
                return;
            }
            if (summary == null)
            {
                // The upgrade is done all the same, and the player needs the screen back.
                SetTopBarVisible(true);
                ShowUpgradedHero();
                CloseLevelUpSummary();
                return;
            }
            summary.Object.SetParent(_LevelUpSummaryContainer!);
            _currentSummary = summary;
            summary.Init(config);
        });

    private void ShowSummary() => _LevelUpSummaryController?.FadeInScreen(() =>
    {
        _currentSummary.Live()?.StartAnimations(null, sequence: true);
        ShowUpgradedHero();
    });

    private void ShowUpgradedHero()
    {
        AdaptNavbar();
        ResetTab(resetParent: true, resetChild: true);
    }

    /// <summary>A hero that has reached its highest level goes on to evolve, and back.</summary>
    private void AdaptTabs()
    {
        if (_currentTab is TabName.Evolve or TabName.Enhance && _mercData is { NoEnhance: false })
            _NavBar.ClickButton(_TabNames.IndexOf(IsAtMaxLevel() ? TabName.Evolve : TabName.Enhance));
    }

    /// <summary>A new page has its own announcements.</summary>
    private void ForgetBanners()
    {
        _bonusSkillLevels = -1;
        _possiblePerfectEvo = false;
        HideBanners();
    }

    private void HideBanners()
    {
        _SkillLevelUpWidget?.SetAlpha(0);
        _PerfectEvoWidget?.SetAlpha(0);
    }
}
