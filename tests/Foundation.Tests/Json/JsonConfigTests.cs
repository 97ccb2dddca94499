/*
 * Checks the JSON rules of the program: the shared defaults, the settings for server records and
 * the single converters. The constructor installs the defaults, on which the calls without
 * settings of their own depend. Hero and ServerHero supply the awkward members, such as a loop, a
 * hidden list and odd capitals. Read drives a converter directly and turns its JSON errors into a
 * value that a theory can compare.
 */
using System.Globalization;
using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Tests.Json;

public class JsonConfigTests
{
    public JsonConfigTests() => JsonConfig.Initialize();

    [Fact]
    public void Reading_fills_what_is_there()
    {
        // Each member shows one rule: null leaves the name alone, member names match in any case,
        // a list is added to, and dictionary keys keep their case, so "Dex" is overwritten and
        // "dex" is new.
        var hero = new Hero { Name = "Ilse", Skills = { "slash" }, Mods = { ["Str"] = 1, ["Dex"] = 2 } };

        JsonConvert.PopulateObject(
            """{"name": null, "SKILLS": ["parry"], "Mods": {"Dex": 3, "dex": 4}, "unknown": {}}""", hero);

        Assert.Equal("Ilse", hero.Name);
        Assert.Equal(["slash", "parry"], hero.Skills);
        Assert.Equal(new() { ["Str"] = 1, ["Dex"] = 3, ["dex"] = 4 }, hero.Mods);
    }

    [Fact]
    public void Writing_leaves_out_nulls_and_loops()
    {
        var hero = new Hero();
        hero.Leader = hero;

        // Name is null and Leader points back to the hero, so both are missing, while zeros and
        // empty collections are written.
        Assert.Equal("""{"Level":0,"Skills":[],"Mods":{},"Rank":0}""", JsonConvert.SerializeObject(hero));
    }

    [Fact]
    public void Server_records_have_camel_case_members_named_ranks_and_untouched_keys()
    {
        var hero = new ServerHero { URLValue = "x", GId = 3, Level = 0, Mods = { ["Str_UP"] = 1 }, Rank = Rank.Gold };

        // Members of the derived class come before those of the base. A name given by attribute
        // stays as it is, and so do dictionary keys, which are data and not member names.
        string json = JsonConvert.SerializeObject(hero, JsonConfig.ServerRecords());
        Assert.Equal(
            """{"gId":3,"res_id":5,"skills":[7],"urlValue":"x","level":0,"mods":{"Str_UP":1},"rank":"Gold"}""", json);

        var read = JsonConvert.DeserializeObject<ServerHero>(json, JsonConfig.ServerRecords())!;
        Assert.Equal((Rank.Gold, 1), (read.Rank, read.Mods["Str_UP"]));
    }

    // The derived list stands in for the base list of the same key.
    [Fact]
    public void A_derived_member_replaces_the_base_member_of_the_same_key()
    {
        var read = JsonConvert.DeserializeObject<ServerHero>("""{"skills": [1, 2]}""", JsonConfig.ServerRecords())!;

        // The list starts with its own 7 and the read values are added. The base list, reached
        // through the cast, gets nothing.
        Assert.Equal([7, 1, 2], read.Skills);
        Assert.Empty(((Hero)read).Skills);
    }

    [Fact]
    public void Dates_count_from_1970_in_every_culture()
    {
        var (seconds, milliseconds) = (new SecondEpochConverter(), new MillisecondEpochConverter());
        var culture = CultureInfo.CurrentCulture;
        // German writes a decimal comma, so a converter that followed the culture would give 1,5,
        // which is no JSON number.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        try
        {
            Assert.Equal("1.5", JsonConvert.SerializeObject(DateTime.UnixEpoch.AddSeconds(1.5), seconds));
            Assert.Equal("1500", JsonConvert.SerializeObject(DateTime.UnixEpoch.AddSeconds(1.5), milliseconds));
            // Reading drops the half second of 90.5, although writing keeps fractions.
            Assert.All(["90", "90.5", "\"90\""], json =>
                Assert.Equal(DateTime.UnixEpoch.AddSeconds(90), JsonConvert.DeserializeObject<DateTime>(json, seconds)));
        }
        finally
        {
            CultureInfo.CurrentCulture = culture;
        }
    }

    /// <summary>
    /// 2.5 gives 2 and -2.5 gives -2, so halves go neither away from zero nor always down.
    /// 3000000000 exceeds the greatest int, 2147483647, and has to fail instead of wrapping round.
    /// </summary>
    [Theory]
    [InlineData("7", 7)]
    [InlineData("7.0", 7)]
    [InlineData("\" 7 \"", 7)]
    [InlineData("2.5", 2)]
    [InlineData("-2.5", -2)]
    [InlineData("null", null)]
    [InlineData("true", "failure")]
    [InlineData("3000000000", "failure")]
    [InlineData("\"seven\"", "failure")]
    public void Whole_numbers_come_from_numbers_and_texts(string json, object? expected) =>
        Assert.Equal(expected, Read<int>(json, new CustomIntConverter()));

    /// <summary>
    /// 1e15 comes back as 1E+15: the text is made from the number read, not copied from the source.
    /// </summary>
    [Theory]
    [InlineData("42", "42")]
    [InlineData("-1.5", "-1.5")]
    [InlineData("1e15", "1E+15")]
    [InlineData("\"text\"", "text")]
    [InlineData("null", null)]
    [InlineData("true", "failure")]
    public void Texts_come_from_numbers_too(string json, object? expected) =>
        Assert.Equal(expected, Read<string>(json, new CustomStringConverter()));

    private static object? Read<T>(string json, JsonConverter converter)
    {
        using var reader = new JsonTextReader(new StringReader(json));
        // ReadJson expects the reader to stand on the value's first token, and a new reader stands
        // before it.
        reader.Read();
        try
        {
            return converter.ReadJson(reader, typeof(T), null, JsonSerializer.CreateDefault());
        }
        catch (JsonException)
        {
            // Only JSON errors become this marker; another exception escapes and fails the test.
            return "failure";
        }
    }

    private enum Rank
    {
        Bronze = 0,
        Gold = 2,
    }

    private class Hero
    {
        public string? Name;
        public int Level;
        public List<string> Skills = [];
        public Dictionary<string, int> Mods = [];
        public Hero? Leader;
        public Rank Rank;
    }

    private sealed class ServerHero : Hero
    {
        public int GId;

        [JsonProperty("res_id")]
        public int ResponseId = 5;

        /// <summary>
        /// Hides the base list with another element type, so one object holds two lists that both
        /// claim the key "skills".
        /// </summary>
        public new List<int> Skills = [7];
        public string URLValue = "";
    }
}
