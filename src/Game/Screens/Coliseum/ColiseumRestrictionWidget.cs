/*
 * Lists a season's entry rules and its point bonuses as text cells. Init takes them from a typed
 * Config; the party window, which knows its widgets only as objects, comes in through
 * InitPartyManagementWidgetObject and ends up in the same Init. Describe writes one text for each
 * kind of rule, AddCells wraps it in the wording for a rule or a bonus, and the scroll view reads
 * the cells through the delegate methods.
 */
using Brask.Client.Gamedata;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Which heroes may enter an arena season, and which earn more points there. The party window shows it too.</summary>
public sealed class ColiseumRestrictionWidget : UIComponentBase, IScrollViewDelegate, IPartySelectionWidgetObject
{
    public sealed class Config
    {
        public ColiseumRestriction? Restrictions;
        public ColiseumBonus? Bonuses;

        /// <summary>Replaces the usual cell.</summary>
        public string? Prefab;
    }

    /// <summary>
    /// Keys are matched exactly, case included: "elf" is found, "Elf" is not.
    /// </summary>
    private static readonly Dictionary<string, string> RaceStrings = new()
    {
        ["human"] = "ID_HUMAN",
        ["elf"] = "ID_ELF",
        ["darkelf"] = "ID_DARKELF",
        ["orc"] = "ID_ORC",
        ["dwarf"] = "ID_DWARF",
        ["veskari"] = "ID_VESKARI",
        ["animal"] = "ID_ANIMAL",
        ["undead"] = "ID_UNDEAD",
        ["gnoll"] = "ID_GNOLL",
        ["varnu"] = "ID_VARNU",
        ["insect"] = "ID_INSECT",
        ["thessol"] = "ID_THESSOL",
        ["golem"] = "ID_GOLEM",
        ["demon"] = "ID_DEMON",
        ["dragon"] = "ID_DRAGON",
    };

    [Stored] private ScrollView ScrollView = null!;

    private readonly List<ColiseumRestrictionCell.Config> cellConfigs = [];
    private string cellPath = Const.COLISEUM_INFO_RESTRICTION_CELL_PREFAB;

    /// <returns>The text id of the race's name; empty for an unknown race.</returns>
    public static string GetIconStringForRace(string race) => RaceStrings.GetValueOrDefault(race, "");

    public void Init(Config config)
    {
        // A prefab once given stays: a later Init without one keeps the current path and does not
        // return to the constant.
        cellPath = config.Prefab ?? cellPath;
        // Emptied first, or a second Init would add its cells to the old ones. Rules are added
        // before bonuses, which sets their order on screen.
        cellConfigs.Clear();
        if (config.Restrictions is { } allowed)
            AddCells(Describe(allowed.AllowedEvos, allowed.AllowedAffinities, allowed.AllowedClasses, allowed.AllowedRaces), "ID_COLISEUM_RESTRICTION_BUTTON_TEXT");
        if (config.Bonuses is { } bonus)
            AddCells(Describe(bonus.EvoBonus, bonus.AffinityBonus, bonus.ClassBonus, bonus.RaceBonus), "ID_COLISEUM_BONUS_BUTTON_TEXT", bonus.BonusPercent);
        ScrollView.Delegate = this;
        ScrollView.SetDirty();
    }

    /// <summary>
    /// Only a Config of this class is shown, and loadCompleted is called after the cells are ready.
    /// Null or another type is logged and leaves the widget as it was.
    /// </summary>
    public void InitPartyManagementWidgetObject(object? config, Action loadCompleted)
    {
        if (config is not Config shown)
        {
            LogManager.LogError("Config is not of correct type; returning!", LogChannel.UI, LogColor.ORANGE);
            return;
        }
        Init(shown);
        loadCompleted();
    }

    public void RefreshWidget()
    {
    }

    public int CellCount() => cellConfigs.Count;

    public string GetCellPath(int index) => cellPath;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<ColiseumRestrictionCell>()?.Init(cellConfigs[index]);

    /// <returns>A text for each kind of rule that there is.</returns>
    private IEnumerable<string> Describe(List<string> evolutions, List<string> affinities, List<string> classes, List<string> races)
    {
        // Ids are shown by their level: two evolutions of levels 3 and 4 give the star icon and
        // "3, 4". An id without a row leaves an empty place between the commas. A kind with no
        // entries yields nothing and so gets no cell.
        if (evolutions.Count > 0)
            yield return Const.INLINE_ICON_STARRATING + string.Join(", ", evolutions.Select(id => Gamedata.Evolution.FindByPK(id)?.Level));
        if (affinities.Count > 0)
            yield return JoinWithIcons(affinities, AffinityInfoWidget.GetIconStringForAffinity);
        if (classes.Count > 0)
            yield return JoinWithIcons(classes, ClassInfoWidget.GetIconStringForClass);
        if (races.Count > 0)
            yield return string.Join(", ", races.Select(race => LocalizeText(GetIconStringForRace(race))));
    }

    /// <summary>
    /// Values without an icon are left out. The name's text id is built from the value, so "fire"
    /// would look up ID_FIRE. The invariant upper case keeps that id the same in every system
    /// language; Turkish, for one, has another capital for i.
    /// </summary>
    private string JoinWithIcons(List<string> values, Func<string, string> getIcon) =>
        string.Join(", ", values.Where(value => getIcon(value) != "").Select(value => $"{getIcon(value)} {LocalizeText("ID_" + value.ToUpperInvariant())}"));

    /// <summary>
    /// The text receives the group first and the percentage second. Rules have no percentage and
    /// pass 0. AddRange runs through the groups at once, so Describe has finished when this
    /// returns.
    /// </summary>
    private void AddCells(IEnumerable<string> groups, string format, float bonusPercent = 0) =>
        cellConfigs.AddRange(groups.Select(group => new ColiseumRestrictionCell.Config { ButtonText = LocalizeText(format, group, bonusPercent) }));
}
