/*
 * Checks how a label counts from one value to another, either from its present text to a new one
 * or between two given numbers. One label serves each test, and the callbacks leave their names in
 * a shared list, which shows which animation finished. Frames are stepped by hand, so the values
 * in between can be foretold.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Texts;

public sealed class CountingTests : UITest
{
    private readonly Label label = new SceneObject("Text", rect: true).Add<Label>();
    private readonly List<string> told = [];

    /// <summary>
    /// Values are cut down, not rounded: a quarter of the way from 10 to 25 is 13.75, shown as 13.
    /// With a slash both numbers count, so 3/10 to 5/20 passes 3.5 and 12.5 as 3/12. Where the two
    /// texts don't match in form, only the target appears.
    /// </summary>
    [Theory]
    [InlineData("10", "25", "13 17 21 25")]
    [InlineData("3/10", "5/20", "3/12 4/15 4/17 5/20")]
    [InlineData("10", "many", "many")]
    [InlineData("a/b", "5/20", "5/20")]
    public void Texts_with_numbers_count(string from, string to, string expected)
    {
        label.Text = from;
        label.Animate(to, 1);
        var shown = new List<string> { label.Text };
        for (int i = 0; i < 5; i++)
        {
            Frame(1, 0.25);
            if (label.Text != shown[^1])
                shown.Add(label.Text);
        }
        Assert.Equal(expected, string.Join(' ', shown.Where(text => text != from)));
    }

    [Fact]
    public void A_text_without_numbers_is_a_mistake()
    {
        label.Text = "abc";
        label.Animate("12", 1);
        Assert.Equal("12", label.Text);
        // Reading Errors also tells the base class that errors are expected here, or Dispose would
        // fail the test.
        Assert.StartsWith("Unhandled text formats for TextAnimController: ", Assert.Single(Errors));
    }

    [Fact]
    public void The_newest_counting_wins()
    {
        label.Animate(0, 100, () => told.Add("first"), 1);
        Frame(2);
        label.Animate(5, 8, () => told.Add("second"), 0.1f, format: "x{0}");
        Until(() => told.Count > 0);
        // 100 frames outlast the first animation's second, so a callback left over from it would
        // show up.
        Frame(100);
        Assert.Equal(("x8", "second"), (label.Text, Assert.Single(told)));
        // With nothing to count, text and callback come within the call itself.
        label.Animate(3, 3, () => told.Add("third"), 1);
        Assert.Equal(("3", "third"), (label.Text, told[^1]));

        label.Animate(3, 100, () => told.Add("fourth"), 1);
        Frame(2);
        label.Animate(7, 7, null, 1);
        Frame(100);
        Assert.Equal(("7", "third"), (label.Text, told[^1]));
    }

    [Fact]
    public void Hidden_on_its_way_it_has_arrived_when_it_is_seen_again()
    {
        label.Animate(0, 100, () => told.Add("there"), 1, format: "x{0}");
        Frame(5);
        label.Object.Active = false;
        // Hiding sets the final text at once; the callback is only looked for a frame later.
        Assert.Equal("x100", label.Text);
        Frame();
        Assert.Equal(["there"], told);

        label.Object.Active = true;
        label.Text = "3/10";
        label.Animate("8/10", 1);
        Frame(5);
        label.Object.Active = false;
        Assert.Equal("8/10", label.Text);
    }
}
