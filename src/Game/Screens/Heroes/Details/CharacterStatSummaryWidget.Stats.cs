/*
 * Writes a hero's primary and secondary stats, their names and the talisman set bonuses into
 * labels. ShowStats drives it all: it takes the hero's stats, derives from them what the talismans
 * add, and passes both on. Each figure shown is the sum of the two, optionally followed by the
 * talismans' share in green. The enumeration values tie everything together, as they are the keys
 * of the format and name tables and the indexes of the label lists. ShowStats reads the
 * configuration, so Init must have stored it first.
 */
using System.Globalization;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

// Stats, and what the talismans add to them.
public sealed partial class CharacterStatSummaryWidget
{
    /// <summary>
    /// The numbers index the label lists, so changing one sends that stat's figure and name to a
    /// different label.
    /// </summary>
    public enum PrimaryStatsType
    {
        Health = 0,
        Attack = 1,
        Defense = 2,
        Mana = 3,
    }

    public enum SecondaryStatsType
    {
        CriticalChance = 0,
        CriticalBonus = 1,
        Luck = 2,
        Resistance = 3,
    }

    /// <summary>
    /// The colour tag is left open, so anything appended after this text would turn green as well.
    /// </summary>
    public const string TALISMAN_VALUE_FORMAT = "<color=#34D07CFF> (+{0})";
    public const string TALISMAN_VALUE_SECONDARY_FORMAT = "<color=#34D07CFF> (+{0}%)";

    /// <summary>
    /// Localization keys, not texts: SetNames assigns them to TextKey. The number of entries is
    /// also the length that the list of name labels must have.
    /// </summary>
    public static readonly IReadOnlyDictionary<PrimaryStatsType, string> PRIMARYSTATNAMES = new Dictionary<PrimaryStatsType, string>
    {
        [PrimaryStatsType.Health] = "ID_HEALTH",
        [PrimaryStatsType.Attack] = "ID_ATTACK",
        [PrimaryStatsType.Defense] = "ID_DEFENCE",
        [PrimaryStatsType.Mana] = "ID_MANA",
    };

    public static readonly IReadOnlyDictionary<SecondaryStatsType, string> SECONDARYSTATNAMES = new Dictionary<SecondaryStatsType, string>
    {
        [SecondaryStatsType.CriticalChance] = "ID_CRITICALCHANCE",
        [SecondaryStatsType.CriticalBonus] = "ID_CRITICALBONUS",
        [SecondaryStatsType.Luck] = "ID_LUCK",
        [SecondaryStatsType.Resistance] = "ID_RESISTANCE",
    };

    public static readonly IReadOnlyDictionary<PrimaryStatsType, string> PRIMARYSTATS = new Dictionary<PrimaryStatsType, string>
    {
        [PrimaryStatsType.Health] = "<sprite=\"icons_stats\" index=3> {0}",
        [PrimaryStatsType.Attack] = "<sprite=\"icons_stats\" index=1> {0}",
        [PrimaryStatsType.Defense] = "<sprite=\"icons_stats\" index=2> {0}",
        [PrimaryStatsType.Mana] = "<sprite=\"icons_stats\" index=54> {0}",
    };

    /// <summary>
    /// Each format needs a brace, because Format cuts off everything before it when the template
    /// has its own icons. The percent sign comes after the brace and so survives the cut.
    /// </summary>
    public static readonly IReadOnlyDictionary<SecondaryStatsType, string> SECONDARYSTATS = new Dictionary<SecondaryStatsType, string>
    {
        [SecondaryStatsType.CriticalChance] = "<sprite=\"icons_stats\" index=8> {0}%",
        [SecondaryStatsType.CriticalBonus] = "<sprite=\"icons_stats\" index=7> {0}%",
        [SecondaryStatsType.Luck] = "<sprite=\"icons_stats\" index=9> {0}%",
        [SecondaryStatsType.Resistance] = "<sprite=\"icons_stats\" index=4> {0}%",
    };

    /// <summary>The template shows the stats' icons, so the values come without.</summary>
    public bool HasIcons;

