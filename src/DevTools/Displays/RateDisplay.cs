using System.Numerics;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>A small overlay at the upper edge that stays over scene changes. A press hides it, the next one brings it back.</summary>
public abstract class RateDisplay : Component
{
    private const int LINES_PER_SCREEN = 50, TEXT_LENGTH = 24, MAX_LINES = 4;
    private const float MARGIN = 100;

    private bool showDisplay = true;

    /// <summary>From the upper edge, in pixels.</summary>
    protected virtual float Top => 0;

    public void Toggle() => showDisplay ^= true;

    protected override void OnCreate() => Object.Persist();

    protected override void OnFrame()
    {
        int size = Screen.Height / LINES_PER_SCREEN;
        // Half the font size is the average width of a character.
        float width = size * TEXT_LENGTH / 2f;
        DevGui.Area(new(Screen.Width - width - MARGIN, Top), new(width, size * MAX_LINES));
        DevGui.FontSize = size;
        if (!showDisplay)
            showDisplay = DevGui.Button("", new(width, size));
        else
            Draw(new(width, 0));
        DevGui.End();
    }

    protected abstract void Draw(Vector2 size);
}
