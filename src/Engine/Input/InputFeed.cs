using System.Numerics;

namespace Engine;

/// <summary>Injects input, for headless tests and scripted sessions. Each call takes effect in the next frame.</summary>
public static class InputFeed
{
    /// <param name="position">Window pixels from the lower left.</param>
    public static void Move(Vector2 position) => Input.Add(new(InputEvent.Kind.Move, 0, position));

    public static void Press(PointerButton button = PointerButton.Left) => Input.Add(new(InputEvent.Kind.Press, (int)button));

    public static void Release(PointerButton button = PointerButton.Left) => Input.Add(new(InputEvent.Kind.Release, (int)button));

    /// <summary>Moves, presses and releases. Takes two frames.</summary>
    public static void Click(Vector2 position)
    {
        Move(position);
        Press();
        Release();
    }

    public static void Scroll(Vector2 notches) => Input.Add(new(InputEvent.Kind.Scroll, 0, notches));

    public static void KeyDown(Key key) => Input.Add(new(InputEvent.Kind.KeyDown, (int)key));

    public static void KeyUp(Key key) => Input.Add(new(InputEvent.Kind.KeyUp, (int)key));

    /// <summary>Presses and releases a key. Takes two frames.</summary>
    public static void TapKey(Key key)
    {
        KeyDown(key);
        KeyUp(key);
    }

    public static void Type(string text)
    {
        foreach (var character in text.EnumerateRunes())
            Input.Add(new(InputEvent.Kind.Type, character.Value));
    }

    /// <summary>Starts or moves an additional touch. The first touch is the left button.</summary>
    /// <param name="id">From 1.</param>
    public static void Touch(int id, Vector2 position) => Input.Add(new(InputEvent.Kind.Touch, id, position));

    public static void EndTouch(int id) => Input.Add(new(InputEvent.Kind.Lift, id));
}