    // Labels by the values of the enumerations. A list of another length isn't filled.
    [Stored] private List<Label> _PrimaryStats = [];
    [Stored] private List<Label> _SecondaryStats = [];
    [Stored] private List<Label> _PrimaryStatsNames = [];
    [Stored] private List<Label> _SecondaryStatsNames = [];
    [Stored] private TalismanSetBonusWidget? _TalismanSetBonus = null;
    [Stored] private Label? _TalismanSetCount = null;
    [Stored] private ButtonBaseController? _SetInfoButton = null;

    /// <summary>
    /// Expects stats without the talismans' share, since it adds that itself. The sum includes the
    /// talismans even when showTalismans is false; the flag only controls the green addition.
    /// </summary>
    public void SetPrimaryStats(MercenaryStatsData stats, MercenaryStatsData talismans, bool showTalismans)
    {
        if (_PrimaryStats.Count != PRIMARYSTATS.Count)
            return;
        SetPrimaryStat(PrimaryStatsType.Health, stats.Health + talismans.Health, showTalismans, talismans.Health);
        SetPrimaryStat(PrimaryStatsType.Attack, stats.Attack + talismans.Attack, showTalismans, talismans.Attack);
        SetPrimaryStat(PrimaryStatsType.Defense, stats.Defense + talismans.Defense, showTalismans, talismans.Defense);
        // ManaMax has one entry per evolution level, counted from 1, and the clamp keeps the index
        // inside the list. With six entries, level 0 reads index 0 and level 7 reads index 5. The
        // list must not be empty, because Math.Clamp throws when its maximum is below its minimum.
        int evolution = Math.Clamp(_config.UserMercenary!.GetEvoLevel(), 1, stats.ManaMax.Count);
        SetPrimaryStat(PrimaryStatsType.Mana, stats.ManaMax[evolution - 1] + talismans.ManaInitial, showTalismans, talismans.ManaInitial);
    }

    /// <summary>
    /// Works like the primary stats, but every figure comes straight from a sum, with no dependence
    /// on the evolution level.
    /// </summary>
    public void SetSecondaryStats(MercenaryStatsData stats, MercenaryStatsData talismans, bool showTalismans)
    {
        if (_SecondaryStats.Count != SECONDARYSTATS.Count)
            return;
        SetSecondaryStat(SecondaryStatsType.CriticalChance, stats.CritChance + talismans.CritChance, showTalismans, talismans.CritChance);
        SetSecondaryStat(SecondaryStatsType.CriticalBonus, stats.CritBonus + talismans.CritBonus, showTalismans, talismans.CritBonus);
        SetSecondaryStat(SecondaryStatsType.Luck, stats.Luck + talismans.Luck, showTalismans, talismans.Luck);
        SetSecondaryStat(SecondaryStatsType.Resistance, stats.Resist + talismans.Resist, showTalismans, talismans.Resist);
    }

    /// <param name="talismanValue">What the talismans add; it is part of the value.</param>
    public void SetPrimaryStat(PrimaryStatsType type, int value, bool showTalismanValue, int talismanValue) =>
        _PrimaryStats[(int)type].Text = Format(PRIMARYSTATS[type], value, showTalismanValue ? TALISMAN_VALUE_FORMAT : "", talismanValue);

    /// <param name="talismanValue">What the talismans add; it is part of the value.</param>
    public void SetSecondaryStat(SecondaryStatsType type, int value, bool showTalismanValue, int talismanValue) =>
        _SecondaryStats[(int)type].Text = Format(SECONDARYSTATS[type], value, showTalismanValue ? TALISMAN_VALUE_SECONDARY_FORMAT : "", talismanValue);

    public void SetPrimaryStasNames() => SetNames(_PrimaryStatsNames, PRIMARYSTATNAMES);

    public void SetSecondaryStasNames() => SetNames(_SecondaryStatsNames, SECONDARYSTATNAMES);

