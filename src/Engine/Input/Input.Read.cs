using System.Numerics;
using System.Text;

namespace Engine;

// How events become the state of a frame.
public static partial class Input
{
    private static readonly List<InputEvent> waiting = [];
    private static Vector2 lastPosition;

    internal static void Start()
    {
        FrameLoop.Add(FrameStep.Clocks, Read);
        EngineHost.OnReset(Reset);
    }

    internal static void Add(InputEvent happened) => waiting.Add(happened);

    /// <summary>
    /// Takes over what has happened, in order, up to an event that would hide an earlier one: who presses and lets go
    /// within one frame has clicked, and gets a frame for each.
    /// </summary>
    private static void Read()
    {
        keys.BeginFrame();
        buttons.BeginFrame();
        typed.Clear();
        Wheel = default;
        BeginTouches();
        int taken = 0;
        while (taken < waiting.Count && !HidesAnother(waiting[taken]))
            Take(waiting[taken++]);
        waiting.RemoveRange(0, taken);
        PointerDelta = PointerPosition - lastPosition;
        lastPosition = PointerPosition;
        TouchWithPointer();
    }

    private static bool HidesAnother(in InputEvent next) => next.What switch
    {
        InputEvent.Kind.Press or InputEvent.Kind.Release => buttons.HasChanged(next.Number),
        InputEvent.Kind.KeyDown or InputEvent.Kind.KeyUp => keys.HasChanged(next.Number),
        // A button went down or up here, not where the pointer went afterwards.
        InputEvent.Kind.Move => buttons.HasChanged((int)PointerButton.Left) || buttons.HasChanged((int)PointerButton.Right),
        InputEvent.Kind.Touch => Find(next.Number) is >= 0 and int at && touches[at].Phase == TouchPhase.Ended,
        InputEvent.Kind.Lift => Find(next.Number) is >= 0 and int at && touches[at].Phase == TouchPhase.Began,
        _ => false,
    };

    private static void Take(in InputEvent happened)
    {
        switch (happened.What)
        {
            case InputEvent.Kind.Move:
                PointerPosition = happened.Place;
                break;
            case InputEvent.Kind.Press when !buttons.IsHeld(happened.Number):
                buttons.Press(happened.Number);
                break;
            case InputEvent.Kind.Release when buttons.IsHeld(happened.Number):
                buttons.Release(happened.Number);
                break;
            case InputEvent.Kind.Scroll:
                Wheel += happened.Place;
                break;
            case InputEvent.Kind.KeyDown when !keys.IsHeld(happened.Number):
                keys.Press(happened.Number);
                break;
            case InputEvent.Kind.KeyRepeat:
                keys.Repeat(happened.Number);
                break;
            case InputEvent.Kind.KeyUp when keys.IsHeld(happened.Number):
                keys.Release(happened.Number);
                break;
            case InputEvent.Kind.Type when Rune.TryCreate(happened.Number, out var character):
                Span<char> units = stackalloc char[2];
                typed.AddRange(units[..character.EncodeToUtf16(units)]);
                break;
            case InputEvent.Kind.Touch when MultiTouch:
                Touch(happened.Number, happened.Place);
                break;
            case InputEvent.Kind.Lift:
                Lift(happened.Number);
                break;
        }
    }

    private static void Reset()
    {
        waiting.Clear();
        keys.Reset();
        buttons.Reset();
        typed.Clear();
        touches.Clear();
        PointerPosition = lastPosition = PointerDelta = Wheel = default;
        MultiTouch = true;
        clipboard = "";
    }
}
