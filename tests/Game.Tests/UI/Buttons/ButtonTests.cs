/*
 * Tests how a button answers presses, state changes, animation clips and membership in a group.
 * Each button reports down, up and click into told, and the audio manager registered here writes
 * its sounds into the same list, so a test can compare the order of both. Place prepares a button
 * while its object is inactive, then activates it and runs one frame before the test touches it.
 * Dispose takes the audio manager out of ServiceLocator again.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Buttons;

public sealed class ButtonTests : UITest
{
    private readonly List<string> told = [];
    private readonly AudioNotes sounds;

    public ButtonTests()
    {
        sounds = new(told);
        ServiceLocator.Register<IAudioManager>(sounds);
    }

    public override void Dispose()
    {
        ServiceLocator.Unregister<IAudioManager>(sounds);
        base.Dispose();
    }

    [Theory]
    [InlineData(0, 0, "down up ui_click click")]
    // 3 % of the width of 1280 is 38.4, of the height of 720 it is 21.6.
    [InlineData(38, 0, "down up ui_click click")]
    [InlineData(39, 0, "down up")]
    [InlineData(0, 22, "down up")]
    [InlineData(400, 0, "down up")]
    public void A_press_that_wanders_off_is_no_click(float x, float y, string expected)
    {
        var button = Make();
        // Past the limit the press is spoilt for good: release still tells up, but the sound and
        // the click are left out.
        Hand.Drag(button.Rect, new(x, y), frames: 1);
        // Coming back doesn't help.
        Hand.MoveTo(ScreenState.CenterOf(button.Object));
        Hand.Release();
        Assert.Equal(expected, string.Join(' ', told));
    }

    [Fact]
    public void A_disabled_button_stays_so_while_its_panel_is_away()
    {
        var button = Make();
        button.Object.Active = false;
        // Set while the object is inactive, so the state has to survive the activation that
        // follows.
        button.SetState(ButtonState.DISABLED);
        button.Object.Active = true;
        Hand.Tap(button);
        Assert.Empty(told);
        Assert.Equal(ButtonState.DISABLED, button.state);
        Assert.Equal("button-disabled", button.Face!.Sprite!.Name);

        button.SetState(ButtonState.ACTIVE);
        // Interactable blocks taps by itself: the state was set to ACTIVE, yet the button shows
        // the disabled sprite.
        button.Interactable = false;
        button.Object.Active = false;
        button.Object.Active = true;
        Hand.Tap(button);
        Assert.Empty(told);
        Assert.Equal("button-disabled", button.Face.Sprite!.Name);

        button.Interactable = true;
        button.SetState(ButtonState.SELECTED);
        // Disabling the component gives NONE for the time being, but SELECTED is remembered and
        // returns with it.
        button.Enabled = false;
        Assert.Equal(ButtonState.NONE, button.state);
        button.Enabled = true;
        Assert.Equal(ButtonState.SELECTED, button.state);
    }

    [Fact]
    public void A_button_plays_its_own_clips()
    {
        var player = new SceneObject("Own", rect: true).Add<ClipPlayer>();
        player.Clips = [.. new[] { "idle", "down", "up" }.Select(name => new Clip(name, 0.1f, ClipWrap.Once, [], []))];
        var button = Place(player.Object, button => button.Transitions = true);
        Hand.PressAt(ScreenState.CenterOf(button.Object));
        // The press doesn't start its clip at once, hence the waits below.
        Assert.True(player.IsPlaying("idle"));
        Until(() => player.IsPlaying("down"));
        Hand.Release();
        Until(() => player.IsPlaying("up"));
        // The player has no clip for this state, which is reported as an error instead of thrown.
        button.SetState(ButtonState.SELECTED);
        Assert.Equal(["Animation index not set up: GLOW"], Errors);
    }

    [Fact]
    public void One_button_of_a_group_is_selected_unless_the_screen_refuses()
    {
        var buttons = Enumerable.Range(0, 3).Select(_ => Make()).ToList();
        var group = new SceneObject("Group").Add<ButtonBaseToggleGroup>();
        var heard = new List<string>();
        var screen = new Refusing(2, heard);
        group.Init(buttons, screen, 1);
        // A second Init must not listen twice, or the click below would be heard twice.
        group.Init(buttons, screen, 1);
        heard.Clear();

        // The refused button is reported as clicked, but the selection stays at 1. Further down,
        // index 3 is out of range for three buttons and is ignored.
        buttons[2].onClick.Raise();
        Assert.Equal(["clicked 2"], heard);
        Assert.Equal([ButtonState.ACTIVE, ButtonState.SELECTED, ButtonState.ACTIVE], buttons.Select(button => button.state));
        group.ClickButton(0);
        group.ClickButton(3);
        Assert.Equal(["clicked 2", "clicked 0"], heard);
        Assert.Equal([ButtonState.SELECTED, ButtonState.ACTIVE, ButtonState.ACTIVE], buttons.Select(button => button.state));
    }

    private ButtonBaseController Make() => Place(Assets.Load<SceneObject>("elements/button")!.Copy());

    private ButtonBaseController Place(SceneObject made, Action<ButtonBaseController>? setUp = null)
    {
        made.Active = false;
        var button = made.GetOrAdd<ButtonBaseController>();
        setUp?.Invoke(button);
        WindowsManager.AddToCanvas(made, UILayer.SCREEN);
        made.Active = true;
        button.onDown.Add(() => told.Add("down"));
        button.onUp.Add(() => told.Add("up"));
        button.onClick.Add(() => told.Add("click"));
        Frame();
        return button;
    }

    private sealed class Refusing(int refused, List<string> told) : IButtonBaseToggleGroupDelegate
    {
        public bool ValidateSelection(int index, ButtonBaseController button) => index != refused;

        public void OnButtonSelected(int index, ButtonBaseController button) => told.Add($"clicked {index}");
    }
}
