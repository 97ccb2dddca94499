/*
 * Fills a hero card from a Config, for an owned hero or for a bare template with a level and
 * rarity. Init first settles which data to show and falls back to an empty frame if there is none.
 * An owned hero then gets its progress, might, stats and lock, while a template takes its level
 * and rarity from the Config. ShowTemplate finishes both paths with what depends on the template:
 * portrait, idol marks, rarity tint, affinity and class. The public setters can change single
 * parts afterwards, until the next Init overwrites them.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows a hero in a small space: portrait, name, level, experience, stars, might and more. Every part is optional.</summary>
public sealed partial class CharacterInfoWidget : UIComponentBase
{
    public sealed class Config
    {
        /// <summary>
        /// Takes precedence: when it is set, its own game data is used and MercenaryData is
        /// ignored.
        /// </summary>
        public UserMercenary? UserMercenary;

        /// <summary>Shown with <see cref="Level"/> and <see cref="Rarity"/> when there is no <see cref="UserMercenary"/>.</summary>
        public MercenaryData? MercenaryData;
        /// <summary>
        /// For a template, 0 hides the level object.
        /// </summary>
        public int Level;
        public int Rarity;
        public string EvoWidgetPrefab = Const.CHARACTER_EVO_WIDGET_PREFAB;

        /// <summary>Shows the stars that the hero can still earn, too.</summary>
        public bool ShowMaxEvoSlots = true;

        /// <summary>In a list of foes, the larger cell.</summary>
        public bool BossLayout;
    }

    private static readonly Color emptyFrameColor = new(0.25f, 0.25f, 0.25f);

    [Stored] private Image? _Image = null;

    /// <summary>The portrait shows only the face.</summary>
    [Stored] private bool _RoundImage = false;
    [Stored] private Label? _NameText = null;
    [Stored] private Label? _ClassText = null;
    [Stored] private Label? _MightText = null;
    [Stored] private CharacterStatWidgetController? _StatWidget = null;
    [Stored] private AffinityInfoWidget? _AffinityWidget = null;
    [Stored] private ClassInfoWidget? _ClassWidget = null;
    [Stored] private SceneObject? _LevelObject = null;
    [Stored] private SceneObject? _SkillIdolObject = null;
    [Stored] private SceneObject? _EvoIdolObject = null;
    [Stored] private SceneObject? _IsEquippedIcon = null;
    [Stored] private SceneObject? _IsLockedIcon = null;

    /// <summary>Hidden together with the portrait.</summary>
    [Stored] private SceneObject? _LevelGroup = null;
    [Stored] private Image? _PortraitFrame = null;

    /// <summary>
    /// The stats last built by ShowStrength, which SetStats passes on. It changes only when a hero
    /// that isn't an idol is shown and there is a stat widget to fill.
    /// </summary>
    private List<MercenaryStatsData.StatConfig> _statObjects = [];
    /// <summary>
    /// Null while a template or the empty frame is shown; CanLevelUpSkills depends on it.
    /// </summary>
    private UserMercenary? _userMercenary;

    /// <summary>The stats shown, in this order.</summary>
    public List<SimUtility.StatType> StatNames { get; set; } =
        [SimUtility.StatType.ATK, SimUtility.StatType.DEF, SimUtility.StatType.HP, SimUtility.StatType.MANA];

    public int Level { get; private set; }
    public int Rarity { get; private set; }
    public int Xp { get; private set; }

    public void Init(Config config)
    {
        _userMercenary = config.UserMercenary;
        var data = _userMercenary != null ? _userMercenary.GetGameData() : config.MercenaryData;
        // Runs before the early return, so the portrait and level group are hidden when there is
        // no data. The return leaves Level, Rarity and the texts as they were.
        ToggleEmptyFrame(data != null);
        if (data == null)
            return;

        if (_userMercenary is { } hero)
        {
            ShowProgress(hero, config, data);
            ShowStrength(hero, data);
            ShowEnchantment(hero.WeaponEnchantment);
            // A hero counts as locked by its own flag or because the party manager needs it.
            // Comparing with true turns the null of a missing manager into false.
            ShowIsLocked(hero.Locked || ServiceLocator.Get<PartyManager>()?.IsMercenaryNeeded(hero.ID) == true);
        }
        else
        {
            (Level, Rarity) = (config.Level, config.Rarity);
        }

        // Has to come last: it reads Level and Rarity, and for an idol it takes back the lock icon
        // that the hero branch may have shown.
        ShowTemplate(data);
    }

    public void SetNameText(string text) => _NameText.SafeSetText(text);

    /// <summary>
    /// N0 groups the digits and drops decimals, so 12345 reads 12,345 in an English culture.
    /// </summary>
    public void SetMightText(int might) => _MightText.SafeSetText($"{Const.INLINE_ICON_MIGHT} {might:N0}");

    public void SetIcon(string icon) => _Image?.Sprite = CharacterPortraits.Load(icon, _RoundImage);

    public void SetAffinity(SimMercenaryData.AffinityTypes affinity) => _AffinityWidget?.Init(new() { Affinity = affinity });

    public void SetClass(SimMercenaryData.ClassTypes type) => _ClassWidget?.Init(new() { Class = type });

    public void SetClassText(string text) => _ClassText.SafeSetText(text);

    public void SetStats() => _StatWidget?.Init(new() { Stats = _statObjects });

    /// <param name="toggle">False: there is no hero.</param>
    public void ToggleEmptyFrame(bool toggle)
    {
        _Image.SafeSetActive(toggle);
        _LevelGroup.SafeSetActive(toggle);
        // The frame stays visible without a hero and only turns dark grey, which marks the place
        // as empty.
        _PortraitFrame?.Color = toggle ? Color.White : emptyFrameColor;
    }

    public void ShowMightTextActive(bool isShown) => _MightText.SafeSetActive(isShown);

    public void ShowIsLocked(bool isShown) => _IsLockedIcon.SafeSetActive(isShown);

    public void ShowIsEquipped(bool isShown) => _IsEquippedIcon.SafeSetActive(isShown);

    public void ShowEvoIdolObject(bool isShown) => _EvoIdolObject.SafeSetActive(isShown);

    public void ShowSkillIdolObject(bool isShown) => _SkillIdolObject.SafeSetActive(isShown);

    public void ShowLevelObject(bool isShown) => _LevelObject.SafeSetActive(isShown);

    public void ShowAffinityWidgetActive(bool isShown) => _AffinityWidget.SafeSetActive(isShown);

    public void ShowClassWidgetActive(bool isShown) => _ClassWidget.SafeSetActive(isShown);

    private void ShowStrength(UserMercenary hero, MercenaryData data)
    {
        // Set on each call, so a card that showed an idol before gets its might text back for a
        // normal hero.
        ShowMightTextActive(!data.IsIdol);
        if (data.IsIdol)
            return;
        // A stored might of 0 or less counts as not known, and the value is worked out from the
        // hero instead.
        SetMightText(hero.Might > 0 ? hero.Might : MightUtility.GetMight(hero, null));
        // The widget is tested first, so no stats are created for a card that can't show them.
        if (_StatWidget == null || hero.CreateStatsData() is not { } stats)
            return;
        // StatNames is read here, so a change to it shows only after the next Init.
        _statObjects = MercenaryStatsData.CreateMercenaryFilteredStatObjects(stats, StatNames);
        SetStats();
    }

    // Heroes, foes and idols alike.
    private void ShowTemplate(MercenaryData data)
    {
        SetIcon(data.Icon);
        // The two idol marks are tested separately: an idol with SacrificeXp 0 and LevelSkill set
        // shows both, and one with SacrificeXp 50 and no LevelSkill shows neither.
        ShowEvoIdolObject(data.IsIdol && data.SacrificeXp == 0);
        ShowSkillIdolObject(data.IsIdol && data.LevelSkill);
        ShowLevelObject(!data.IsIdol && Level != 0);
        // Chooses the images that the next line tints; in the other order the tint would go to the
        // previous set.
        SetAwakenedState(data.IsAwakened);
        SetRarityColor(RarityHelper.GetMercenaryRarity(Rarity));
        SetAffinity(data.Affinity);
        ShowAffinityWidgetActive(data.Affinity != SimMercenaryData.AffinityTypes.NEUTRAL);
        ShowClassWidgetActive(!data.IsIdol);
        if (data.IsIdol)
        {
            // Idols have no class to show either, so the class text and icon below are skipped.
            ShowIsLocked(false);
            return;
        }

        // The key is the prefix plus the enum name, so BOSS looks up ID_BOSS.
        SetClassText(LocalizeText("ID_" + data.Class));
        SetClass(data.Class);
    }
}
