/*
 * Shows a hero's name, class, level, experience, might, evolution and rarity in whichever widgets
 * the template has. Init is the entry point: it stores the configuration, looks up the evolution
 * that sets the level limit, and then calls the setters one by one. Idols skip the combat stats
 * and get different marks. Init can be called again on the same widget, for example after a
 * rename, and overwrites the earlier texts.
 */
using System.Globalization;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Everything that can be said about a hero in figures. Every part is optional.</summary>
public sealed partial class CharacterStatSummaryWidget : UIComponentBase
{
    public sealed class Config
    {
        /// <summary>
        /// Hero and game data are both needed. If either is null, Init stores the configuration but
        /// leaves the display as it was.
        /// </summary>
        public UserMercenary? UserMercenary;
        public MercenaryData? MercenaryData;

        /// <summary>Tells in green what the talismans add.</summary>
        public bool ShowTalismanValue;
    }

    [Stored] private Label? _NameText = null;
    [Stored] private ClassInfoWidget? _ClassWidget = null;
    [Stored] private AffinityInfoWidget? _AffinityWidget = null;
    [Stored] private Label? _RaceClassWeaponText = null;
    [Stored] private Label? _LevelText = null;
    [Stored] private Label? _LevelProgressText = null;
    [Stored] private Label? _MightText = null;
    [Stored] private ProgressWidgetsController? _ExperienceBarWidget = null;
    [Stored] private Label? _LevelIndicatorText = null;
    [Stored] private EvoWidgetController? _EvolutionWidget = null;
    [Stored] private SceneObject? _StarIdolIcon = null;
    [Stored] private SceneObject? _AwakenedGroup = null;
    [Stored] private SceneObject? _PerfectEvoEmptyIcon = null;
    [Stored] private SceneObject? _PerfectEvoIcon = null;
    [Stored] private SceneObject? _AwakenedEmptyIcon = null;
    [Stored] private SceneObject? _AwakenedIcon = null;
    [Stored] private Transform? _RarityContainer = null;

    private Config _config = new();
    /// <summary>
    /// Must not become readonly. RarityPlate is a struct that changes itself in Show, and on a
    /// readonly field the call would work on a copy: the new plate would be forgotten and never
    /// destroyed by the next call.
    /// </summary>
    private RarityPlate _rarityInfoObj;

    public void Init(Config config)
    {
        // Stored before anything is shown, because ShowStats and the setters it calls read the
        // hero and the talisman flag from here.
        _config = config;
        if (config is not { UserMercenary: { } hero, MercenaryData: { } data })
            return;
        // An unknown evolution is replaced by an empty one, so the code below needs no null checks
        // and works with its default values.
        var evolution = Gamedata.Evolution.FindByPK(hero.EvoId) ?? new();
        // Heroes that can't evolve skip this, so the evolution widget is not updated for them.
        if (!data.NoEvo)
            SetEvolution(evolution.Level, data.MinEvo, hero.Awakening > 0, RarityHelper.GetMercenaryRarity(hero.Rarity));
        ShowExperience(hero, evolution);
        SetNameText(hero.LocalizedCustomName);
        SetMightText(MightUtility.GetMight(hero, null));
        SetRaceClassWeaponText(data.Race, data.Class.ToString(), data.WeaponClass);
        SetClass(data.Class);
        // Idols skip the stats, the stat names and the talisman set bonus together, since
        // ShowStats sets all three.
        if (!data.IsIdol)
            ShowStats(hero);
        ShowMarks(hero, data);
        LoadRarityInfo(RarityHelper.RarityLargeInfoPaths[RarityHelper.GetMercenaryRarity(hero.Rarity)]);
    }

    public void SetEvolution(int stars, int minEvo, bool isAwake, RarityHelper.ItemRarity rarity) => _EvolutionWidget?.Init(new()
    {
        Evo = stars,
        MinEvo = minEvo,
        MaxEvo = Gamedata.Evolution.GetMaxEvo(),
        IsAwake = isAwake,
        Rarity = rarity,
    });

    /// <param name="fraction">Of the experience that the next level takes.</param>
    public void SetExperienceBar(float fraction) => _ExperienceBarWidget?.Set(fraction, "");

    /// <summary>
    /// At the level limit the given text is ignored in favour of the localized message.
    /// </summary>
    public void SetLevelIndicatorText(string text, bool isAtMaxLevel) =>
        _LevelIndicatorText.SafeSetText(isAtMaxLevel ? LocalizeText("ID_GLOBAL_MAXLEVELREACHED") : text.WithPercentSpace());

    public void SetNameText(string name) => _NameText.SafeSetText(name);

    public void SetAffinity(SimMercenaryData.AffinityTypes affinity) => _AffinityWidget?.Init(new() { Affinity = affinity });

    public void SetClass(SimMercenaryData.ClassTypes type) => _ClassWidget?.Init(new() { Class = type });

    public void SetMightText(int might) => _MightText.SafeSetText(Const.INLINE_ICON_MIGHT + " " + GameCurrency.FormatCurrencyValue(might));

    /// <summary>Takes the names of the game data.</summary>
    public void SetRaceClassWeaponText(string race, string classType, string weaponClass) =>
        _RaceClassWeaponText.SafeSetText(HeroTexts.GetRaceClassWeapon(race, classType, weaponClass));

    public void SetLevelText(int level) => _LevelText.SafeSetText(level.ToString(CultureInfo.CurrentCulture));

    public void SetLevelProgressText(int level, int maxLevel) => _LevelProgressText.SafeSetText(LocalizeText("ID_LEVEL_PROGRESS_STATS", level, maxLevel));

    /// <summary>Replaces the plate that names the rarity.</summary>
    public void LoadRarityInfo(string path) => _rarityInfoObj.Show(_RarityContainer, path);

    /// <summary>
    /// Level and limit come from different sources: the level from the hero, the limit from its
    /// evolution. A hero at level 40 of 40 counts as finished, and so does one above the limit.
    /// </summary>
    private void ShowExperience(UserMercenary hero, EvolutionData evolution)
    {
        bool isAtMaxLevel = hero.Level >= evolution.MaxLevel;
        float fraction = EnhancementPreview.GetProgress(evolution, hero.Level, hero.Xp);
        SetExperienceBar(fraction);
        // Rounds down, so 0.999 shows as 99% and 100% appears only when the fraction really
        // reaches 1.
        SetLevelIndicatorText($"{MathF.Floor(fraction * 100)}%", isAtMaxLevel);
        SetLevelText(hero.Level);
        SetLevelProgressText(hero.Level, evolution.MaxLevel);
    }

    /// <summary>
    /// Idols take their marks from the game data alone. For other heroes, the perfect evolution is
    /// a property of the single hero.
    /// </summary>
    private void ShowMarks(UserMercenary hero, MercenaryData data)
    {
        SetAffinity(data.Affinity);
        _AffinityWidget.SafeSetActive(!data.IsIdol);
        _StarIdolIcon.SafeSetActive(data.IsIdol);
        _AwakenedGroup.SafeSetActive(!data.IsIdol);
        _PerfectEvoEmptyIcon.SafeSetActive(!data.NoEvo);
        _PerfectEvoIcon.SafeSetActive(data.IsIdol ? data.PerfectEvo : hero.IsPerfectEvo);
        // Other heroes always show the empty icon. An idol shows it only if it can be neither
        // enhanced nor evolved and has no skill to level.
        _AwakenedEmptyIcon.SafeSetActive(!data.IsIdol || data is { NoEnhance: true, NoEvo: true, LevelSkill: false });
        _AwakenedIcon.SafeSetActive(data.IsAwakened);
    }
}
