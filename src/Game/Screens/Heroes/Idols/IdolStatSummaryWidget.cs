/*
 * Sorts an idol into one type and shows the groups, icons and description label that belong to it.
 * Init needs both the player's hero, for evolution, rarity and might, and the game data, for
 * names, class and flags. It fills the common parts first, then stores the result of FindType, on
 * which ShowParts, ShowDescription and the rarity plate depend. The public setters each fill one
 * part and do not change the type.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An idol in figures. The summoning shows it.</summary>
public sealed class IdolStatSummaryWidget : UIComponentBase
{
    public enum IdolType
    {
        /// <summary>Raises skills.</summary>
        SkillIdol = 0,

        /// <summary>Gives experience.</summary>
        XpIdol = 1,

        /// <summary>Awakens heroes of its affinity.</summary>
        ElementalIdol = 2,

        /// <summary>Helps heroes to evolve.</summary>
        StarIdol = 3,
        /// <summary>
        /// The value before the first Init; FindType does not return it.
        /// </summary>
        NoIdol = 4,
    }

    public sealed class Config
    {
        public UserMercenary? UserMercenary;
        public MercenaryData? MercenaryData;
    }

    /// <summary>How the ids of experience idols begin.</summary>
    public string XpIdol = "idol_xp";

    [Stored] private Label? _NameText = null;
    [Stored] private Label? _AwakenNameText = null;
    [Stored] private Label? _DescriptionText = null;
    [Stored] private Label? _StarIdolDescriptionText = null;
    [Stored] private Label? _SkillIdolDescriptionText = null;
    [Stored] private Label? _AffinityIdolDescriptionText = null;
    [Stored] private ClassInfoWidget? _ClassWidget = null;
    [Stored] private AffinityInfoWidget? _AffinityWidget = null;
    [Stored] private Label? _RaceClassWeaponText = null;
    [Stored] private Label? _MightText = null;
    [Stored] private SceneObject? _StarIdolGroup = null;
    [Stored] private SceneObject? _SkillIdolGroup = null;
    [Stored] private SceneObject? _AffinityIdolGroup = null;
    [Stored] private EvoWidgetController? _EvolutionWidget = null;
    [Stored] private SceneObject? _StarIdolIcon = null;
    [Stored] private SceneObject? _SkillIdolIcon = null;
    [Stored] private SceneObject? _PerfectEvoGroup = null;
    [Stored] private SceneObject? _AwakenedGroup = null;
    [Stored] private SceneObject? _PerfectEvoIcon = null;
    [Stored] private SceneObject? _AwakenedIcon = null;
    [Stored] private SceneObject? _XpIdolGroup = null;
    [Stored] private Transform? _RarityContainer = null;

    /// <summary>
    /// Has to be set before ShowParts and ShowDescription run, as both read it instead of taking
    /// the type as a parameter.
    /// </summary>
    private IdolType _idoltype = IdolType.NoIdol;
    private RarityPlate _rarityInfoObj;

    public void Init(Config config)
    {
        // Both records are required. If one is missing, the widget keeps its former content and
        // type.
        if (config is not { UserMercenary: { } hero, MercenaryData: { } idol })
            return;
        // The evolution widget is set up only for idols that can evolve and whose evolution id is
        // known. Otherwise it is left untouched, not hidden.
        if (!idol.NoEvo && Gamedata.Evolution.FindByPK(hero.EvoId) is { } evolution)
            SetEvolution(evolution.Level, idol.MinEvo, hero.Awakening > 0, RarityHelper.GetMercenaryRarity(hero.Rarity));
        SetNameText(LocalizeText(idol.GetLocalizedName()), idol.IsAwakened);
        SetAffinity(idol.Affinity);
        SetMightText(MightUtility.GetMight(hero, null));
        SetRaceClassWeaponText(idol.Race, idol.Class.ToString(), idol.WeaponClass);
        SetClass(idol.Class);
        // FindType reads only the game data, so the type follows from the kind of idol and not
        // from the player's progress with it.
        _idoltype = FindType(idol);
        ShowParts(hero, idol);
        ShowDescription(LocalizeText(idol.LocalizationDescription));
        // Only star idols load a plate, chosen by the hero's rarity. For other types this step
        // leaves the plate alone.
        if (_idoltype == IdolType.StarIdol)
            LoadRarityInfo(RarityHelper.RarityLargeInfoPaths[RarityHelper.GetMercenaryRarity(hero.Rarity)]);
    }

    /// <summary>
    /// The upper limit comes from the evolution table and is the same for all idols, whereas the
    /// lower one is the idol's own.
    /// </summary>
    public void SetEvolution(int stars, int minEvo, bool isAwake, RarityHelper.ItemRarity rarity) => _EvolutionWidget?.Init(new()
    {
        Evo = stars,
        MinEvo = minEvo,
        MaxEvo = Gamedata.Evolution.GetMaxEvo(),
        IsAwake = isAwake,
        Rarity = rarity,
    });

    /// <summary>Awakened idols have a label of their own.</summary>
    public void SetNameText(string name, bool isAwakened)
    {
        (isAwakened ? _AwakenNameText : _NameText).SafeSetText(name);
        // Exactly one of the two labels is active, so text left in the other from an earlier idol
        // stays hidden.
        _NameText.SafeSetActive(!isAwakened);
        _AwakenNameText.SafeSetActive(isAwakened);
    }

    public void SetDescriptionText(string text) => _DescriptionText.SafeSetText(text);

    public void SetAffinity(SimMercenaryData.AffinityTypes affinity) => _AffinityWidget?.Init(new() { Affinity = affinity });

    public void SetMightText(int might) => _MightText.SafeSetText(Const.INLINE_ICON_MIGHT + " " + GameCurrency.FormatCurrencyValue(might));

    /// <summary>Takes the names of the game data.</summary>
    public void SetRaceClassWeaponText(string race, string classType, string weaponType) =>
        _RaceClassWeaponText.SafeSetText(HeroTexts.GetRaceClassWeapon(race, classType, weaponType));

    public void SetClass(SimMercenaryData.ClassTypes type) => _ClassWidget?.Init(new() { Class = type });

    /// <summary>Replaces the plate that names the rarity.</summary>
    public void LoadRarityInfo(string assetPath) => _rarityInfoObj.Show(_RarityContainer, assetPath);

    /// <summary>
    /// The order settles overlaps. An idol with LevelSkill is a skill idol whatever its id; one
    /// named idol_xp_1 with NoEnhance and NoEvo is an experience idol, not an elemental one.
    /// Whatever matches nothing, such as an idol with only NoEvo set, becomes a star idol. IsIdol
    /// is not checked here.
    /// </summary>
    private IdolType FindType(MercenaryData idol) =>
        idol.LevelSkill ? IdolType.SkillIdol
        : idol.ID.StartsWith(XpIdol, StringComparison.Ordinal) ? IdolType.XpIdol
        : idol is { NoEnhance: true, NoEvo: true } ? IdolType.ElementalIdol
        : IdolType.StarIdol;

    private void ShowParts(UserMercenary hero, MercenaryData idol)
    {
        // Every group is set to on or off, not just turned on, so that the parts of an earlier
        // idol disappear when the widget is used again.
        bool isStarIdol = _idoltype == IdolType.StarIdol, isSkillIdol = _idoltype == IdolType.SkillIdol, isElemental = _idoltype == IdolType.ElementalIdol;
        _StarIdolGroup.SafeSetActive(isStarIdol);
        _StarIdolIcon.SafeSetActive(isStarIdol);
        _PerfectEvoGroup.SafeSetActive(isStarIdol);
        _SkillIdolGroup.SafeSetActive(isSkillIdol);
        _SkillIdolIcon.SafeSetActive(isSkillIdol);
        // Experience and elemental idols share this group, because ShowDescription writes the text
        // of both into its label. The affinity symbol on the next line is for elemental idols
        // alone.
        _AffinityIdolGroup.SafeSetActive(isElemental || _idoltype == IdolType.XpIdol);
        _AffinityWidget.SafeSetActive(isElemental);
        _AwakenedGroup.SafeSetActive(isElemental);
        _XpIdolGroup.SafeSetActive(_idoltype == IdolType.XpIdol);
        // For an idol the flag in the game data counts, for any other hero the player's own
        // evolution.
        _PerfectEvoIcon.SafeSetActive(idol.IsIdol ? idol.PerfectEvo : hero.IsPerfectEvo);
        _AwakenedIcon.SafeSetActive(idol.IsAwakened);
    }

    private void ShowDescription(string text)
    {
        // The text goes into the general label and also into the one for the type. Types other
        // than star and skill use the affinity label, which matches the group that ShowParts turns
        // on for them.
        SetDescriptionText(text);
        (_idoltype switch
        {
            IdolType.StarIdol => _StarIdolDescriptionText,
            IdolType.SkillIdol => _SkillIdolDescriptionText,
            _ => _AffinityIdolDescriptionText,
        }).SafeSetText(text);
    }
}
