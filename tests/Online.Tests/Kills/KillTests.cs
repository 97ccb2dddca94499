using System.Diagnostics;
using System.Globalization;
using Brask.Server;
using Newtonsoft.Json.Linq;

namespace Brask.Tests.Kills;

/// <summary>Kills the game at random moments: once, or as often as the environment variable KILLS says. KILL_LOG names a file for what it sees.</summary>
public sealed class KillTests : IDisposable
{
    private const int KillsOfOnePlayer = 10;
    private const int MaxRequests = 150;
    private const int MaxDelayMs = 60;

    /// <summary>To start a battle costs energy, and to lose a siege costs influence.</summary>
    private const string Battles = "/battle/", BattleEnd = Battles + "complete";

    /// <summary>A battle on the road or the stair that was under way gives its keys back.</summary>
    private const string RefundedKeys = "Statistics.energy_pve", RefundedBoneKeys = "$[?(@.id == 'pod_keys')]";

    /// <summary>What is drawn anew for a price can turn out worse.</summary>
    private const string Drawn = ".weapon_enchantment.";

    /// <summary>What a siege or an arena fight costs that the kill has ended: it counts as lost.</summary>
    private static readonly string[] stakes = ["Statistics.influences", "Statistics.league", "Statistics.pvp_streak", "TowerAndColiseumScores.coliseums"];

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("sarvik-kill-");
    private readonly List<string> report = [];

    /// <summary>Requests since the last confirmed state. Those of a start don't count: they only read.</summary>
    private readonly List<string> underWay = [];
    private readonly Random random = new();
    private bool isFighting;
    private DateTimeOffset now = FrameClock.Start;

    /// <summary>The last state that the server has confirmed. Null before the first sign-in.</summary>
    private string? confirmed;

    public static TheoryData<int, PlayerPreset, int> Players()
    {
        var players = new TheoryData<int, PlayerPreset, int>();
        int kills = int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "1", CultureInfo.InvariantCulture);
        PlayerPreset[] presets = [PlayerPreset.AfterTutorial, PlayerPreset.New, PlayerPreset.Veteran];
        for (int number = 0; number * KillsOfOnePlayer < kills; number++)
            players.Add(number, presets[number % presets.Length], Math.Min(KillsOfOnePlayer, kills - number * KillsOfOnePlayer));
        return players;
    }

    public void Dispose() => folder.Delete(recursive: true);

    [Theory]
    [MemberData(nameof(Players))]
    public void A_killed_game_starts_again_with_all_that_the_server_has_confirmed(int number, PlayerPreset player, int kills)
    {
        Note($"player {number}");
        for (int i = 0; i < kills; i++)
            Play(player, killAfterRequests: random.Next(1, MaxRequests), delayMs: random.Next(MaxDelayMs));
        Play(player);
    }

    /// <summary>Starts the game and kills it that long after so many requests, or else as soon as it can be played.</summary>
    private void Play(PlayerPreset player, int? killAfterRequests = null, int delayMs = 0)
    {
        Note($"start, to be killed {delayMs} ms after {killAfterRequests} requests");
        string time = now.ToString("O", CultureInfo.InvariantCulture);
        using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(KilledGame).Assembly.Location, folder.FullName, $"{player}", time])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        })!;
        string? fault = null;
        bool isSignedIn = false;
        int requests = 0;
        while (game.StandardOutput.ReadLine() is { } line)
        {
            if (KillJournal.Read(line) is not var (kind, when, text))
                continue;
            now = when > now ? when : now;
            Note($"{kind} {text[..Math.Min(text.Length, 200)]}");
            switch (kind)
            {
                case KillJournal.Asked:
                    if (isSignedIn)
                        underWay.Add(text);
                    if (text.StartsWith(Battles, StringComparison.Ordinal))
                        isFighting = text != BattleEnd;
                    if (++requests == killAfterRequests)
                        Task.Delay(delayMs).ContinueWith(_ => game.Kill(), TaskScheduler.Default);
                    break;
                case KillJournal.Found or KillJournal.Holds:
                    fault ??= kind == KillJournal.Found && confirmed != null ? FindLoss(JObject.Parse(confirmed), JObject.Parse(text)) : null;
                    isFighting &= kind != KillJournal.Found;
                    (confirmed, isSignedIn) = (text, true);
                    underWay.Clear();
                    break;
                case KillJournal.Playing when killAfterRequests == null:
                    game.Kill();
                    break;
                case KillJournal.Error:
                    fault ??= text;
                    game.Kill();
                    break;
            }
        }
        game.WaitForExit();
        if (fault != null)
            Assert.Fail($"{fault}\n\n{string.Join('\n', report.TakeLast(60))}");
    }

    /// <summary>A request that was under way may have been carried out, but only as a whole.</summary>
    private string? FindLoss(JObject held, JObject found)
    {
        var (before, after) = (ReadValues(held), ReadValues(found));
        string[] expected = [RefundedKeys, .. isFighting ? stakes : []];
        var changes = before.Keys.Union(after.Keys).Where(path => !Array.Exists(expected, part => path.StartsWith(part, StringComparison.Ordinal)) && !Equals(before.GetValueOrDefault(path), after.GetValueOrDefault(path)))
            .Select(path => (Path: path, Before: before.GetValueOrDefault(path), After: after.GetValueOrDefault(path))).ToList();
        if (changes.Count == 0)
            return null;
        string list = string.Join('\n', changes.Take(30));
        Note($"changed after {string.Join(' ', underWay)}:\n{list}");
        bool isLossOnly = changes.TrueForAll(change => IsLoss(change.Before, change.After) && !change.Path.StartsWith(KilledGame.Settings, StringComparison.Ordinal) && !change.Path.Contains(Drawn));
        return underWay.Count == 0 ? "Lost what was confirmed:\n" + list
            : isLossOnly && !underWay.Exists(path => path.StartsWith(Battles, StringComparison.Ordinal)) ? "Paid, but received nothing:\n" + list
            : null;
    }

    private static bool IsLoss(JValue? before, JValue? after) =>
        before is { Type: JTokenType.Integer or JTokenType.Float } && after is { Type: JTokenType.Integer or JTokenType.Float } && (double)after < (double)before;

    /// <returns>The single values of the snapshots, by path.</returns>
    private static Dictionary<string, JValue> ReadValues(JObject snapshots) => snapshots.Properties()
        .SelectMany(snapshot => new JObject { [snapshot.Name] = WithoutBoneKeys(JToken.Parse((string)snapshot.Value!)) }.Descendants().OfType<JValue>())
        .ToDictionary(value => value.Path);

    private static JToken WithoutBoneKeys(JToken snapshot)
    {
        snapshot.SelectTokens(RefundedBoneKeys).ToList().ForEach(item => item.Remove());
        return snapshot;
    }

    private void Note(string line)
    {
        report.Add(line);
        if (Environment.GetEnvironmentVariable("KILL_LOG") is { } log)
            File.AppendAllText(log, line + "\n");
    }
}
