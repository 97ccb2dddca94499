namespace Brask.Tests.GameData;

/// <summary>BATTLES=10000 plays more battles, and CENSUS=/tmp/census.txt tells how often each level was won and each skill used.</summary>
public sealed class BattleCensusTests : IDisposable
{
    private static readonly int battleCount = int.TryParse(Environment.GetEnvironmentVariable("BATTLES"), out int count) ? count : 400;

    /// <summary>What never happens, and why that's right.</summary>
    private static readonly string[] explained =
    [
        "watchlamp_spark: nobody uses it", // Towers only use their skills.
        "catapult_stone: nobody uses it", // Gertrud is a friend on wheels, and they don't fight on the way.
        "big_heave: its effect big_heave_hit never lands", // She throws when she has arrived, and then the battle is won.
    ];

    private readonly PlayedGame game = new(SampleGame.Tables);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_skill_is_used_and_every_effect_lands()
    {
        var census = new BattleCensus(game.Gamedata!);
        for (int seed = 0; seed < battleCount; seed++)
            census.Play(seed);
        if (Environment.GetEnvironmentVariable("CENSUS") is { } file)
        {
            using var report = File.CreateText(file);
            census.Write(report);
        }

        Assert.Empty(census.FindUnused().Except(explained));
    }
}
