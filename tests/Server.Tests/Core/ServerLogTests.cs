/*
 * Checks that a log whose terminal blocks on its lines neither holds up the server's answers nor
 * piles up lines without limit.
 */
using System.Text;

namespace Brask.Server.Tests;

public class ServerLogTests : ServerTest
{
    [Fact]
    public async Task A_terminal_that_stands_still_holds_up_nobody_and_a_flood_is_cut_short()
    {
        var terminal = new StoppedTerminal();
        using (var log = new ServerLog(terminal))
        {
            Options = Options with { Log = log.Write };
            var client = await SignInAsync();
            // Whoever sends a thousand messages in a second is cut.
            for (int i = 0; i < 900; i++)
                Assert.Null((await client.RequestAsync("/analytics/report-event", new { eventType = "flood" })).Error);
            // Released only after all 900 answers have come, so none of them can have waited for a
            // line to be written.
            terminal.Continue.Set();
        }
        // At least one line shows that writing went on after the release.
        Assert.InRange(terminal.Lines.Count, 1, 700);
    }

    private sealed class StoppedTerminal : TextWriter
    {
        public ManualResetEventSlim Continue { get; } = new();
        public List<string?> Lines { get; } = [];
        public override Encoding Encoding => Encoding.UTF8;

        public override void WriteLine(string? value)
        {
            Continue.Wait();
            Lines.Add(value);
        }
    }
}
