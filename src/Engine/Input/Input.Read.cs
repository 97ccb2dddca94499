/*
 * Turns the events queued by Add into key, button, text, wheel and pointer state that holds for
 * one frame. Start hooks Read into the Clocks step, which also runs while minimised. Read first
 * clears the last frame's transitions, then applies events until one has to wait, and finally
 * derives the pointer's movement and its touch. Add takes no lock, so it belongs on the thread
 * that runs the frames.
 */
using System.Numerics;
using System.Text;

namespace Engine;

// Turning queued events into the frame's state.
public static partial class Input
{
    private static readonly List<InputEvent> pendingEvents = [];
    private static Vector2 lastPosition;

    internal static void Start()
    {
        FrameLoop.Add(FrameStep.Clocks, Read);
        EngineHost.OnReset(Reset);
    }

    internal static void Add(InputEvent happened) => pendingEvents.Add(happened);

    /// <summary>
    /// Applies queued events in order, stopping at one that would overwrite an earlier one. A press and release within one
    /// frame are thus spread over two frames.
    /// </summary>
    private static void Read()
    {
        keys.BeginFrame();
        buttons.BeginFrame();
        typed.Clear();
        Wheel = default;
        BeginTouches();
        int taken = 0;
        // The first event that must wait also holds back all behind it, which keeps their order.
        // Left press, release and move queued together take three frames, one each.
        while (taken < pendingEvents.Count && !MustWaitForNextFrame(pendingEvents[taken]))
            Apply(pendingEvents[taken++]);
        pendingEvents.RemoveRange(0, taken);
        // Covers the whole frame: moves from x 10 to 12 and then 15 give 5.
        PointerDelta = PointerPosition - lastPosition;
        lastPosition = PointerPosition;
        // Comes last because it reads the button transitions and PointerDelta set above.
        TouchWithPointer();
    }

    /// <summary>
    /// A touch that ended this frame must be seen as ended before its id is used again, and one
    /// that began must be seen before it is lifted.
    /// </summary>
    private static bool MustWaitForNextFrame(in InputEvent next) => next.Type switch
    {
        InputEvent.Kind.Press or InputEvent.Kind.Release => buttons.HasChanged(next.Code),
        InputEvent.Kind.KeyDown or InputEvent.Kind.KeyUp => keys.HasChanged(next.Code),
        // Keep the pointer where the button changed until the next frame.
        InputEvent.Kind.Move => buttons.HasChanged((int)PointerButton.Left) || buttons.HasChanged((int)PointerButton.Right),
        InputEvent.Kind.Touch => Find(next.Code) is >= 0 and int at && touches[at].Phase == TouchPhase.Ended,
        InputEvent.Kind.Lift => Find(next.Code) is >= 0 and int at && touches[at].Phase == TouchPhase.Began,
        _ => false,
    };

    private static void Apply(in InputEvent happened)
    {
        // Counts even if the switch below ignores the event, such as a KeyDown for a key already
        // held.
        if (happened.Type is InputEvent.Kind.Press or InputEvent.Kind.KeyDown or InputEvent.Kind.Touch)
            LastPress = Clock.RealNow;
        if (happened.Type is InputEvent.Kind.KeyDown or InputEvent.Kind.KeyUp)
            LastKeyChange = Clock.RealNow;
        switch (happened.Type)
        {
            case InputEvent.Kind.Move:
                PointerPosition = happened.Position;
                break;
            // The held checks here and below drop a second press or a stray release, so a
            // transition always means a real change.
            case InputEvent.Kind.Press when !buttons.IsHeld(happened.Code):
                buttons.Press(happened.Code);
                break;
            case InputEvent.Kind.Release when buttons.IsHeld(happened.Code):
                buttons.Release(happened.Code);
                break;
            case InputEvent.Kind.Scroll:
                Wheel += happened.Position;
                break;
            case InputEvent.Kind.KeyDown when !keys.IsHeld(happened.Code):
                keys.Press(happened.Code);
                break;
            case InputEvent.Kind.KeyRepeat:
                keys.Repeat(happened.Code);
                break;
            case InputEvent.Kind.KeyUp when keys.IsHeld(happened.Code):
                keys.Release(happened.Code);
                break;
            // Codes that are no valid character, such as lone surrogates, are dropped. Those above
            // U+FFFF add two chars to typed, others one.
            case InputEvent.Kind.Type when Rune.TryCreate(happened.Code, out var character):
                Span<char> units = stackalloc char[2];
                typed.AddRange(units[..character.EncodeToUtf16(units)]);
                break;
            case InputEvent.Kind.Touch when MultiTouch:
                Touch(happened.Code, happened.Position);
                break;
            case InputEvent.Kind.Lift:
                EndTouch(happened.Code);
                break;
        }
    }

    private static void Reset()
    {
        pendingEvents.Clear();
        keys.Reset();
        buttons.Reset();
        typed.Clear();
        touches.Clear();
        PointerPosition = lastPosition = PointerDelta = Wheel = default;
        // Makes the time since the last press or key change infinite until there is one.
        LastPress = LastKeyChange = double.NegativeInfinity;
        MultiTouch = true;
        clipboard = "";
    }
}