    public void SetTalismanSetBonus(UserMercenary hero)
    {
        var talismans = GetTalismans(hero);
        // The one list of bonuses feeds the widget, the count and the button, so the three agree.
        var bonuses = ServiceLocator.Require<TalismanManager>().GetSetBonusData(talismans);
        _TalismanSetBonus?.Init(new() { SetBonuses = bonuses });
        _TalismanSetCount.SafeSetText(LocalizeText("ID_TALISMAN_SET_FORMAT", bonuses.Count));
        // Without an active bonus there is nothing for the tooltip to list, so the button is
        // switched off and a reason is supplied instead.
        _SetInfoButton?.Interactable = bonuses.Count > 0;
        // Names the set with the most worn pieces: with one talisman of set A and two of set B,
        // the reason is B's bonus text. If no set is found, the general text is used.
        _SetInfoButton?.Get<DisabledButtonReason>()?.Reason = GetNearestSet(talismans)?.SetBonusLoc ?? "ID_HERO_NO_TALISMAN_SETS";
    }

    [Handler]
    public void ShowTalismanSetBonusTooltip()
    {
        // The button is required as well as the hero, because the tooltip opens at its position.
        if (_config.UserMercenary is not { } hero || _SetInfoButton == null)
            return;
        // Looked up again at the click rather than kept from SetTalismanSetBonus, so the tooltip
        // goes by the talismans equipped at that moment.
        var talismans = GetTalismans(hero);
        var sets = new TalismanSetActiveTooltip.Config
        {
            EquippedTalismans = talismans,
            SetBonuses = ServiceLocator.Require<TalismanManager>().GetSetBonusData(talismans),
        };
        ServiceLocator.Require<ITooltipProvider>().OpenTooltip(
            new() { ObjPrefab = Const.TALISMAN_ACTIVE_SETS_TOOLTIP_PREFAB, ObjConfig = sets }, _SetInfoButton.Transform.WorldPosition);
    }

    /// <summary>
    /// Turns a missing result into an empty list, so callers can count and group without a null
    /// check.
    /// </summary>
    private static List<Talisman> GetTalismans(UserMercenary hero) =>
        ServiceLocator.Require<TalismanManager>().GetTalismansByIds(hero.EquippedTalismans) ?? [];

    /// <returns>The set of which the hero wears most.</returns>
    private TalismanSetData? GetNearestSet(List<Talisman> talismans) => Gamedata.TalismanSets.GetTalismanSetDataByID(
        talismans.CountBy(talisman => talisman.GetGameData()?.SetId ?? "").OrderByDescending(set => set.Value).FirstOrDefault().Key);

    /// <summary>
    /// Builds the text of one stat. A total of 120 with 20 from talismans gives 120 followed by a
    /// green (+20). Without the talisman format, the second part adds nothing.
    /// </summary>
    private string Format(string format, int value, string talismanFormat, int talismanValue)
    {
        // Cuts the sprite tag and the space after it, so that only "{0}" or "{0}%" remains.
        if (HasIcons)
            format = format[format.IndexOf('{', StringComparison.Ordinal)..];
        string text = string.Format(CultureInfo.CurrentCulture, format, GameCurrency.FormatCurrencyValue(value));
        // A stat that the talismans leave unchanged gets no "(+0)".
        if (talismanValue != 0)
            text += string.Format(CultureInfo.CurrentCulture, talismanFormat, GameCurrency.FormatCurrencyValue(talismanValue));
        return text.WithPercentSpace();
    }

    private void ShowStats(UserMercenary hero)
    {
        // Without stats the labels keep what they showed before, names and set bonuses included.
        if (hero.CreateStatsData() is not { } stats)
            return;
        // The talismans' share is worked out from the hero's stats, so those have to be created
        // first.
        var talismans = hero.CreateStatsDataFromTalismans(stats);
        SetPrimaryStats(stats, talismans, _config.ShowTalismanValue);
        SetSecondaryStats(stats, talismans, _config.ShowTalismanValue);
        SetPrimaryStasNames();
        SetSecondaryStasNames();
        SetTalismanSetBonus(hero);
    }

    /// <summary>
    /// A template may leave out the name labels: a list whose length differs from the table is
    /// skipped whole, never partly filled.
    /// </summary>
    private void SetNames<T>(List<Label> labels, IReadOnlyDictionary<T, string> names) where T : struct, Enum
    {
        if (labels.Count != names.Count)
            return;
        // The label is found by the enumeration's number, so the order of the dictionary's entries
        // doesn't matter.
        foreach (var (type, name) in names)
            labels[Convert.ToInt32(type, CultureInfo.InvariantCulture)].TextKey = name;
    }
}
