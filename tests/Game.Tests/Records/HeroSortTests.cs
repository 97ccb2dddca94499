/*
 * Sorts and filters four heroes whose values overlap on purpose, so that each sort option gives a
 * different order or leaves a known tie. The tables supply affinity, class, race and base might by
 * the hero's GID, and the heroes supply the rest. Expected orders are written as names separated
 * by spaces, with a bar between names that may share a place.
 */
using Brask.Client.Model;

namespace Brask.Tests.Model;

using Options = UserMercenarySort.SortOptions;
using Order = UserMercenarySort.SortOrder;

public sealed class HeroSortTests : IDisposable
{
    /// <summary>
    /// The three might rows are equal, so the basem of b_archer is what lifts Åse above the others
    /// when the first key ties.
    /// </summary>
    private readonly PlayedGame game = new(
        """
        {
            "mercenaries": {"pk": "id", "items": [
                {"id": "a_knight", "aff": "FIRE", "class": "KNIGHT", "race": "human"},
                {"id": "b_archer", "aff": "NEUTRAL", "class": "ARCHER", "race": "elf", "basem": 500},
                {"id": "c_wizard", "aff": "FIRE", "class": "WIZARD", "race": "elf"}]},
            "evolution": {"pk": "evo_id", "items": [{"evo_id": "evo_1", "level": 1}, {"evo_id": "evo_2", "level": 2}]},
            "might": {"pk": "id", "items": [{"id": "nat3_1", "v": [100]}, {"id": "nat3_2", "v": [100]}, {"id": "nat5_1", "v": [100]}]}
        }
        """);

    // Each has one thing that only it is first or last in.
    private readonly List<UserMercenary> heroes =
    [
        new() { CustomName = "bob", GID = "a_knight", Level = 30, Rarity = 3, EvoId = "evo_1", Created = DateTime.UnixEpoch.AddDays(2) },
        new() { CustomName = "Åse", GID = "b_archer", Level = 30, Rarity = 3, EvoId = "evo_1", Created = DateTime.UnixEpoch },
        new() { CustomName = "Ann", GID = "c_wizard", Level = 10, Rarity = 3, EvoId = "evo_2", Created = DateTime.UnixEpoch.AddDays(1) },
        new() { CustomName = "ann", GID = "a_knight", Level = 20, Rarity = 5, EvoId = "evo_1", Created = DateTime.UnixEpoch },
    ];

    public void Dispose() => game.Dispose();

    /// <summary>
    /// ASCENDING puts the highest level, rarity or star rating and the newest hero first, while
    /// names run from A to Z. For LEVEL, Åse and bob both have 30 and might puts Åse ahead. For
    /// AFFINITY, the three FIRE heroes tie on might too, so a_knight comes before c_wizard. The
    /// undefined option 9 sorts like STAR_RATING.
    /// </summary>
    [Theory]
    [InlineData(Options.LEVEL, "Åse bob ann Ann")]
    [InlineData(Options.STAR_RATING, "Ann Åse ann|bob bob|ann")]
    [InlineData((Options)9, "Ann Åse ann|bob bob|ann")]
    [InlineData(Options.AFFINITY, "Åse bob|ann ann|bob Ann")]
    [InlineData(Options.RARITY, "ann Åse bob Ann")]
    [InlineData(Options.RECENT, "bob Ann Åse ann")]
    [InlineData(Options.NAME, "ann Ann Åse bob")]
    public void Heroes_are_sorted_by_each_key_then_might_then_kind(Options option, string expected)
    {
        heroes.Sort(UserMercenarySort.SortWithOption<UserMercenary>(option, Order.ASCENDING));
        AssertOrder(expected.Split(' '));

        heroes.Sort(UserMercenarySort.SortWithOption<UserMercenary>(option, Order.DESCENDING));
        // Descending is the exact reverse, so the tie-breakers turn around together with the key.
        AssertOrder([.. expected.Split(' ').Reverse()]);
    }

    [Fact]
    public void Heroes_are_filtered_by_name_and_groups()
    {
        // With nothing to filter by, the caller gets its own list back and not a copy.
        Assert.Same(heroes, UserMercenarySort.FilterMercenaries(heroes, "", []));
        // A part of the name is enough, and case does not matter.
        Assert.Equal(["Ann", "ann"], Filter("NN"));
        // A hero must match every group, but one value within a group is enough: archer or wizard,
        // and rarity 3.
        Assert.Equal(["Åse", "Ann"], Filter("", ("class", ["archer", "wizard"]), ("rarity", ["3"])));
        Assert.Equal(["Ann"], Filter("", ("affinity", ["fire"]), ("race", ["elf"]), ("evo", ["evo_2"]), ("awakened", ["0"])));
        // An unknown group matches nobody, and neither does a group without values.
        Assert.Empty(Filter("", ("colour", ["red"])));
        Assert.Empty(Filter("", ("class", [])));
        Assert.Empty(UserMercenarySort.FilterMercenaries<UserMercenary>(null, "Ann", null));
    }

    private IEnumerable<string> Filter(string name, params (string Group, List<string> Values)[] groups) => UserMercenarySort
        .FilterMercenaries(heroes, name, groups.ToDictionary(group => group.Group, group => group.Values))
        .Select(hero => hero.CustomName);

    // Heroes that are equal in everything may stand either way.
    private void AssertOrder(string[] expected) => Assert.All(
        heroes.Zip(expected), place => Assert.Contains(place.First.CustomName, place.Second.Split('|')));
}
