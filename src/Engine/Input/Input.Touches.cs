/*
 * Keeps the list of touches, in which the left button acts as one more finger. Each frame
 * BeginTouches drops the ended touches and calms the rest, then events go through Touch and
 * EndTouch, and TouchWithPointer adds the pointer's part.
 */
using System.Numerics;

namespace Engine;

public static partial class Input
{
    private const int POINTER = 0;

    private static void BeginTouches()
    {
        touches.RemoveAll(static touch => touch.Phase == TouchPhase.Ended);
        for (int i = 0; i < touches.Count; i++)
            touches[i] = touches[i] with { Delta = default, Phase = TouchPhase.Stationary };
    }

    private static int Find(int id)
    {
        for (int i = 0; i < touches.Count; i++)
            if (touches[i].Id == id)
                return i;
        return -1;
    }

    private static void Touch(int id, Vector2 position)
    {
        int at = Find(id);
        if (at < 0)
        {
            touches.Add(new(id, position, default, TouchPhase.Began));
            return;
        }
        var touch = touches[at];
        // A touch that begins and moves in one frame stays Began, so its start isn't missed.
        var phase = touch.Phase == TouchPhase.Began ? TouchPhase.Began : TouchPhase.Moved;
        // Delta adds up over the frame: from x 0 to 3 and then 5 it is 3, then 3 + 5 - 3 = 5.
        touches[at] = new(id, position, touch.Delta + position - touch.Position, phase);
    }

    private static void EndTouch(int id)
    {
        int at = Find(id);
        // The entry stays, so that this frame can still see the end.
        if (at >= 0)
            touches[at] = touches[at] with { Phase = TouchPhase.Ended };
    }

    private static void TouchWithPointer()
    {
        if (IsPressed(PointerButton.Left))
            touches.Insert(0, new(POINTER, PointerPosition, default, TouchPhase.Began));
        else if (IsReleased(PointerButton.Left))
            EndTouch(POINTER);
        else if (IsHeld(PointerButton.Left) && PointerDelta != Vector2.Zero)
            Touch(POINTER, PointerPosition);
    }
}
