namespace Brask.Server;

/// <summary>
/// What a made-up player has grown to at a moment. It follows from how he began and from the time alone, so it is the same
/// for everybody and after a restart, and nobody ever shrinks. The lowest stay within a beginner's reach for a year.
/// </summary>
/// <param name="time">A Unix timestamp in seconds. Growth shows at midnight UTC.</param>
public sealed class MadeUpGrowth(Player madeUp, double time)
{
    /// <summary>In this time everybody earns as much experience again as he began with.</summary>
    private const double DaysToDouble = 60;

    // A hero has about one and a half times the player's level.
    private const double HeroLevelsPerLevel = 1.5;
    private const int LevelsPerRarity = 8;

    // The first hero awakens at this level, each further one so many levels later.
    private const int AwakeningLevel = 20;
    private const int LevelsBetweenAwakenings = 8;

    private const int TalismanStepsPerLevel = 2;

    // Whoever begins above this level wears talismans already.
    private const int LastLevelWithoutTalismans = 30;

    /// <summary>It goes on when he has reached the highest level.</summary>
    public int LevelsGained { get; } = CountLevelsGained(madeUp, time);

    public int Level => Math.Min(madeUp.MadeUp!.Level + LevelsGained, Tables.PlayerExperience.GetMaxLevel());

    /// <summary>With each of the first steps every hero puts on a talisman, with each later one all of them rise by a level.</summary>
    public int TalismanSteps => TalismanStepsPerLevel * (LevelsGained + Math.Max(0, madeUp.MadeUp!.Level - LastLevelWithoutTalismans));

    internal List<HeroTemplate> Party => [.. madeUp.MadeUp!.Party.Select((hero, index) => Raise(HeroTemplate.Parse(hero), index))];

    private GamedataWrapper Tables => madeUp.Call.Tables;

    /// <summary>Beyond the highest level, each further one takes as much experience as that did.</summary>
    private static int CountLevelsGained(Player madeUp, double time)
    {
        var (levels, start) = (madeUp.Call.Tables.PlayerExperience, madeUp.MadeUp!.Level);
        double days = Math.Max(0, Math.Floor(time / SeasonCalendar.SecondsPerDay) - GetFirstDay(madeUp.Call));
        double earned = Enumerable.Range(1, start).Sum(levels.GetRequiredXpForLevel) * days / DaysToDouble;
        int level = start;
        while ((earned -= levels.GetRequiredXpForLevel(Math.Min(level + 1, levels.GetMaxLevel()))) >= 0)
            level++;
        return level - start;
    }

    /// <summary>A saved game from before anybody grew starts with the day on which this is first asked for.</summary>
    private static double GetFirstDay(ServerCall call)
    {
        double today = Math.Floor(call.NowSeconds / SeasonCalendar.SecondsPerDay);
        var first = call.Store.Shared<FirstGrowthDay>();
        // The clock may have been ahead.
        first.Day = Math.Min(first.Day ?? today, today);
        return first.Day.Value;
    }

    private HeroTemplate Raise(HeroTemplate hero, int index)
    {
        var kind = Tables.Mercenaries.FindByPK(hero.Id)!;
        if (kind.AwakenTo != "" && madeUp.MadeUp!.Level + LevelsGained >= AwakeningLevel + (LevelsBetweenAwakenings * index))
            kind = Tables.Mercenaries.FindByPK(kind.AwakenTo)!;
        var evolutions = Tables.Evolution.Items;
        int level = Math.Min(hero.Level + (int)(HeroLevelsPerLevel * LevelsGained), evolutions.Max(evolution => evolution.MaxLevel));
        int stars = evolutions.Where(evolution => evolution.MaxLevel >= level).Min(evolution => evolution.Level);
        return new(kind.ID, level, Math.Max(hero.Stars, stars), Math.Min(hero.Rarity + (LevelsGained / LevelsPerRarity), kind.MaxRarity));
    }

    private sealed class FirstGrowthDay
    {
        /// <summary>In days since 1970-01-01.</summary>
        public double? Day { get; set; }
    }
}
