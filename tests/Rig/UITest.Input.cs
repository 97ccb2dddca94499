using System.Numerics;
using Brask.Events;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests;

// The player's mouse and keyboard.
public abstract partial class UITest
{
    // Enough for windows to move in and out.
    private const int MAX_FRAMES_TO_REACH = 180;

    protected Hand Hand => field ??= new(frames => Frame(frames));

    /// <summary>
    /// Clicks the button or toggle that has this name, text or text id, once loading views are gone and it stands still.
    /// Fails if it is missing, disabled or covered.
    /// </summary>
    protected void Tap(string name) => Click(WaitToReach(name, () => FindControls<Control>(name)));

    /// <summary>The same for a control that the test holds, such as the button of one list cell.</summary>
    protected void Tap(Control control) => Click(WaitToReach<Control>(control.Object.Path, () => [control]));

    /// <summary>Clicks a second time at once, whatever the first click has changed there.</summary>
    /// <param name="framesBetween">A double click takes about a tenth of a second.</param>
    protected void DoubleTap(string name, int framesBetween = 5) => TapRepeatedly(name, times: 2, framesBetween);

    /// <summary>Goes on clicking at one place, whatever the first click has changed there.</summary>
    protected void TapRepeatedly(string name, int times, int framesBetween)
    {
        var place = ScreenState.CenterOf(WaitToReach(name, () => FindControls<Control>(name)).Object);
        for (int i = 0; i < times; i++)
        {
            InputFeed.Click(place);
            Frame(i < times - 1 ? framesBetween : 3);
        }
    }

    /// <summary>Accepts what the open question offers: its first answer after "Back".</summary>
    protected void AcceptOffer()
    {
        var buttons = new List<ButtonBaseController>();
        Find<AlertController>()!.GetInChildren<Row>()!.GetAllInChildren(buttons);
        Tap(buttons.First(static button => button.GetInChildren<Label>()!.Text != Texts.Localize("ID_RETURN")));
    }

    /// <summary>Clicks where the button is, whatever covers it: for tests of input that must not arrive.</summary>
    protected void TapOver(string name)
    {
        var control = FindControls<Control>(name).LastOrDefault() ?? throw Failure($"There is no control '{name}'.");
        Frame(3);
        Click(control);
    }

    /// <summary>Clicks into the text field that has this name or hint and types over its text.</summary>
    protected void Type(string name, string text)
    {
        var input = WaitToReach(name, () => FindControls<TextInput>(name));
        Click(input);
        input.Select(0, input.Text.Length);
        InputFeed.Type(text);
        Frame(2);
    }

    /// <summary>Clicks the topmost button of a developers' menu with each caption in turn.</summary>
    protected void PressInMenu(params string[] captions)
    {
        foreach (string caption in captions)
        {
            var label = Scenes.All<Label>().FirstOrDefault(label => label.Text == caption) ?? throw Failure($"There is no '{caption}'.");
            var (window, button) = (CornersOf(label.GetInParents<Canvas>()!), CornersOf(label));
            InputFeed.Click((((button[0] + button[2]) / 2 - window[0]) / (window[2] - window[0])).AsVector2() * Screen.Size);
            Frame(4);
        }
    }

    protected void PressKey(Key key)
    {
        InputFeed.TapKey(key);
        Frame(2);
    }

    /// <summary>Presses Escape and counts the back-button events that it causes.</summary>
    protected int BackPresses()
    {
        int presses = 0;
        using var listeners = new EventListeners();
        listeners.Listen(GameEventsConstants.BACK_BUTTON_PRESSED, () => presses++);
        PressKey(Key.Escape);
        return presses;
    }

    private static Vector3[] CornersOf(Component part)
    {
        var corners = new Vector3[4];
        part.Rect.WorldCorners(corners);
        return corners;
    }

    /// <summary>The controls that have this name, text or text id.</summary>
    protected static List<T> FindControls<T>(string name) where T : Control => Scenes.All<T>().FindAll(control =>
        IsNamed(control.Object, name) || (control.GetInChildren<Label>() is { } label && (label.Text == name || label.TextKey == name)));

    private T WaitToReach<T>(string name, Func<List<T>> find) where T : Control
    {
        Vector2? before = null;
        for (int frames = 0; frames < MAX_FRAMES_TO_REACH; frames += 3)
        {
            var control = find().FindLast(control => ScreenState.FindObstacle(control) == null);
            Vector2? place = control == null ? null : ScreenState.CenterOf(control.Object);
            if (control != null && place == before)
                return control;
            before = place;
            // A window that is still moving in may itself be what the loading view waits for.
            if (control == null && !find().Exists(static found => found.GetInParents<WindowController>() is { IsIntroComplete: false }))
                Until(() => !IsWaiting || find().Exists(static found => ScreenState.FindObstacle(found) == null), $"'{name}' to be there");
            Frame(3);
        }
        throw Failure(find() is [.., var found]
            ? $"'{name}' {ScreenState.FindObstacle(found) ?? "keeps moving"}."
            : $"There is no control '{name}'.");
    }

    private void Click(Control control)
    {
        InputFeed.Click(ScreenState.CenterOf(control.Object));
        Frame(3);
    }
}
