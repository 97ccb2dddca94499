using System.Numerics;

namespace Engine.Tests;

/// <summary>A headless engine with one canvas over a window of 1280x720, where one unit is one pixel.</summary>
public sealed class Stage : HeadlessTest
{
    public Stage()
    {
        Screen.Resize(1280, 720);
        Canvas = new SceneObject("Canvas", rect: true).Add<Canvas>();
        Canvas.Object.Add<HitTester>();
    }

    public Canvas Canvas { get; }

    /// <summary>A rectangle by the place of its lower left corner in the window.</summary>
    public UIRect Rect(string name, float x, float y, float width, float height, UIRect? parent = null)
    {
        var rect = Child(name, parent);
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Vector2.Zero;
        (rect.Position, rect.SizeDelta) = (new(x, y), new(width, height));
        return rect;
    }

    public UIRect Child(string name, UIRect? parent = null) =>
        new SceneObject(name, (parent ?? Canvas.Rect).Object).Rect!;

    public void Frame(int count = 1, double seconds = 1.0 / 60)
    {
        for (int i = 0; i < count; i++)
            Host.Frame(seconds);
    }

    public void Move(float x, float y)
    {
        InputFeed.Move(new(x, y));
        Frame();
    }

    public void Press()
    {
        InputFeed.Press();
        Frame();
    }

    public void Release()
    {
        InputFeed.Release();
        Frame();
    }

    /// <summary>Presses here and lets go there.</summary>
    public void Drag((float X, float Y) from, (float X, float Y) to)
    {
        Move(from.X, from.Y);
        Press();
        Move(to.X, to.Y);
        Release();
    }
}
