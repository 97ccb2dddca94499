using System.Text.RegularExpressions;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Sarvik.UI;
using Brask.Sarvik.Packer;
using Brask.Simulation;

namespace Brask.Tests.GameData;

public partial class TextTests
{
    /// <summary>A text that only the code names would otherwise be missed when somebody opens the screen.</summary>
    [Fact]
    public void Every_text_that_the_code_names_exists()
    {
        var texts = Json.Read<GamedataWrapper>(SampleGame.Tables).Localization.Items.Select(text => text.ID).ToHashSet();
        string sources = Path.Combine(SampleGame.Content, "../src/Game");
        var named = Directory.EnumerateFiles(sources, "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => TextId().Matches(File.ReadAllText(file)).Select(match => (File: Path.GetFileName(file), Id: match.Groups[1].Value)));

        Assert.Empty(named.Where(text => !texts.Contains(text.Id)).Distinct());
    }

    /// <summary>Ids that the game completes with the name of a value.</summary>
    [Theory]
    [InlineData("ID_FEATURE_", typeof(SarvikFeatureNavigation.Feature))]
    [InlineData("ID_GUILD_TYPE_", typeof(GuildTypes))]
    [InlineData("ID_GUILD_USER_STATUS_", typeof(GuildUserStatus))]
    [InlineData("ID_ITEM_CATEGORY_", typeof(InventoryCategory))]
    [InlineData("ID_", typeof(SimMercenaryData.AffinityTypes))]
    [InlineData("ID_", typeof(SimMercenaryData.ClassTypes))]
    public void Every_value_has_its_name(string prefix, Type values)
    {
        // The last two are no hero's.
        string[] texts = [.. GamedataPacker.ListTextIds(SampleGame.Content)["en"], "ID_ALL", "ID_NONE"];
        Assert.Empty(Enum.GetNames(values).Select(value => prefix + value.ToUpperInvariant()).Except(texts));
    }

    /// <summary>The packer falls back to English, so a missing translation breaks nothing else.</summary>
    [Fact]
    public void Every_English_text_has_its_German()
    {
        var ids = GamedataPacker.ListTextIds(SampleGame.Content);

        string[] missing = [.. ids["en"].Except(ids["de"])];

        Assert.True(missing.Length == 0, "No German text in content/gamedata/texts/de for: " + string.Join(", ", missing));
    }

    /// <summary>Both languages fill the same places.</summary>
    [Fact]
    public void Translations_keep_the_arguments()
    {
        var english = Json.Read<GamedataWrapper>(SampleGame.Tables).Localization.Items;
        var german = Json.Read<LocalizationWrapper>(SampleGame.Texts("de"));

        Assert.Empty(english.Where(text => Arguments(text.Text) != Arguments(german.FindByPK(text.ID)!.Text)).Select(text => text.ID));
    }

    private static string Arguments(string text) => string.Concat(Argument().Matches(text).Select(match => match.Value).Distinct().Order());

    // Ids that end in "_" are completed when the game runs.
    [GeneratedRegex("\"(ID_[A-Z0-9_]*[A-Z0-9])\"")]
    private static partial Regex TextId();

    [GeneratedRegex(@"\{\d\}")]
    private static partial Regex Argument();
}
