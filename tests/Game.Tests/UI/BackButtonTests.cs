/*
 * Checks who gets a press of the back key, when Enter and Space press a button, and how the
 * question whether to quit pauses the game. Make puts named buttons on the screen layer. These and
 * the two handlers of the quit dialog write to one list, so its order tells who answered. With no
 * button registered, a press goes to the quit dialog.
 */
using Brask.Events;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI;

public sealed class BackButtonTests : UITest
{
    private readonly List<string> heard = [];

    public BackButtonTests()
    {
        Assert.NotNull(WindowsManager.Instance);
        BackButtonEventManager.OnQuitDialogOpened += Pause;
        BackButtonEventManager.OnQuitDialogClosed += GoOn;
    }

    public override void Dispose()
    {
        // The events belong to the type and outlive the test, so handlers left behind would go on
        // writing to the list of a finished one.
        BackButtonEventManager.OnQuitDialogOpened -= Pause;
        BackButtonEventManager.OnQuitDialogClosed -= GoOn;
        base.Dispose();
    }

    [Fact]
    public void A_press_goes_to_the_newest_button_alone()
    {
        var (first, second) = (Make("first"), Make("second"));
        BackPresses();
        // Hiding normally gives up the place, so the next press goes to the first button. Showing
        // it again makes it the newest once more.
        second.Active = false;
        BackPresses();
        second.Active = true;
        // Hidden, it keeps its place.
        second.Get<BackButtonEventController>()!.SetUnregisterOnDisable(false);
        second.Active = false;
        BackPresses();
        Assert.Equal(["second", "first", "second"], heard);

        heard.Clear();
        second.Destroy();
        var button = first.Get<ButtonBaseController>()!;
        // A button that cannot be pressed still takes the key. The list stays empty, without even
        // the "paused" that a quit dialog would add.
        button.Enabled = false;
        BackPresses();
        button.Enabled = true;
        button.Interactable = false;
        BackPresses();
        button.Interactable = true;
        // The blocker covers the button from a higher layer, which also keeps the back key from
        // it.
        var blocker = new SceneObject("Blocker", rect: true);
        blocker.Add<HitArea>();
        WindowsManager.AddToCanvas(blocker, UILayer.DIALOGUE);
        BackPresses();
        Assert.Empty(heard);
        blocker.DestroyNow();
        BackPresses();
        Assert.Equal(["first"], heard);
    }

    [Fact]
    public void Enter_and_Space_press_the_only_button_but_not_for_one_who_hammers_on_keys_or_has_just_seen_it()
    {
        var (button, other) = (Make("button"), Make("other"));
        // Moved aside so that the two do not cover each other and both count as buttons that could
        // be pressed.
        other.Rect!.Position = new(300, 0);
        PressKey(Key.Enter);
        Assert.Empty(heard);

        // Only one button is left now, but Space is pressed without a pause after the last key.
        other.Active = false;
        PressKey(Key.Space);
        Assert.Empty(heard);
        // Q is held for 60 frames and let go two frames before Space, so the rest since the last
        // key is still too short.
        InputFeed.KeyDown(Key.Q);
        Frame(60);
        InputFeed.KeyUp(Key.Q);
        Frame(2);
        PressKey(Key.Space);
        Assert.Empty(heard);
        Frame(60);
        // Hiding and showing the button starts its waiting time again, although the keys have
        // rested for 60 frames.
        button.Active = false;
        button.Active = true;
        PressKey(Key.Space);
        Assert.Empty(heard);
        Frame(60);
        PressKey(Key.Space);
        Assert.Equal(["button"], heard);
    }

    [Fact]
    public void Without_a_button_it_asks_whether_to_quit_and_closes_the_question()
    {
        BackPresses();
        Frame();
        // Here no mode has begun, so a story may be told.
        Assert.Equal(("paused", 0), (Assert.Single(heard), Clock.Scale));
        // The second press closes the question instead of opening another, and the clock runs
        // again.
        BackPresses();
        Until(() => heard.Count == 2);
        Assert.Equal(("goes on", 1), (heard[1], Clock.Scale));
    }

    [Fact]
    public void However_the_question_goes_the_battle_goes_on_and_the_key_works_again()
    {
        BackPresses();
        // The dialog is destroyed without an answer, yet "goes on" must still be heard, and the
        // next press must open a new question.
        WindowsManager.GetLayerComponent<AlertController>(UILayer.POPUP)!.Object.Destroy();
        Frame(3);
        BackPresses();
        Assert.Equal(["paused", "goes on", "paused"], heard);
    }

    /// <summary>
    /// The button made last is the newest for the back key, so the order of the calls matters.
    /// </summary>
    private SceneObject Make(string name)
    {
        var made = new SceneObject(name, rect: true);
        made.Add<ButtonBaseController>().onClick.Add(() => heard.Add(name));
        made.Add<BackButtonEventController>();
        WindowsManager.AddToCanvas(made, UILayer.SCREEN);
        return made;
    }

    private void Pause() => heard.Add("paused");

    private void GoOn() => heard.Add("goes on");
}
