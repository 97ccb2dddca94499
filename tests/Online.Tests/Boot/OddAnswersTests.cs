/*
 * Boots the game against a local server whose answers pass through a hook that spoils one value.
 * The test waits until the game is being played or asks something, takes the hook away, and then
 * taps through the questions until the hub or the tutorial is reached. Forger settles once on a
 * request path, a place in its answer and an odd value, and repeats that change for later answers
 * of the same path. Its choices come from the seed, which a failing test shows as its argument.
 */
using Brask.Client;
using Brask.Events;
using Brask.Pellam.UI;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;
using Newtonsoft.Json.Linq;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Tests.Boot;

/// <summary>
/// The whole boot on a server that sends one odd thing in one of its answers. The game then goes on, or tells the player that it
/// can't; it never waits without a word. <c>ODD_ANSWERS=100-199</c> tries a hundred others.
/// </summary>
public sealed class OddAnswersTests : UITest
{
    /// <summary>
    /// Entries are JSON source that JToken.Parse reads later, so a text carries its own quotes,
    /// while null and {} replace a text with another type.
    /// </summary>
    private static readonly string[] oddTexts =
    [
        "\"\"", "\"unknown\"", "null", "{}", "\"<size=9999>\\u0000\\u202e\\n\"", "\"../../settings.json\"", "\"file:///etc/passwd\"",
        $"\"{new string('W', 1_000_000)}\"",
    ];

    private static readonly string[] oddNumbers = ["-1", "0", "0.5", "2147483647", "-2147483648", "9e18", "1e300", "null", "true"];
    private static readonly string[] oddRecords = ["null", "{}", "[]", "[null]", "\"unknown\""];

    private readonly GameServer server;
    private bool hasEnteredHub;

    public OddAnswersTests()
        : base(ScreenBoot.CreateBootObject)
    {
        _ = Errors;
        FrameClock.Install();
        server = GameServer.Start(new() { NewPlayers = PlayerPreset.Veteran, Clock = EasyTimer.Time });
        ClientManager.ContentNetworkURI = server.Address;
        Prefs.SetInt(LoginConsentController.CONSENT_COMPLETE, 1);
        Prefs.SetText(LoginMethodController.METHOD_KEY, LoginMethodController.GUEST);
        // The flag stays true once the hub has been ready, even if another mode follows.
        GameEventsManager.Instance.RegisterListener(GameEventsConstants.ON_GAME_MODE_READY, mode => hasEnteredHub |= mode is GameModeType.HubMode);
    }

    /// <summary>
    /// A window that is already closing doesn't count, so an answered question isn't taken for a
    /// new one.
    /// </summary>
    private static bool IsAsked => Find<AlertController>() is { IsClosing: false } || Find<LoginMethodController>() is { IsClosing: false };

    /// <summary>Without his settings, a player begins with the tutorial.</summary>
    private bool IsPlaying => hasEnteredHub || FtueManager.InTutorial;

    public static TheoryData<int> Seeds()
    {
        // "100-199" gives 100 and 199, hence 100 seeds; a lone "7" is both first and last, hence
        // one seed.
        int[] range = [.. (Environment.GetEnvironmentVariable("ODD_ANSWERS") ?? "1-3").Split('-').Select(int.Parse)];
        return [.. Enumerable.Range(range[0], range[^1] - range[0] + 1)];
    }

    public override void Dispose()
    {
        using (server)
            base.Dispose();
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void The_game_goes_on_or_tells_why_not(int seed)
    {
        var forger = new Forger(seed);
        server.Faults.Forge = forger.Change;
        Scenes.Load(VimoBoot.SCENE);
        try
        {
            Until(() => IsPlaying || IsAsked);
            Frame(120);
            // From here answers arrive unspoiled, so a player who taps on must get into the game.
            server.Faults.Forge = null;
            while (!IsPlaying)
            {
                if (IsAsked)
                    Tap(Find<AlertController>() != null ? "Continue" : "ID_LOGIN_AS_GUEST");
                Frame(60);
                Until(() => IsPlaying || IsAsked);
            }
        }
        catch (Exception failure)
        {
            Assert.Fail($"{forger}\n{failure.Message}");
        }
    }

    /// <summary>Puts the same odd thing into the same place of every answer to one kind of request.</summary>
    private sealed class Forger(int seed)
    {
        private const int AnswersOfABoot = 30;

        /// <summary>Its answer holds most of what the player has.</summary>
        private const string SetUp = "/user/set-up-client";

        private readonly Random random = new(seed);
        private readonly Lock gate = new();
        /// <summary>
        /// Even seeds never count down to zero in a boot, so they wait for the set-up answer. Odd
        /// seeds let 0 to 29 other answers pass: with 2, the third is the first candidate. The
        /// set-up answer is taken at once if it comes before that.
        /// </summary>
        private int untilChosen = seed % 2 == 0 ? int.MaxValue : new Random(seed).Next(AnswersOfABoot);
        private string? chosenPath, place, oddity;

        public override string ToString() => $"{chosenPath} {place} = {oddity?[..Math.Min(oddity.Length, 50)]}";

        public JToken Change(string path, JToken answer)
        {
            lock (gate)
            {
                // Replace changes the tree in place, so it works on a reparsed copy and leaves the
                // caller's answer as it was.
                answer = JToken.Parse(answer.ToString());
                if (chosenPath == null && (path == SetUp || untilChosen-- <= 0) && answer["result"] is { HasValues: true } result)
                {
                    var chosen = Choose(result);
                    string[] oddities = chosen.Type switch
                    {
                        JTokenType.String => oddTexts,
                        JTokenType.Integer or JTokenType.Float => oddNumbers,
                        _ => oddRecords,
                    };
                    (chosenPath, place, oddity) = (path, chosen.Path, oddities[random.Next(oddities.Length)]);
                }
                // The answer just chosen goes through here too. A later one that lacks the place
                // stays unchanged.
                if (path == chosenPath)
                    answer.SelectToken(place!)?.Replace(JToken.Parse(oddity!));
                return answer;
            }
        }

        private JToken Choose(JToken from)
        {
            // Goes one level deeper in seven of eight cases and otherwise stops, so whole records
            // are hit as well as single values. A property is swapped for its value, which is what
            // can be replaced.
            while (from.HasValues && random.Next(8) > 0)
            {
                var children = from.Children().ToList();
                from = children[random.Next(children.Count)] is var child && child is JProperty property ? property.Value : child;
            }
            return from;
        }
    }
}
