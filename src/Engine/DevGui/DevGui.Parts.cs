using System.Numerics;

namespace Engine;

// The widgets.
public static partial class DevGui
{
    public static void Label(string text, Vector2 size = default) => AddText(static parent => new DevLabel(parent), text, size);

    /// <returns>Whether it was clicked.</returns>
    public static bool Button(string text, Vector2 size = default) => AddText(static parent => new DevButton(parent), text, size).TakeClick();

    /// <returns>True in every frame in which it is held down.</returns>
    public static bool RepeatButton(string text, Vector2 size = default) => AddText(static parent => new DevButton(parent), text, size).IsHeld;

    /// <summary>An editable text field.</summary>
    /// <returns>The current text.</returns>
    public static string Field(string text, Vector2 size = default) => AddText(static parent => new DevField(parent), text, size).Text;

    /// <summary>A plain rectangle.</summary>
    public static void Box(Vector2 size)
    {
        var box = Begin().Next(static parent => new DevBox(parent));
        (box.Size, box.Color) = (size, Background);
    }

    /// <summary>Adds a fixed gap to the row or column.</summary>
    public static void Space(float length) => AddSpace(length, 0);

    /// <summary>Adds a gap that takes the remaining space.</summary>
    public static void FlexibleSpace() => AddSpace(0, 1);

    /// <summary>Draws a world-space line for this frame, in all cameras. The colour defaults to the text colour.</summary>
    public static void Line(Vector3 from, Vector3 to, Color? color = null)
    {
        Begin();
        root!.Lines.Add(from, to, color ?? Color);
    }

    private static void AddSpace(float length, float share)
    {
        var group = Begin();
        var along = group is DevRow ? Vector2.UnitX : Vector2.UnitY;
        group.Next(static parent => new DevSpace(parent)).SetLength(along * length, along * share);
    }

    private static T AddText<T>(Func<SceneObject, T> make, string text, Vector2 size) where T : DevText
    {
        var part = Begin().Next(make);
        part.Size = size;
        part.Show(text);
        return part;
    }
}
