using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Each press of the space bar swaps which of two pairs of components is enabled.</summary>
public sealed class ComponentToggle : Component
{
    [Stored] private Component? odd1 = null;
    [Stored] private Component? odd2 = null;
    [Stored] private Component? even1 = null;
    [Stored] private Component? even2 = null;
    private int num;

    protected override void OnFrame()
    {
        if (!DeveloperPanel.IsPressed(Key.Space))
            return;
        bool isOdd = num++ % 2 == 1;
        odd1.Live()?.Enabled = isOdd;
        odd2.Live()?.Enabled = isOdd;
        even1.Live()?.Enabled = !isOdd;
        even2.Live()?.Enabled = !isOdd;
    }
}
