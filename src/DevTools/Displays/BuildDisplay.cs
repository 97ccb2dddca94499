/*
 * Draws the build text while a flag is on. The flag starts off, so whoever adds the component has
 * to call Toggle once.
 */
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Shows the build's number at the lower edge.</summary>
public sealed class BuildDisplay : Component
{
    private bool showDisplay;

    public void Toggle() => showDisplay ^= true;

    protected override void OnCreate() => Object.Persist();

    protected override void OnFrame()
    {
        if (!showDisplay)
            return;
        // Integer division: 1080 pixels give a size of 21.
        int size = Screen.Height / 50;
        DevGui.Area(new(10, Screen.Height - 20), new(Screen.Width, size));
        (DevGui.Color, DevGui.FontSize) = (Color.White, size);
        DevGui.Label($"Build #{BuildInfo.Info}");
        DevGui.End();
    }
}
