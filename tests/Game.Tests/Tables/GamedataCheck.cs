/*
 * Walks the game data by reflection and collects an error for each name that leads nowhere. Run
 * first gathers the keys of all tables, then sends each row through CheckRecord, which follows the
 * known references, descends into nested records and ends with the rules in CheckSpecial. Names
 * from all these paths meet in CheckName, which also notes what rewards give. The checks of goals
 * and levels come last and share the same error list.
 */
using System.Collections;
using System.Reflection;
using Brask.Client.Gamedata;
using Brask.Simulation.Dungeon;
using Newtonsoft.Json;

namespace Brask.Tests.GameData;

/// <summary>Finds broken references in the game data.</summary>
internal sealed partial class GamedataCheck
{
    /// <summary>
    /// Row keys by table name. A table's name here is its JSON name, the same one that reference
    /// targets use.
    /// </summary>
    private readonly Dictionary<string, HashSet<string>> rows = [];
    private readonly Func<string, bool> imageExists;
    private readonly List<string> errors = [];

    // The table and row being checked.
    private string location = "";

    private GamedataCheck(Func<string, bool> imageExists) => this.imageExists = imageExists;

    /// <param name="imageExists">Tests whether an image id exists.</param>
    /// <returns>Every error with its table and row.</returns>
    public static List<string> Run(GamedataWrapper tables, Func<string, bool> imageExists)
    {
        var check = new GamedataCheck(imageExists);
        // Kept as a list because it is gone through twice: a row may refer to a table that comes
        // later, so all keys must be known before the first reference is checked.
        var all = Columns(typeof(GamedataWrapper)).Select(table => (table.Name, Table: table.Property.GetValue(tables)!)).ToList();
        foreach (var (name, table) in all)
            check.rows[name] = [.. RowsOf(table).Select(row => row.Key)];
        foreach (var (name, table) in all)
        {
            foreach (var (key, record) in RowsOf(table))
            {
                check.location = $"{name}/{key}";
                check.CheckRecord(record);
            }
        }

        // Needs the rewards that CheckName noted in the loop above; run earlier, it would report
        // things as never given.
        check.CheckGoals(tables);
        check.CheckLevels(tables);
        return check.errors;
    }

    /// <summary>
    /// PK holds the JSON name of the key column, so the property is found through Columns and not
    /// by its C# name. A row without that column, or with null in it, gets the key "".
    /// </summary>
    private static IEnumerable<(string Key, object Record)> RowsOf(object table)
    {
        string key = (string)table.GetType().GetProperty("PK")!.GetValue(table)!;
        foreach (object record in (IEnumerable)table.GetType().GetProperty("Items")!.GetValue(table)!)
            yield return (Columns(record.GetType()).FirstOrDefault(column => column.Name == key).Property?.GetValue(record)?.ToString() ?? "", record);
    }

    /// <summary>
    /// Yields the names as the JSON has them, falling back to the property's own name. Indexers are
    /// left out because GetValue would need an index for them.
    /// </summary>
    private static IEnumerable<(string Name, PropertyInfo Property)> Columns(Type record) =>
        from property in record.GetProperties(BindingFlags.Public | BindingFlags.Instance)
        where property.GetIndexParameters().Length == 0 && property.GetCustomAttribute<JsonIgnoreAttribute>() == null
        select (property.GetCustomAttribute<JsonPropertyAttribute>()?.PropertyName ?? property.Name, property);

    /// <summary>
    /// Also called for nested records. These leave location alone, so their errors carry the row
    /// that contains them.
    /// </summary>
    private void CheckRecord(object record)
    {
        foreach (var (name, property) in Columns(record.GetType()))
        {
            object? value = property.GetValue(record);
            // The lookup takes the record's exact type together with the JSON column. A listed
            // column is checked as a reference and not searched for records as well.
            if (references.TryGetValue((record.GetType(), name), out string? target))
                CheckReference(name, value, target);
            else if (property.PropertyType != typeof(string))
                CheckRecordsIn(value);
        }

        CheckSpecial(record);
    }

    /// <summary>Checks the records inside another one, such as the waves of a room.</summary>
    private void CheckRecordsIn(object? value)
    {
        // A single value is wrapped so that it passes through the same loop as a list. Null,
        // numbers and library types are dropped by the test on class and namespace, which also
        // keeps the walk out of framework objects.
        foreach (object? item in value as IEnumerable ?? new[] { value })
            if (item?.GetType() is { IsClass: true, Namespace: { } space } && space.StartsWith(nameof(Brask), StringComparison.Ordinal))
                CheckRecord(item);
    }

