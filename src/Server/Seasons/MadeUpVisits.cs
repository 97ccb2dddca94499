using System.Security.Cryptography;
using System.Text;

namespace Brask.Server;

/// <summary>
/// When a made-up player comes to play during a season: at his own hours, and in some seasons more often than in others.
/// This follows from the player, the season and the time alone. What is built on it is the same for everybody, also after a restart.
/// </summary>
internal static class MadeUpVisits
{
    private const int SecondsPerHour = 3600;

    /// <returns>The visits up to now or the season's end, earliest first.</returns>
    public static IEnumerable<MadeUpVisit> Get(Player madeUp, Season season)
    {
        var habits = CreateRandom(madeUp.Id);
        double[] hours = [6 + (8 * habits.NextDouble()), 15 + (8 * habits.NextDouble())];
        var mood = CreateRandom($"{madeUp.Id}/{season.Id}");
        double zeal = 0.3 + (0.3 * mood.NextDouble());
        for (long day = season.Start; day < season.End; day += SeasonCalendar.SecondsPerDay)
        {
            foreach (double hour in hours)
            {
                double time = day + ((hour + mood.NextDouble()) * SecondsPerHour);
                var (comes, seed) = (mood.NextDouble() < zeal, mood.Next());
                if (time > madeUp.Call.NowSeconds)
                    yield break;
                if (comes)
                    yield return new(time, new MadeUpGrowth(madeUp, time).Level, new(seed));
            }
        }
    }

    /// <param name="pointsPerLevel">What a visit brings on average, for each level of the player.</param>
    public static int SumPoints(Player madeUp, Season season, int pointsPerLevel) =>
        Get(madeUp, season).Sum(visit => visit.Random.Next(visit.Level * pointsPerLevel * 2 / 3, visit.Level * pointsPerLevel * 4 / 3));

    private static Random CreateRandom(string name) => new(BitConverter.ToInt32(SHA256.HashData(Encoding.UTF8.GetBytes(name))));
}

/// <param name="Time">A Unix timestamp in seconds.</param>
/// <param name="Level">The player's level at that time.</param>
/// <param name="Random">Always the same numbers for the same visit.</param>
internal sealed record MadeUpVisit(double Time, int Level, Random Random);
