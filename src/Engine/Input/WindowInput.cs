using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Turns the native window's input into queued input events.</summary>
internal static class WindowInput
{
    private static readonly List<int> heldKeys = [];
    private static readonly bool[] heldButtons = new bool[3];
    private static Vector2 lastPosition;

    /// <summary>Call when a window has opened.</summary>
    public static void Start()
    {
        heldKeys.Clear();
        Array.Clear(heldButtons);
        lastPosition = new(float.NaN);
        MouseHook.Install();
    }

    /// <summary>Call after every poll of the window's events, since the next poll discards them.</summary>
    public static void Collect()
    {
        while (MouseHook.TryDequeue(out var change))
        {
            MoveTo(change.Position);
            SetButton((int)change.Button, change.IsDown);
        }
        // Else Raylib would take back a press that it doesn't know of yet, and report it again later: one click would become two.
        if (!MouseHook.IsAhead)
            CollectMouse();
        var wheel = Raylib.GetMouseWheelMoveV();
        if (wheel != Vector2.Zero)
            Input.Add(new(InputEvent.Kind.Scroll, 0, wheel));
        CollectText();
        CollectKeys();
    }

    private static void CollectMouse()
    {
        MoveTo(Raylib.GetMousePosition());
        // Catches what the hook can't see, such as the release that Raylib adds when the window loses focus.
        for (int button = 0; button < heldButtons.Length; button++)
            SetButton(button, Raylib.IsMouseButtonDown((MouseButton)button));
    }

    // Only real movement is reported, so that a resting mouse doesn't override a pointer moved by InputFeed.
    private static void MoveTo(Vector2 position)
    {
        if (position != lastPosition)
            Input.Add(new(InputEvent.Kind.Move, 0, ToPixels(lastPosition = position)));
    }

    private static void SetButton(int button, bool isDown)
    {
        if (isDown == heldButtons[button])
            return;
        heldButtons[button] = isDown;
        // A resting mouse presses where it is, wherever InputFeed has moved the pointer.
        if (isDown)
            Input.Add(new(InputEvent.Kind.Move, 0, ToPixels(lastPosition)));
        Input.Add(new(isDown ? InputEvent.Kind.Press : InputEvent.Kind.Release, button));
    }

    // Text comes before keys: after a long frame both arrive together, and Enter must not submit before the letters are in.
    private static void CollectText()
    {
        for (int character = Raylib.GetCharPressed(); character != 0; character = Raylib.GetCharPressed())
            Input.Add(new(InputEvent.Kind.Type, character));
    }

    private static void CollectKeys()
    {
        // Use the key queue: polling the key state would miss short presses.
        for (int key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
        {
            Input.Add(new(InputEvent.Kind.KeyDown, key));
            if (!heldKeys.Contains(key))
                heldKeys.Add(key);
        }
        for (int i = heldKeys.Count - 1; i >= 0; i--)
        {
            int key = heldKeys[i];
            if (Raylib.IsKeyPressedRepeat((KeyboardKey)key))
                Input.Add(new(InputEvent.Kind.KeyRepeat, key));
            if (Raylib.IsKeyDown((KeyboardKey)key))
                continue;
            Input.Add(new(InputEvent.Kind.KeyUp, key));
            heldKeys.RemoveAt(i);
        }
    }

    /// <summary>
    /// Converts to the centre of the window pixel, with y up. On high-DPI systems Raylib's coordinates are coarser than
    /// pixels.
    /// </summary>
    private static Vector2 ToPixels(Vector2 position)
    {
        float scale = (float)Screen.Width / Math.Max(1, Raylib.GetScreenWidth());
        return new((position.X + 0.5f) * scale, Screen.Height - (position.Y + 0.5f) * scale);
    }
}
