using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A talisman set that a hero wears: its bonus, and how much of it is complete.</summary>
public sealed class TalismanSetBonusDisplay : UIComponentBase
{
    public sealed class Config
    {
        /// <summary>How many talismans of the set the hero wears.</summary>
        public int TalismanSetDataCount;
        public string TalismanSetDataID = "";
    }

    [Stored] private Label? _SetName = null;
    [Stored] private Label? _SetBonuses = null;
    [Stored] private SceneObject? _CheckIcon = null;
    [Stored] private SceneObject? _LockIcon = null;

    public void Init(Config? config)
    {
        if (config == null || Gamedata.TalismanSets.GetTalismanSetDataByID(config.TalismanSetDataID) is not { } set)
            return;
        int max = set.SetBonusCount.LastOrDefault();
        _SetName.SafeSetText($"{LocalizeText(set.GetLocalizedName())} ({config.TalismanSetDataCount}/{max})");
        _SetBonuses.SafeSetText(set.SetBonuses is [var bonus, ..] ? SetStatsText(bonus.Key, bonus.GetValue()) : "");
        _CheckIcon.SafeSetActive(config.TalismanSetDataCount >= max);
        _LockIcon.SafeSetActive(config.TalismanSetDataCount < max);
    }

    /// <param name="name">The id of a stat that talismans raise; another one gives no text.</param>
    public static string SetStatsText(string name, int value) => TalismanSecondaryData.FormatStat(name, value) ?? "";
}
