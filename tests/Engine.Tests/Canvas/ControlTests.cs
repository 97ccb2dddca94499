/*
 * Drives buttons, toggles, sliders and dropdowns with simulated pointer and key input and checks
 * what they show and report. A test places its control through Make, lets the control's signals
 * append to the events list, and then compares that list, so both the values and their order
 * count. xUnit creates a new instance for each test, which gives it a fresh stage and an empty
 * list, and Dispose tears the stage down afterwards.
 */
namespace Engine.Tests;

public sealed class ControlTests : IDisposable
{
    private readonly Stage stage = new();
    /// <summary>
    /// Holds objects so that one list can mix the strings, bools, floats and indices that the
    /// signals carry, in the order they came.
    /// </summary>
    private readonly List<object> events = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_pressed_button_shrinks_and_clicks_unless_it_is_disabled()
    {
        var button = Make<Button>(0, 0, 200, 60);
        var body = stage.Child("Body", button.Rect);
        body.StretchOverParent();
        (button.Body, button.Face) = (body, body.Object.Add<Image>());
        button.Click.Add(() => events.Add("click"));

        // The very edge: the body shrinks away from under the pointer, the button doesn't.
        stage.Move(100, 59);
        stage.Press();
        stage.Frame(10);
        // The comparison is exact, so the ten frames must be enough for the press effect to
        // settle. Scaled to 0.96 and lowered by 3, the body's top is at 57 at the highest, below
        // the pointer at 59, yet the release there must still click.
        Assert.Equal((0.96f, -3), (body.LocalScale.X, body.Position.Y));
        Assert.Equal(0.1f, button.Face.Shine);
        stage.Release();
        stage.Frame(10);
        Assert.Equal((1, 0), (body.LocalScale.X, body.Position.Y));
        Assert.Equal(["click"], events);

        button.Interactable = false;
        stage.Drag((100, 30), (100, 30));
        button.Interactable = true;
        // The button's own flag is on again, so here the group above it is what blocks the click.
        stage.Canvas.Object.Add<OpacityGroup>().Interactable = false;
        stage.Drag((100, 30), (100, 30));
        Assert.Single(events);
    }

    [Fact]
    public void A_handler_bound_by_a_template_is_called_once_by_a_copied_button()
    {
        var button = Make<Button>(0, 0, 200, 60);
        ((ISignal)button.Click).Bind(button.Object.Add<ClickCounter>(), "Count", null);

        // Copying the copy as well shows that the binding follows to the newest object's own
        // counter and doesn't pile up: one Raise gives 1, not 2 or 3.
        var copy = button.Object.Copy(stage.Canvas.Object).Copy(stage.Canvas.Object);
        copy.Get<Button>()!.Click.Raise();
        Assert.Equal(1, copy.Get<ClickCounter>()!.Clicks);
    }

    [Fact]
    public void A_button_shows_the_sprite_of_its_state_and_returns_to_the_usual_one()
    {
        var (usual, disabled, selected) = (Sprite("usual"), Sprite("disabled"), Sprite("selected"));
        var button = Make<Button>(0, 0, 200, 60);
        (button.Face, button.DisabledSprite, button.SelectedSprite) = (button.Object.Add<Image>(), disabled, selected);
        button.Face.Sprite = usual;
        button.Interactable = false;
        Assert.Same(disabled, button.Face.Sprite);
        button.Interactable = true;
        Assert.Same(usual, button.Face.Sprite);
        button.Selected = true;
        Assert.Same(selected, button.Face.Sprite);

        // The copy is made while the face shows the selected sprite, so the usual one has to be
        // carried over separately, or the copy couldn't return to it.
        var copy = button.Object.Copy(stage.Canvas.Object).Get<Button>()!;
        copy.Selected = false;
        Assert.Same(usual, copy.Face!.Sprite);
        Assert.Same(selected, button.Face.Sprite);
    }

    [Fact]
    public void A_toggle_reports_each_change()
    {
        var toggle = Make<Toggle>(0, 0, 50, 50);
        toggle.Mark = stage.Child("Mark", toggle.Rect).Object;
        // No frame has run: assigning the mark is enough to bring it in line with the toggle,
        // which is off.
        Assert.False(toggle.Mark.Active);
        toggle.Changed.Add(on => events.Add(on));
        stage.Drag((10, 10), (10, 10));
        Assert.True(toggle.Mark.Active);
        // A change made in code is reported just like one made by a click.
        toggle.On = false;
        Assert.Equal([true, false], events);
    }

