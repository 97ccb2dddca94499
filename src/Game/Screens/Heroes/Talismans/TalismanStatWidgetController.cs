/*
 * Builds a list of rows for a talisman's primary, secondary and set stats, in that order and only
 * for the groups the config asks for. Init destroys the rows of the last call, then
 * LoadStatWidgets appends a row per stat and ShowFreePlaces a text per unfilled secondary place.
 * Both go through Add, which parents the row and records it in _statWidgets, so that the next Init
 * can remove it.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A list of what a talisman does.</summary>
public sealed class TalismanStatWidgetController : UIComponentBase
{
    public const string BONUS_STAT_UNLOCKED_LOC_KEY = "ID_TALISMAN_BONUS_STAT_UNLOCKED";
    public const string BONUS_STAT_LOCKED_LOC_KEY = "ID_TALISMAN_BONUS_STAT_LOCKED";

    public sealed class Config
    {
        public string StatPrefab = Const.CHARACTER_STAT_PREFAB;
        public bool ShowPrimaryStat;
        public bool ShowSecondaryStats;
        public bool ShowSetStats;

        /// <summary>Also lists the places for secondary stats that upgrades can still fill. It takes <see cref="RarityData"/>.</summary>
        public bool ShowLockedStats;
        public Talisman? TalismanData;
        public TalismanRarityData? RarityData;
    }

    private readonly List<SceneObject> _statWidgets = [];

    public void Init(Config config)
    {
        // A config without a talisman changes nothing: rows from an earlier call stay.
        if (config.TalismanData is not { } talisman)
            return;
        _statWidgets.ForEach(row => row.Destroy());
        _statWidgets.Clear();
        if (config.ShowPrimaryStat)
            LoadStatWidgets(Talisman.GetTalismanPrimaryEffects(talisman), config.StatPrefab);
        if (config.ShowSecondaryStats)
        {
            var stats = Talisman.GetTalismanSecondaryEffects(talisman);
            LoadStatWidgets(stats, config.StatPrefab);
            // Reached only inside the secondary branch, so ShowLockedStats has no effect unless
            // ShowSecondaryStats is set too.
            if (config is { ShowLockedStats: true, RarityData: { } rarity })
                ShowFreePlaces(stats.Count, rarity);
        }
        if (config.ShowSetStats)
            LoadStatWidgets(Talisman.GetTalismanSetEffects(talisman), config.StatPrefab);
    }

    private void LoadStatWidgets(List<SimTalismanUtility.TalismanPropertyEffectValue> effects, string template)
    {
        foreach (var (name, value) in effects)
        {
            // A stat without a text id or a format gets no row. The prefab is loaded last, so no
            // object is created for a stat that can't be shown.
            if (!TalismanSecondaryData.StatLocIDs.TryGetValue(name, out string? stat)
                || TalismanSecondaryData.FormatStat(name, value, LocalizeText(stat)) is not { } text
                || UIPrefabsManager.Load<CharacterStatWidget>(template) is not { } row)
                continue;
            Add(row.Object);
            row.Init(new() { StatValue = text });
        }
    }

    private void ShowFreePlaces(int taken, TalismanRarityData rarity)
    {
        // With 1 stat taken, InitialBonus 2 and MaxBonus 4, one unlocked and two locked places
        // follow. With 3 taken, Max lifts the border to 3, which leaves no unlocked place and one
        // locked.
        int unlocked = Math.Max(taken, rarity.InitialBonus);
        for (int i = taken; i < unlocked; i++)
            CreateText(LocalizeText(BONUS_STAT_UNLOCKED_LOC_KEY));
        for (int i = unlocked; i < rarity.MaxBonus; i++)
            CreateText(LocalizeText(BONUS_STAT_LOCKED_LOC_KEY));
    }

    private void CreateText(string text)
    {
        if (UIPrefabsManager.Load<Label>(Const.TEXT_NUMBER_PREFAB) is not { } row)
            return;
        Add(row.Object);
        (row.Text, row.Color) = (text, Color.White);
    }

    private void Add(SceneObject row)
    {
        row.SetParent(Object);
        _statWidgets.Add(row);
    }
}
