/*
 * Fills a summary of one talisman: name, rarity, level, set, evolution and three lists of stats.
 * Init does it all in one pass, with ShowSet writing the set line and ShowStats showing or hiding
 * each list. The set line takes one of two forms, depending on whether the config asks for the
 * hero's progress, and only that form plays a clip.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Everything that can be said about a talisman. Every part is optional.</summary>
public sealed class TalismanStatSummaryWidget : UIComponentBase
{
    public const string ANIM_TALISMAN_SET_ACTIVE = "TalismanSetActive";
    public const string ANIM_TALISMAN_SET_INACTIVE = "TalismanSetInactive";

    public sealed class Config
    {
        public Talisman? Talisman;

        /// <summary>Also tells how much of the set is complete.</summary>
        public bool ShowEquipped;

        /// <summary>How many talismans of the set the hero wears.</summary>
        public int EquippedCount;
    }

    [Stored] private Label? _NameText = null;
    [Stored] private Label? _RarityText = null;
    [Stored] private Label? _LevelText = null;
    [Stored] private EvoWidgetController? _EvolutionWidget = null;
    [Stored] private TalismanStatWidgetController? _PrimaryStatsWidget = null;
    [Stored] private TalismanStatWidgetController? _SecondaryStatsWidget = null;
    [Stored] private TalismanStatWidgetController? _SetStatsWidget = null;
    [Stored] private Label? _SetText = null;

    /// <summary>Also lists the places for secondary stats that upgrades can still fill.</summary>
    [Stored] private bool _ShowLockedStats = false;
    [Stored] private ClipPlayer? _SetGroupAnim = null;

    public void Init(Config config)
    {
        // Without a talisman the widget stays as it is.
        if (config.Talisman is not { } talisman)
            return;
        _NameText.SafeSetText(talisman.GetLocalizedName());
        _RarityText.SafeSetText(LocalizeText($"ID_TALISMAN_RARITY_{talisman.Rarity}"));
        _LevelText.SafeSetText(LocalizeText("ID_TALISMAN_LEVEL_PREFIX", talisman.Level));
        ShowSet(talisman, config);
        // The lowest and the current evolution are the same here, so the widget shows what the
        // talisman has and no step upwards.
        _EvolutionWidget?.Init(new()
        {
            Evo = talisman.Evo,
            MinEvo = talisman.Evo,
            MaxEvo = Gamedata.Evolution.GetMaxEvo(),
            ShowMaxEvoSlots = false,
            Rarity = RarityHelper.GetItemRarity(talisman.Rarity),
        });
        ShowStats(_PrimaryStatsWidget, Talisman.GetTalismanPrimaryEffects(talisman).Count > 0, new() { TalismanData = talisman, ShowPrimaryStat = true });
        // With locked places on, the list appears even for a talisman without secondary stats,
        // since the places still to be filled are what it shows. The rarity record is passed on
        // for this list only.
        ShowStats(_SecondaryStatsWidget, _ShowLockedStats || Talisman.GetTalismanSecondaryEffects(talisman).Count > 0, new()
        {
            TalismanData = talisman,
            ShowSecondaryStats = true,
            ShowLockedStats = _ShowLockedStats,
            RarityData = Gamedata.TalismanRarityData.FindByPK(talisman.Rarity),
        });
        ShowStats(_SetStatsWidget, Talisman.GetTalismanSetEffects(talisman).Count > 0, new() { TalismanData = talisman, ShowSetStats = true });
    }

    /// <summary>
    /// Without a clip player nothing plays and onComplete isn't called, so don't let a needed step
    /// depend on it.
    /// </summary>
    public void PlayAnimation(string clip, Action? onComplete) => _SetGroupAnim?.Play(clip, _ => onComplete?.Invoke());

    /// <summary>
    /// Hides a list that has nothing to show and leaves it unfilled. The stat prefab is added to
    /// the config here, so callers leave it out.
    /// </summary>
    private static void ShowStats(TalismanStatWidgetController? list, bool isShown, TalismanStatWidgetController.Config config)
    {
        list.SafeSetActive(isShown);
        if (!isShown)
            return;
        config.StatPrefab = Const.TALISMAN_STAT_PREFAB;
        list?.Init(config);
    }

    private void ShowSet(Talisman talisman, Config config)
    {
        // A talisman whose set isn't in the game data gets neither text nor clip.
        if (Gamedata.TalismanSets.GetTalismanSetDataByID(talisman.GetGameData()?.SetId) is not { } set)
            return;
        string name = LocalizeText(set.GetLocalizedName());
        // Without progress the line names the first step of the set: if GetNextSetCount(0) is 2,
        // it reads "2 ×" and the name.
        if (!config.ShowEquipped)
        {
            // The bonus below it needs so many of the set.
            _SetText.SafeSetText($"{set.GetNextSetCount(0)} × {name}");
            return;
        }
        int next = set.GetNextSetCount(config.EquippedCount);
        _SetText.SafeSetText($"{name} ({config.EquippedCount}/{next})");
        // The set counts as active once the worn number reaches the one that GetNextSetCount
        // returns for it. With 1 worn and 2 returned the text ends in "(1/2)" and the inactive
        // clip plays; with 4 and 4 it is the active one.
        PlayAnimation(config.EquippedCount < next ? ANIM_TALISMAN_SET_INACTIVE : ANIM_TALISMAN_SET_ACTIVE, null);
    }
}
