using System.Numerics;
using Engine;

namespace Brask.Tests;

/// <summary>The player's hand on the mouse.</summary>
public sealed class Hand(Action<int> waitFrames)
{
    public void Tap(Component target) => Tap(target.Rect);

    public void Tap(UIRect target) => TapAt(ScreenState.CenterOf(target.Object));

    public void TapAt(Vector2 place)
    {
        PressAt(place);
        Release();
    }

    /// <summary>Presses there, moves on in even steps and keeps the button down.</summary>
    /// <param name="way">In window pixels.</param>
    public void Drag(UIRect target, Vector2 way, int frames = 10) => Drag(ScreenState.CenterOf(target.Object), way, frames);

    /// <inheritdoc cref="Drag(UIRect, Vector2, int)"/>
    public void Drag(Vector2 start, Vector2 way, int frames = 10)
    {
        PressAt(start);
        for (int i = 1; i <= frames; i++)
            MoveTo(start + way * i / frames);
    }

    /// <summary>Lets go in full movement.</summary>
    public void Fling(UIRect target, Vector2 way, int frames = 10)
    {
        Drag(target, way, frames);
        Release();
    }

    public void PressAt(Vector2 place)
    {
        MoveTo(place);
        InputFeed.Press();
        waitFrames(1);
    }

    public void MoveTo(Vector2 place)
    {
        InputFeed.Move(place);
        waitFrames(1);
    }

    public void Release()
    {
        InputFeed.Release();
        waitFrames(1);
    }
}
