/*
 * Checks how story dialogues answer taps and keys, and that the caller's callback runs once
 * however they end. Play starts a dialogue whose callback adds 1 to completions; tests that bring
 * in a second callback let it add 10 or 100, so the sum tells which ones ran. Screen finds the
 * open dialogue anew at each read and is null once it has closed.
 */
using Brask.Client.Gamedata;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Tutorial;

public sealed class StoryDialogueTests() : HubTest(PlayerPreset.AfterTutorial)
{
    private int completions;

    private static DialogController? Screen => Find<DialogController>();

    [Fact]
    public void The_first_tap_completes_the_text_and_the_next_one_continues()
    {
        Play("ch1_3_open");
        Until(() => Shows("The mill hums at night.") && IsRevealing("The mill"));
        Screen!.OnClickScreen();
        Frame();
        Assert.False(IsRevealing("The mill"));
        Screen.OnClickScreen();
        Until(() => Shows("Mills do."));
        Assert.True(Shows("Eskil"));

        // The bound turns a dialogue that hangs into a failure instead of an endless loop.
        for (int taps = 0; Screen != null; taps++)
        {
            Assert.True(taps < 10, "The dialogue doesn't end");
            PressKey(Key.Space);
            Frame(30);
        }
        Assert.Equal(1, completions);
    }

    [Fact]
    public void Who_still_fights_with_Space_when_it_begins_misses_no_line()
    {
        Play("ch2_5_close");
        for (int presses = 0; presses < 5; presses++)
        {
            PressKey(Key.Space);
            Frame(8);
        }
        Until(() => Shows("Your king is long gone."));
    }

    [Fact]
    public void The_back_key_skips_it()
    {
        Play("ch1_3_open");
        PressKey(Key.Escape);
        Assert.Equal((null, 1), (Screen, completions));
    }

    /// <summary>
    /// A known dialogue gives one screen and no completion yet, (1, 0). An unknown one gives no
    /// screen and completes by itself, (0, 1).
    /// </summary>
    [Theory]
    [InlineData("ch1_3_open", 1)]
    [InlineData("no such dialogue", 0)]
    public void Whatever_happens_the_caller_goes_on_exactly_once(string id, int screens)
    {
        Play(id);
        Frame(5);
        Assert.Equal((screens, 1 - screens), (Scenes.All<DialogController>().Count, completions));
        if (screens == 0)
            return;

        // While the first dialogue stands, a second gets no screen and its callback runs at once:
        // 0 + 10. Closing the layer then completes the first: 10 + 1 = 11.
        DialogManager.PlayDialogue("ch1_1_open", () => completions += 10, loadEmptyScene: false);
        Assert.Equal(10, completions);
        // As the battle does when it hides its HUD.
        WindowsManager.CloseAllOnLayer(UILayer.DIALOGUE);
        Frame(5);
        Assert.Equal((0, 11), (Scenes.All<DialogController>().Count, completions));
    }

    [Fact]
    public void Keys_tap_like_the_mouse()
    {
        Play("ch1_3_open");
        Until(() => IsRevealing("The mill"));
        Frame(60);
        PressKey(Key.Space);
        Until(() => !IsRevealing("The mill"));
        PressKey(Key.Enter);
        Until(() => Shows("Mills do."));
        PressKey(Key.Escape);
        Until(() => Screen == null);
        Assert.Equal(1, completions);
    }

    /// <summary>
    /// Init puts a line of the test's own into the open dialogue. Two taps after 60 frames come too
    /// early for the delay of 2000; after 95 more, one tap ends it. The sum is exactly 100, so the
    /// replaced callback did not run as well.
    /// </summary>
    [Fact]
    public void A_line_waits_its_time_and_takes_no_tap_before_its_delay()
    {
        var timed = new DialogueData { ID = "x", SpeakerBubble = "ID_HINT_ROAD", ActiveSpeaker = "RIGHT", InputDelay = 2000 };
        Play("ch1_1_close");
        Screen!.Init([timed], () => completions += 100);
        Frame(60);
        Screen.OnClickScreen();
        Screen.OnClickScreen();
        Frame(5);
        Assert.Equal(0, completions);
        Frame(90);
        Screen.OnClickScreen();
        Frame(5);
        Assert.Equal(100, completions);
    }

    /// <summary>
    /// A label that shows its whole text has a negative count of visible characters, so zero or
    /// more means that the text is still appearing.
    /// </summary>
    private static bool IsRevealing(string start) => Scenes.All<Label>().Exists(label => label.Text.StartsWith(start) && label.VisibleCharacters >= 0);

    private void Play(string id) => DialogManager.PlayDialogue(id, () => completions++, loadEmptyScene: false);
}
