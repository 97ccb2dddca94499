using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Animates the bar on its object whenever <see cref="debug"/> is set.</summary>
public sealed class ProgressWidgetsDebugController : Component
{
    public float start;
    public float end = 1;
    public bool debug;

    protected override void OnFrame()
    {
        if (!debug || Get<ProgressWidgetsController>() is not { } bar)
            return;
        debug = false;
        bar.Set(start, "");
        bar.Animate(end);
    }
}