    /// <summary>
    /// Unpacks a value until single names are left, calling itself for lists and dictionaries. The
    /// order of cases matters: strings and dictionaries are enumerable too, so they must be caught
    /// before the general list. Null matches no case and passes.
    /// </summary>
    private void CheckReference(string column, object? value, string target)
    {
        switch (value)
        {
            case string names:
                // Rewards written as texts have their amounts behind the name.
                foreach (string name in names.Split(','))
                    CheckName(column, name.Split(':')[0], target);
                break;
            case GamedataKeyValueStringInteger pair:
                // An empty key passes CheckName as "no reference", so an amount that belongs to no
                // item has to be caught here.
                if (target == ITEMS && (pair.Key == "" || pair.GetValue() <= 0))
                    errors.Add($"{location}: {column} has an amount without an item, or none of '{pair.Key}'");
                CheckName(column, pair.Key, target);
                break;
            case GamedataKeyValueStringString pair:
                CheckName(column, pair.Key, target);
                CheckName(column, pair.Value, TEXTS);
                break;
            case IDictionary dictionary:
                // The keys are not checked: in {"3": ["player_level_99"]} the name is looked up
                // and the 3 is ignored.
                CheckReference(column, dictionary.Values, target);
                break;
            case IEnumerable list:
                foreach (object? item in list)
                    CheckReference(column, item, target);
                break;
        }
    }

    private void CheckName(string column, string name, string target)
    {
        // Awakening names its materials by class and affinity.
        if (name == "" || name.Contains('{'))
            return;
        // Noted before the lookup, so an unknown name counts as given too; it gets its own error
        // below.
        if (rewardColumns.Contains(column))
            given.Add(name);
        // A target ending in a slash is an image folder and is put before the name. Otherwise it
        // lists tables parted by '|', and one of them having the name is enough. A table that
        // doesn't exist throws here.
        bool exists = target.EndsWith('/') ? imageExists(target + name) : target.Split('|').Any(table => rows[table].Contains(name));
        if (!exists)
            errors.Add($"{location}: {column} names '{name}', which isn't in {target}");
    }

    /// <summary>
    /// Covers what a column and its target can't express: names put together from several columns,
    /// targets that depend on another column, and rules between values.
    /// </summary>
    private void CheckSpecial(object record)
    {
        switch (record)
        {
            case SimDungeonModel dungeon:
                var rooms = new SimDungeonData(dungeon).Rooms;
                if (rooms.Count == 0)
                    errors.Add($"{location}: there are no rooms, or they can't be read");
                if (rooms.Count(room => room.Interactables.Exists(thing => thing.HasLoot)) > 1)
                    errors.Add($"{location}: loot that is opened in one room leaves its place in the next one empty");
                // The rooms are parsed from a text column, which the general walk doesn't enter,
                // so their records are handed over here.
                CheckRecordsIn(rooms);
                break;
            case Simulation.SimSummonData summon:
                // The hero's id is built from two columns and lowered: "runa" with "FIRE" is
                // looked up as runa_fire.
                CheckName("merc_id", $"{summon.MercID}_{summon.Affinity}".ToLowerInvariant(), "mercenaries");
                break;
            case Simulation.SimBossSkillData script:
                foreach (string step in script.Data)
                    if (step.Split(':') is ["skill", var skill])
                        CheckName("data", skill, "skills");
                break;
            case Simulation.SimCastleTalentData talent:
                foreach (string id in talent.DataIDs)
                    CheckName("dids", id, talent.TalentParseType switch { "template" => "mercenaries", "skill" => "skills", _ => "propertyeffects" });
                break;
            case ChapterLevelData level:
                // What the player pays for is a potion to the battle.
                if (level.ReviveCost.Count > 0)
                    CheckName("revive_cost", "revive_potion_paid", "revivepotions");
                // In the tutorial nobody heals, and its lessons hold the fight but not the clock.
                if (level is { TimeLimit: <= 0, ChapterID: not "tutorial" })
                    errors.Add($"{location}: without tl a party that heals itself can fight for ever");
                break;
            case SideBarData entry:
                CheckName("feature", entry.Feature, entry.FeatureType == "DAILYCHALLENGE" ? "dailychallengeeventinfo" : "featureunlock");
                break;
            case DailyLoginCalendarData calendar:
                CheckName("id", "ID_" + calendar.Id.ToUpperInvariant(), TEXTS);
                break;
            case RotatingStoreUnlockCostsData { Cost: > 0, CurrencyId: "" }:
                errors.Add($"{location}: u_cost has no currency");
                break;
        }
    }
}
