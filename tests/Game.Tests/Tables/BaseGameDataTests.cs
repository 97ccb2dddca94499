/*
 * Pins down how game data is read from JSON and looked up by key, including which mistakes are
 * reported. Json.Table makes a table from records and Json.Read a single object. The tests then
 * query the result and compare what was logged in errors, which starts afresh for each test.
 */
using Brask.Client.Gamedata;
using Brask.Simulation;
using Newtonsoft.Json;

namespace Brask.Tests.GameData;

public sealed class BaseGameDataTests : IDisposable
{
    private readonly HeardErrors errors = [];

    public void Dispose() => errors.Dispose();

    [Fact]
    public void The_first_record_of_a_key_is_found_and_all_of_them_on_demand()
    {
        var table = Json.Table<MercenaryWrapper>("""{"id":"a","icon":"1"},{"id":"b"},{"id":"a","icon":"2"}""");

        Assert.Equal("1", table.FindByPK("a")!.Icon);
        Assert.StartsWith("Gamedata already contains key, skipped, a ", Assert.Single(errors));
        Assert.NotNull(table.FindByPK("b"));
        // Still one: the duplicate is reported once, not again at the next lookup.
        Assert.Single(errors);
        Assert.Equal(["1", "2"], table.FindMultipleByPK("a").Select(hero => hero.Icon));

        // Keys are case-sensitive, so "A" doesn't find "a".
        Assert.Null(table.FindByPK("A"));
        Assert.Null(table.FindByPK(null));
        Assert.Empty(table.FindMultipleByPK("c"));
        Assert.Empty(table.FindMultipleByPK(null));
        Assert.Equal("Null game data id: ", errors[^1]);
    }

    [Fact]
    public void The_table_names_the_field_that_holds_its_keys()
    {
        // The key is given by its JSON name. Here "rank" belongs to the property ID, while the
        // JSON "id" goes to LeagueId, so "gold" leads to "7".
        var leagues = Json.Table<CastleSiegeRankingsDataWrapper>("""{"rank":"gold","id":"7"}""", pk: "rank");
        Assert.Equal("ID", leagues.GetFieldNameByPK());
        Assert.Equal("7", leagues.FindByPK("gold")!.LeagueId);

        var levels = Json.Table<PlayerExperienceWrapper>("""{"level":"3","exp_req":40}""", pk: "level");
        // The level is written as text but found by number.
        Assert.Equal(40, levels.FindByPK(3)!.XpReq);

        var nameless = Json.Table<MercenaryWrapper>("""{"id":"a"}""", pk: "key");
        Assert.Null(nameless.FindByPK("a"));
        // The second lookup shows that a missing key field is reported only once.
        Assert.Null(nameless.FindByPK("a"));
        Assert.Equal("Field not found by PK, no index will be created", Assert.Single(errors));
        Assert.Empty(nameless.FindMultipleByPK("a"));

        Assert.Null(new MercenaryWrapper().FindByPK("a"));
        Assert.Single(errors);
    }

    /// <summary>
    /// The value is pasted into the JSON as it stands, so the quotes decide between text and
    /// number. Outer spaces are allowed; text that isn't a whole number, empty text and null give
    /// 0.
    /// </summary>
    [Theory]
    [InlineData("12", 12)]
    [InlineData("\"12\"", 12)]
    [InlineData("\" -12 \"", -12)]
    [InlineData("\"12a\"", 0)]
    [InlineData("\"\"", 0)]
    [InlineData("null", 0)]
    public void An_amount_is_a_number_or_its_text(string value, int amount) =>
        Assert.Equal(amount, Json.Read<GamedataKeyValueStringInteger>($$"""{"k":"sc","v":{{value}}}""").GetValue());

    [Fact]
    public void Fields_take_what_the_document_writes_for_them()
    {
        var hero = Json.Read<MercenaryData>(
            """{"ID":5,"Icon":null,"race":true,"class":"knight","aff":2,"basem":"70","sac_xp":250,"bsk":null,"new":{}}""");

        // Text fields accept numbers and booleans, number fields accept text, and a null text
        // becomes empty.
        Assert.Equal(("5", "", "true", 70, 250), (hero.ID, hero.Icon, hero.Race, hero.BaseMight, hero.SacrificeXp));
        // The class is given by name in lower case, the affinity by its number.
        Assert.Equal((SimMercenaryData.ClassTypes.KNIGHT, SimMercenaryData.AffinityTypes.WATER), (hero.Class, hero.Affinity));
        Assert.Empty(hero.BasicSkillIDs);
        Assert.Equal(0.25f, Json.Read<GamedataKeyValueStringFloat>("""{"k":"a","v":0.25}""").GetValue());
    }

    [Fact]
    public void The_document_has_96_tables()
    {
        // Builds the document from the properties themselves, with one empty record per table, so
        // a table that isn't filled under its own JSON name fails below. Properties marked
        // JsonIgnore don't count.
        var tables = typeof(GamedataWrapper).GetProperties()
            .Where(table => !Attribute.IsDefined(table, typeof(JsonIgnoreAttribute))).ToList();
        string document = string.Join(',', tables.Select(table =>
            $$"""
            "{{((JsonPropertyAttribute)Attribute.GetCustomAttribute(table, typeof(JsonPropertyAttribute))!).PropertyName}}":{"items":[{}]}
            """));

        var gamedata = Json.Read<GamedataWrapper>($"{{{document}}}");

        // Has to change whenever a table is added or removed.
        Assert.Equal(96, tables.Count);
        Assert.All(tables, table =>
        {
            // The tables have different record types, so Items is reached dynamically.
            dynamic read = table.GetValue(gamedata)!;
            Assert.Equal(1, read.Items.Count);
        });
    }
}
