using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Progress;

public sealed class ProgressTests : UITest
{
    private readonly ProgressWidgetsController bar;
    private readonly Image fill;
    private readonly List<string> ticks = [];
    private readonly AudioNotes sounds;
    private int ends;

    public ProgressTests()
    {
        sounds = new(ticks);
        ServiceLocator.Register<IAudioManager>(sounds);
        var opened = Assets.Load<SceneObject>("elements/progressbar")!.Copy();
        WindowsManager.AddToCanvas(opened, UILayer.SCREEN);
        bar = opened.Get<ProgressWidgetsController>()!;
        fill = opened.Child("Fill")!.Get<Image>()!;
    }

    public override void Dispose()
    {
        ServiceLocator.Unregister<IAudioManager>(sounds);
        base.Dispose();
    }

    [Fact]
    public void It_moves_ticks_and_tells_its_end_once()
    {
        bar.Set(0.2f, "20");
        bar.Animate(0.8f, CountEnd, timeOverride: 0.1f);
        Frame(3);
        Assert.InRange(fill.Amount, 0.3f, 0.7f);
        Assert.Equal("", bar.TextLabel!.Text);
        Until(() => fill.Amount == 0.8f);
        Assert.Equal((0, true), (ends, bar.IsPlaying()));
        Frame(5);
        Assert.Equal((1, false), (ends, bar.IsPlaying()));
        Assert.InRange(ticks.Count, 5, 8);

        // A tap on the screen.
        bar.Object.Add<SkipAnimationController>();
        bar.Animate(0, CountEnd);
        Frame();
        InputFeed.Press();
        Frame(3);
        Assert.Equal((2, 0), (ends, fill.Amount));
    }

    [Theory]
    [InlineData(3, 12, 10, "12/10")]
    [InlineData(5, 5, 3, "5/3")]
    [InlineData(0, 4, 0, "4/0")]
    public void Numbers_count_along(int current, int target, int max, string expected)
    {
        bar.AnimateWithText(current, target, max, CountEnd, timeOverride: 0.2f);
        Assert.StartsWith($"{current}/", bar.TextLabel!.Text);
        Until(() => ends == 1);
        Assert.Equal(expected, bar.TextLabel!.Text);
        Assert.True(float.IsFinite(fill.Amount));
    }

    [Fact]
    public void Hidden_on_its_way_it_is_at_its_end_when_it_is_seen_again()
    {
        bar.AnimateWithText(0, 8, 10, CountEnd);
        Frame(3);
        bar.Object.Active = false;
        Assert.Equal(("8/10", 0.8f, false), (bar.TextLabel!.Text, fill.Amount, bar.IsPlaying()));
        bar.Animate(0.9f, CountEnd);
        bar.Object.Active = true;
        Frame();
        Assert.Equal((0.9f, 2), (fill.Amount, ends));
    }

    private void CountEnd() => ends++;
}
