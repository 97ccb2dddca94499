/*
 * Runs the page on which a hero gains experience from chosen heroes: its level, preview, price and
 * buttons. Init sets up a page with nothing chosen; after that a change of _selectedMerceIds goes
 * through OnSelectionChange, which computes an EnhancementPreview and writes it to the widgets,
 * _enhanceCost and _isFullEnhance. The click on the button relies on those two fields, so they
 * must match the choice. It passes the checks and the warnings one after another before Upgrade is
 * called, and the page is reset in the callback given to it.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Uses up other heroes to give the shown one experience.</summary>
public sealed partial class EnhanceTab : UpgradeTab, IScrollViewDelegate
{
    private const int DEFAULT_ENHANCE_SLOTS = 8;

    private static readonly Celebration enhanceCelebration = new(
        "hub_enhance", "ec_ui_chr_enhance", GameEventsConstants.ON_FX_CHARACTER_ENHANCE, Const.CHARACTER_ENHANCE_SUMMARY_SCREEN_PREFAB);

    [Stored] private CharacterInfoWidget _CharacterInfo = null!;
    [Stored] private ButtonBaseController _EnhanceButton = null!;
    [Stored] private ButtonBaseController _ClearButton = null!;
    [Stored] private Label _SlotsText = null!;
    [Stored] private Label? _LevelNow = null;
    [Stored] private Label? _LevelLimit = null;

    /// <summary>Leads from the present to the expected level.</summary>
    [Stored] private SceneObject? _LevelStep = null;

    /// <summary>The chosen materials in the order of their choice. They stay chosen while a filter hides them.</summary>
    private readonly List<string> _selectedMerceIds = [];

    private EvolutionData? _evoData;
    private int _enhanceSlots = -1;

    /// <summary>The chosen materials are enough for the highest level.</summary>
    private bool _isFullEnhance;
    private int _enhanceCost;

    private static MercenaryManager Heroes => ServiceLocator.Require<MercenaryManager>();

    public override void Init(Config config)
    {
        base.Init(config);
        _isFullEnhance = false;
        _evoData = Gamedata.Evolution.FindByPK(_userMercenary?.EvoId ?? "");
        _filterConfig ??= HeroListFilter.Create(UserMercenarySort.SortOrder.DESCENDING);
        ShowLevel();
        // A number below 1 means not yet read, so later calls of Init keep the value.
        if (_enhanceSlots < 1)
            _enhanceSlots = Gamedata.Constants.GetIntConstant("default_player_enhance_slots", DEFAULT_ENHANCE_SLOTS);
        ShowSlots();
        SetPrice(0);
        SetButtons(isAnyChosen: false);
        _parent?.SetSkillLevelUpWidget(0, "", canLevelUp: false);
        BuildCardSelection();
        SetScrollView();
    }

    [Handler]
    public void ClickedEnhanceMercenary()
    {
        // Without evolution data the comparison with null is false, so the click goes on.
        if (_userMercenary is not { } hero || hero.Level >= _evoData?.MaxLevel)
            return;
        if (_selectedMerceIds.Count == 0)
        {
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_UPGRADE_NOBODY_CHOSEN"));
            return;
        }
        if (UpsellWindowManager.OfferMissingCoins(_enhanceCost))
            return;
        // Each question gets the next step as a callback, so Upgrade runs when both have let the
        // player through.
        WarnOfLastLesson(hero, () => HeroConsumption.WarnOfLoss(hero, Heroes.GetUserMercenariesById(_selectedMerceIds), () =>
            Upgrade(enhanceCelebration, done => Heroes.EnhanceMercenary(hero.ID, _selectedMerceIds, done), () =>
            {
                // The cards must start before ClearAll, because FlyCardsToHero looks for those
                // still marked as selected. The configs are rebuilt, as the heroes used up should
                // no longer be offered.
                FlyCardsToHero();
                ClearAll(reBuildConfigs: true);
                ShowLevel();
            })));
    }

    [Handler]
    public void ClickedClearButton() => ClearAll(reBuildConfigs: false);

    [Handler]
    public void OnGachaButtonClicked() => GachaMode.ShowGachaMode(new());

    public bool CheckAffinityBonus(UserMercenary material) => _userMercenary != null && EnhancementRules.HasAffinityBonus(material, _userMercenary);

    protected override void OnDisable()
    {
        base.OnDisable();
        _ScrollView.SetDirty();
        _selectedMerceIds.Clear();
        // A destroyed page has no widgets left to write to.
        if (_userMercenary != null && !Destroyed)
            OnSelectionChange();
    }

    /// <summary>Asks before the very last level if skills would stay behind: nobody can be enhanced after it.</summary>
    private void WarnOfLastLesson(UserMercenary hero, Action goOn)
    {
        // What the materials add themselves counts: with 3 skill levels missing, 2 such materials
        // bring up the question and 3 do not.
        int raised = Heroes.GetUserMercenariesById(_selectedMerceIds).Count(material => EnhancementRules.RaisesSkill(material, hero));
        if (_isFullEnhance && _evoData is { NextId: "" } last && HeroSkills.CountMissingLevels(hero, last) > raised)
            Alert.Ask(
                LocalizeText("ID_LAST_LESSON_TITLE"), LocalizeText("ID_LAST_LESSON_TEXT", RichText.Quote(hero.LocalizedCustomName)), "ID_HERO_TAB_ENHANCE", goOn);
        else
            goOn();
    }

    private void ShowLevel()
    {
        _CharacterInfo.Init(new() { UserMercenary = _userMercenary });
        _LevelNow.SafeSetText(LocalizeText(BaseSummaryController.LEVEL_FORMAT, _userMercenary?.Level));
        _LevelStep.SafeSetActive(false);
        _LevelLimit.SafeSetText(LocalizeText("ID_ENHANCE_LEVEL_LIMIT", _evoData?.MaxLevel));
    }

    private void ClearAll(bool reBuildConfigs)
    {
        _selectedMerceIds.Clear();
        if (reBuildConfigs)
            BuildCardSelection();
        else
            _characterViewConfig.ForEach(card => (card.IsSelected, card.IsAffinityBonusEnabled) = (false, false));
        // The configs are objects that the list keeps, so resetting them in place is enough while
        // the heroes stay the same.
        SetScrollView();
        OnSelectionChange();
    }

    private void OnSelectionChange()
    {
        ShowSlots();
        SetButtons(isAnyChosen: _selectedMerceIds.Count > 0);
        // Without a hero or its evolution data the preview, price and _isFullEnhance keep their
        // last values.
        if (_userMercenary is not { } hero || _evoData is not { } stage)
            return;

        var preview = EnhancementPreview.Create(hero, stage, Heroes.GetUserMercenariesById(_selectedMerceIds));
        _parent?.SetSkillLevelUpWidget(
            preview.SkillLevels, CharacterInfoController.ENHANCE_TAB_SKILL_LEVEL_UP, _CharacterInfo.CanLevelUpSkills(preview.SkillLevels, hero.EvoId));
        ShowPreview(hero, preview);
        SetPrice(preview.Price);
    }

    private void ShowPreview(UserMercenary hero, EnhancementPreview preview)
    {
        // With two levels gained and half of the next, the expected bar is full, the level text
        // shows two more and the percentage is 250. With none gained and 0.4 of the level filled,
        // the expected bar shows 0.4 beside the present one, and the text 40%.
        bool gainsLevel = preview.LevelsGained > 0;
        _CharacterInfo.SetExpectedExperienceBar(gainsLevel ? 1 : preview.Progress);
        _CharacterInfo.SetExpectedLevelText(hero.Level + preview.LevelsGained);
        _CharacterInfo.ShowExpectedLevelTextActive(gainsLevel);
        _LevelStep.SafeSetActive(gainsLevel);
        _CharacterInfo.ShowExperienceBarActive(!gainsLevel);
        _CharacterInfo.ShowExpectedExperienceBarActive(_selectedMerceIds.Count > 0);
        _CharacterInfo.SetMaxLevelLabelActive(true);
        // IsRefused reads this to turn away further heroes, and taking one out computes it anew.
        _isFullEnhance = preview.IsMaxLevel;
        if (preview.IsMaxLevel)
            _CharacterInfo.SetMaxLevelText();
        else
            _CharacterInfo.SetLevelPercentageText($"{preview.Percent}%");
    }

    /// <summary>A click on the first, without anybody chosen, says so.</summary>
    private void SetButtons(bool isAnyChosen)
    {
        _EnhanceButton.LooksDisabled = !isAnyChosen;
        _ClearButton.SetState(isAnyChosen ? ButtonState.ACTIVE : ButtonState.DISABLED);
    }

    private void ShowSlots() => _SlotsText.Text = $"{_selectedMerceIds.Count}/{_enhanceSlots}";

    private void SetPrice(int price)
    {
        // Kept beside the label, so that the coins checked at the click are those the button
        // shows.
        _enhanceCost = price;
        _EnhanceButton.SetText(LocalizeText("ID_ENHANCE_BUTTON", GameCurrency.FormatWithIcon(GameCurrency.Type.Soft, price)));
    }
}