    [Fact]
    public void A_slider_follows_the_pointer_and_reports_where_it_was_released()
    {
        var slider = Make<Slider>(100, 0, 200, 20);
        // A template's attributes come in any order: the value may be there before its ends.
        (slider.Value, slider.Max, slider.WholeNumbers, slider.Handle) = (3, 10, true, stage.Child("Handle", slider.Rect));
        Assert.Equal(3, slider.Value);
        // Added after the setup, so the starting value of 3 isn't in the list.
        slider.Changed.Add(value => events.Add(value));
        slider.Released.Add(value => events.Add($"released {value}"));
        stage.Move(200, 10);
        stage.Press();
        stage.Move(204, 10);
        stage.Move(222, 10);
        stage.Move(500, 300);
        stage.Release();
        // The slider spans 100 to 300 for values 0 to 10, which is 20 pixels a unit. 200 gives 5;
        // 204 gives 5.2, rounds to 5 again and reports nothing; 222 gives 6.1, so 6; 500 is held
        // at 10, although the pointer has left the slider.
        Assert.Equal([5f, 6f, 10f, "released 10"], events);
        Assert.Equal(1, slider.Handle.AnchorMin.X);

        stage.Move(200, 10);
        stage.Press();
        // Disabled in mid-drag, the slider lets go: the move to 240 would give 7, but the 5 from
        // the press stays.
        slider.Interactable = false;
        stage.Move(240, 10);
        Assert.Equal(5, slider.Value);
    }

    [Fact]
    public void A_dropdown_opens_its_items_and_selects_the_one_that_is_clicked()
    {
        var dropdown = Make<Dropdown>(300, 300, 100, 30);
        dropdown.Text = stage.Child("Caption", dropdown.Rect).Object.Add<Label>();
        var list = stage.Rect("List", 0, -100, 100, 100, dropdown.Rect);
        list.Object.Add<Column>();
        var item = stage.Rect("Item", 0, 0, 100, 30, list);
        item.Object.Add<Button>();
        stage.Child("Words", item).Object.Add<Label>();
        // The list serves as a template and starts closed; Item in it is what the options are
        // built from.
        list.Object.Active = false;
        (dropdown.List, dropdown.Item, dropdown.Options) = (list.Object, item.Object, ["Easy", "Normal", "Hard"]);
        // Set before the handler is added, so events holds just what happens later.
        dropdown.SelectedIndex = 0;
        dropdown.Changed.Add(number => events.Add(number));

        stage.Drag((350, 315), (350, 315));
        Assert.Equal(["Easy", "Normal", "Hard"], dropdown.Items.Select(open => open.GetInChildren<Label>()!.Text));
        // The column has to place the new items before one can be hit. The list covers y 200 to
        // 300, so from the top Easy lies at 270 to 300 and Normal at 240 to 270, where the click
        // at 255 lands.
        stage.Frame();
        stage.Drag((350, 255), (350, 255));
        Assert.Equal([1], events);
        Assert.Equal("Normal", dropdown.Text.Text);
        Assert.Empty(dropdown.Items);

        // Pressed beside the list, nothing is chosen.
        stage.Drag((350, 315), (350, 315));
        stage.Drag((900, 600), (900, 600));
        Assert.Empty(dropdown.Items);

        stage.Drag((350, 315), (350, 315));
        InputFeed.TapKey(Key.Escape);
        stage.Frame();
        stage.Frame();
        Assert.Empty(dropdown.Items);

        dropdown.Open();
        Assert.NotEmpty(dropdown.Items);
        // Resizing the window closes the list at once, without a frame.
        Screen.Resize(900, 700);
        Assert.Empty(dropdown.Items);
        dropdown.SelectedIndex = -1;
        // The three closings without a choice reported nothing; -1 deselects and is reported as a
        // change.
        Assert.Equal([1, -1], events);
    }

    /// <summary>
    /// Names the object after its control's type and places it by its lower left corner.
    /// </summary>
    private T Make<T>(float x, float y, float width, float height) where T : Control, new() =>
        stage.Rect(typeof(T).Name, x, y, width, height).Object.Add<T>();

    private static Sprite Sprite(string name) => new(name, new Texture(10, 10));

    private sealed class ClickCounter : Component
    {
        public int Clicks { get; private set; }

        /// <summary>
        /// Private, as Bind finds it by its name.
        /// </summary>
        [Handler]
        private void Count() => Clicks++;
    }
}
