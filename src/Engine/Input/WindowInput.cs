using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Collects what the player does in the native window.</summary>
internal static class WindowInput
{
    private static readonly List<int> heldKeys = [];
    private static readonly bool[] heldButtons = new bool[3];
    private static Vector2 lastPlace = new(float.NaN);

    /// <summary>After each look at the system's events: the next one forgets them.</summary>
    public static void Collect()
    {
        // A scripted session moves the pointer too: only a real movement outweighs it.
        var place = Raylib.GetMousePosition();
        if (place != lastPlace)
            Input.Add(new(InputEvent.Kind.Move, 0, ToPixels(lastPlace = place)));
        for (int button = 0; button < heldButtons.Length; button++)
        {
            bool held = Raylib.IsMouseButtonDown((MouseButton)button);
            if (held != heldButtons[button])
                Input.Add(new(held ? InputEvent.Kind.Press : InputEvent.Kind.Release, button));
            heldButtons[button] = held;
        }
        var wheel = Raylib.GetMouseWheelMoveV();
        if (wheel != Vector2.Zero)
            Input.Add(new(InputEvent.Kind.Scroll, 0, wheel));
        CollectText();
        CollectKeys();
    }

    // Before the keys: after a long frame both come together, and Enter must not end a text whose letters are still to come.
    private static void CollectText()
    {
        for (int character = Raylib.GetCharPressed(); character != 0; character = Raylib.GetCharPressed())
            Input.Add(new(InputEvent.Kind.Type, character));
    }

    private static void CollectKeys()
    {
        // Not by asking which keys are down: a short stroke would be missed.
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

    /// <summary>The middle of the pixel under the pointer, counted from below. Some systems count in coarser points.</summary>
    private static Vector2 ToPixels(Vector2 place)
    {
        float scale = (float)Screen.Width / Math.Max(1, Raylib.GetScreenWidth());
        return new((place.X + 0.5f) * scale, Screen.Height - (place.Y + 0.5f) * scale);
    }
}
