using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.UI.FaderController;

namespace Brask.Tests.UI.Loading;

public sealed class FaderTests : UITest
{
    private readonly List<string> called = [];

    private static FaderState State => WindowsManager.Instance!.GetFaderState();

    [Fact]
    public void The_picture_fades_out_and_in_and_every_callback_comes_once()
    {
        WindowsManager.FadeInQueued(() => called.Add("was clear"));
        WindowsManager.FadeOutQueued(() => called.Add("heard of dark"));
        WindowsManager.FadeOut(() =>
        {
            called.Add("dark");
            // Asked for on the way, answered in the same go.
            WindowsManager.FadeOut(() => called.Add("dark too"));
            WindowsManager.FadeIn(() => called.Add("waits for light"));
        });
        WindowsManager.FadeOut(null);
        Assert.Equal(FaderState.FADING_OUT, State);
        Until(() => State == FaderState.FADE_IDLE);
        Frame(2);
        Assert.Equal(["was clear", "dark", "dark too", "heard of dark"], called);

        called.Clear();
        WindowsManager.FadeIn(() => called.Add("clear"));
        WindowsManager.FadeOut(() => called.Add("at once"));
        Assert.Equal(["at once"], called);
        Until(() => State == FaderState.IDLE);
        Assert.Equal(["at once", "waits for light", "clear"], called);
    }

    [Fact]
    public void Neither_a_standing_battle_nor_a_failing_callback_leaves_the_player_in_the_dark()
    {
        Clock.Scale = 0;
        WindowsManager.FadeOut(() => throw new InvalidOperationException("no scene"));
        Until(() => State == FaderState.FADE_IDLE);
        WindowsManager.FadeIn(null);
        Until(() => State == FaderState.IDLE);
        Assert.Contains("no scene", Assert.Single(Errors));
    }

    [Fact]
    public void The_back_key_waits_for_a_clear_picture()
    {
        WindowsManager.FadeOut(null);
        Assert.Equal(0, BackPresses());
        Until(() => State == FaderState.FADE_IDLE);
        Assert.Equal(0, BackPresses());
    }
}
