/*
 * Checks what the game reports about levels, frame rates and logged errors. The constructor
 * replaces the server's analytics route with one that keeps each body in received, so tests wait
 * until a report arrives or all is idle and then inspect or count them. Tracked and Recorded are
 * static events, so handlers are removed after use.
 */
using Brask.Pellam;
using Brask.Server;
using Brask.Telemetry;
using Newtonsoft.Json.Linq;

namespace Brask.Tests.Analytics;

public sealed class AnalyticsTests : OnlineTest
{
    private readonly List<JObject> received = [];

    public AnalyticsTests()
    {
        Boot.Add<TelemetryManager>();
        Server.Routes.Replace("/analytics/report-event", (ServerCall _, [Body] JObject body) => received.Add(body));
    }

    /// <summary>
    /// Going from 3 to 16 passes the milestones 5 and 15, and only the higher is tracked. From 15
    /// to 16 none is passed, as 15 had been reached before.
    /// </summary>
    [Theory]
    [InlineData(4, 5, "level5")]
    [InlineData(3, 16, "lvl015")]
    [InlineData(15, 16, null)]
    public void A_level_report_reaches_the_server_and_tracks_the_highest_milestone(int from, int to, string? token)
    {
        List<AttributionEvent> tracked = [];
        AttributionService.Tracked += tracked.Add;
        Get<IAnalyticsManager>().ReportEvent(new PlayerLevel_AnalyticEvent { previousLevel = from, newLevel = to });
        AttributionService.Tracked -= tracked.Add;
        Until(() => received.Count > 0);
        Assert.Equal(token, tracked.SingleOrDefault()?.Token);
        Assert.True(JToken.DeepEquals(JObject.Parse($"{{'previousLevel': {from}, 'newLevel': {to}, 'eventType': null}}"), received[0]), received[0].ToString());
    }

    [Fact]
    public void Only_the_first_battle_with_a_whole_window_reports_its_frame_rate()
    {
        var stats = Boot.Add<PerformanceStats>();
        // At 50 frames a second, 10 frames last 0.2 seconds, too short for a window, while 260
        // last 5.2. The short battle must not use up the single report, which goes to "first".
        foreach (var (scene, frames) in ((string, int)[])[("short", 10), ("first", 260), ("second", 260)])
        {
            stats.StartFPSData();
            Frame(frames, seconds: 1.0 / 50);
            stats.SubmitFPSData(1, scene);
        }
        UntilIdle();
        // The report is JSON text inside a JSON field, so it is parsed a second time.
        var report = JObject.Parse((string)Assert.Single(received)["e_object"]!);
        Assert.Equal(("first", 50, JTokenType.Null), ((string)report["activeScene"]!, (int)report["averageFPS"]!, report["fpsArr"]!.Type));
    }

    [Theory]
    [InlineData(53, 1)]
    [InlineData(54, 0)]
    public void A_low_frame_rate_is_reported_once(int fps, int reports)
    {
        Boot.Add<PerformanceStats>().AllowTelemetry = true;
        // fps * 16 frames of 1/fps seconds make 16 seconds in both cases, for example 848 frames
        // at 53, so only the rate differs.
        Frame(fps * 16, seconds: 1.0 / fps);
        UntilIdle();
        Assert.Equal(reports, received.Count);
    }

    /// <summary>
    /// The cut reaches from the start through the first line break and five more characters: 10 + 1
    /// + 5 leaves "rest". A shorter text leaves nothing, and one that begins with the line break
    /// stays whole.
    /// </summary>
    [Theory]
    [InlineData("0123456789\n12345rest", "rest")]
    [InlineData("0123456789\n123", "")]
    [InlineData("\nwhole", "\nwhole")]
    public void A_logged_error_is_reported_without_the_loggers_own_frame(string callstack, string expected)
    {
        List<string> stacks = [];
        // Kept in a variable because a second, identical lambda would not remove the first from
        // the event.
        Action<string, string, string> note = (_, _, stack) => stacks.Add(stack);
        CrashReporter.Recorded += note;
        CrashHooks.OnLogError("error", callstack);
        CrashReporter.Recorded -= note;
        Assert.Equal([expected], stacks);
    }
}
