/*
 * Lists the talisman's stats at its present level beside those of the next level. SetComparison
 * gets the second list from a Talisman that CreateNextLevel fills and raises, then pairs both
 * lists by index and lets AddRow draw each pair. A last row announces a new secondary stat if one
 * is due.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

// Every stat as it is, and as it will be.
public sealed partial class TalismanUpgradeController
{
    [Stored] private Transform _StatComparisonContainer = null!;

    private void SetComparison()
    {
        // Cleared before the check below, so that a talisman at the highest level leaves the
        // container empty and not with old rows.
        UIUtility.ClearChildren(_StatComparisonContainer);
        if (Talisman is not { } talisman || talisman.Level >= MaxLevel)
            return;
        var now = Talisman.GetTalismanEffects(talisman);
        var next = Talisman.GetTalismanEffects(CreateNextLevel(talisman, out bool bringsNewStat));
        // Pairing by index relies on both lists naming the same stats in the same order. The
        // double bound stops at the shorter one.
        for (int i = 0; i < next.Count && i < now.Count; i++)
            AddRow(now[i], next[i]);
        if (bringsNewStat && UIPrefabsManager.Load(Const.CHARACTER_COMPARISON_TEXT_WITH_TITLE_PREFAB) is { } row)
            row.SetParent(_StatComparisonContainer.Object);
    }

    /// <param name="bringsNewStat">The server will add another secondary stat.</param>
    private Talisman CreateNextLevel(Talisman talisman, out bool bringsNewStat)
    {
        var next = new Talisman();
        next.Copy(talisman);
        next.Level++;
        bringsNewStat = false;
        // Secondary stats move only at the levels listed for the rarity. If 5 is listed, the step
        // from 4 to 5 raises each of them by one; a step to an unlisted level raises the
        // talisman's level alone.
        if (Gamedata.TalismanRarityData.FindByPK(talisman.Rarity) is { } rarity && rarity.Levels.Contains(next.Level))
        {
            // With MaxBonus 4, three secondary stats give true and four give false.
            bringsNewStat = Talisman.GetTalismanSecondaryEffects(next).Count < rarity.MaxBonus;
            next.SecondaryStats.ForEach(stat => stat.Level++);
        }
        return next;
    }

    private void AddRow(SimTalismanUtility.TalismanPropertyEffectValue now, SimTalismanUtility.TalismanPropertyEffectValue next)
    {
        if (UIPrefabsManager.Load<SummaryComparisonWidget>(Const.CHARACTER_COMPARISON_WIDGET_WITH_TITLE_PREFAB) is not { } row)
            return;
        // Only a rise counts as a change and affects the current value's colour. Equal values are
        // reduced to a single one below.
        bool didChange = now.Value < next.Value;
        row.Object.SetParent(_StatComparisonContainer.Object);
        row.Init(new() { DidChange = didChange });
        row._MainText.SafeSetText(GetTitle(next.ProperyEffectName));
        row.CreateMightWidget(new() { StatValue = GetValueText(now) }, row._PreviousObjectContainer, changeColor: false);
        row.CreateMightWidget(new() { StatValue = GetValueText(next) }, row._CurrentObjectContainer, didChange);
        if (now.Value == next.Value)
            row.ShowPreviousAlone();
    }

    private string GetTitle(string stat)
    {
        if (TalismanSecondaryData.StatLocIDs.TryGetValue(stat, out string? textId))
            return LocalizeText(textId);
        // The row still appears, with an empty title.
        LogManager.LogError($"No loc text found for {stat}!", LogChannel.GENERAL);
        return "";
    }

    private static string GetValueText(SimTalismanUtility.TalismanPropertyEffectValue stat)
    {
        if (TalismanSecondaryData.FormatStat(stat.ProperyEffectName, stat.Value) is { } text)
            return text;
        // Falls back to the bare number, so that the comparison keeps its value.
        LogManager.LogError($"No stat icon found for {stat.ProperyEffectName}!", LogChannel.GENERAL);
        return $"{stat.Value}";
    }
}
