/*
 * Drives a countdown widget on the played game's clock and reads its label and expiry callback.
 * The constructor supplies one-letter unit formats and limits the label to two units. Each step
 * then goes through Wait, which moves clock and frames together.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Texts;

public sealed class CountdownTests : UITest
{
    private readonly PlayedGame game;
    private readonly TimerWidgetController timer;
    private int expired;

    public CountdownTests()
    {
        game = new();
        for (int unit = 0; unit < 4; unit++)
            game.Texts[$"ID_TIME_FORMAT_{unit}"] = $"{"dhms"[unit]}";
        var made = new SceneObject("Timer", rect: true);
        timer = made.Add<TimerWidgetController>();
        (timer.TimeLabel, timer.MaxTimeUnits) = (made.Add<Label>(), 2);
    }

    public override void Dispose()
    {
        game.Dispose();
        base.Dispose();
    }

    [Fact]
    public void It_counts_on_the_servers_clock_and_tells_when_time_is_up()
    {
        timer.Init(game.Now + 2, () => expired++, "in {0}");
        Assert.Equal("in 02s", timer.TimeLabel!.Text);
        Wait(1);
        Assert.Equal("in 01s", timer.TimeLabel!.Text);
        // 93700 s is 1 d 2 h 1 min 40 s. After the wait 93699 s remain, and two units leave days
        // and hours.
        timer.UpdateTime(game.Now + 93700);
        Wait(1);
        Assert.Equal("in 01d:02h", timer.TimeLabel!.Text);
        timer.UpdateTime(game.Now + 1);
        Wait(1);
        Wait(1);
        // Time passes beyond the end, yet expiry is told once and the label keeps its last text.
        Assert.Equal((1, "in 01d:02h"), (expired, timer.TimeLabel!.Text));
    }

    [Fact]
    public void While_it_is_away_it_stands_still()
    {
        timer.Object.Active = false;
        timer.Init(game.Now + 60, () => expired++);
        Assert.Equal("01m:00s", timer.TimeLabel!.Text);
        Wait(61);
        Assert.Equal(0, expired);
        // Switching it on catches up within the assignment, without a frame.
        timer.Object.Active = true;
        Assert.Equal(1, expired);
    }

    private void Wait(double seconds)
    {
        // The clock goes first, so the frame already sees the new time.
        game.Now += seconds;
        Frame(1, seconds);
    }
}
