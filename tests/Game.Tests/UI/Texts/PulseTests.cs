/*
 * Checks that a pulsing text changes late in its beat, and that hiding it halfway leaves the final
 * text and a scale of 1.
 */
using Brask.Sarvik.UI;

namespace Brask.Tests.UI.Texts;

public sealed class PulseTests : UITest
{
    [Fact]
    public void The_new_text_comes_with_the_end_of_the_beat_or_when_it_is_hidden()
    {
        var coins = Place<PulseTextController>("Tests/Coins");
        coins.Text = "1200";
        Frame();
        coins.SetText("1500", pulse: true);
        Frame();
        // The old text must outlive the first frame of the pulse.
        Assert.Equal("1200", coins.Text);
        Until(() => coins.Text == "1500");

        coins.SetText("1700", pulse: true);
        Frame(5);
        coins.Object.Active = false;
        Frame();
        Assert.Equal(("1700", 1), (coins.Text, coins.GetInChildren<Engine.Label>(inactive: true)!.Rect.LocalScale.X));
    }
}
