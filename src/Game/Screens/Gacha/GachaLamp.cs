using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A lamp of ten panes. With the first crack light shows in its seams; with the last one cap and foot fly off, too.</summary>
public sealed class GachaLamp : Component
{
    private const float CRACKED_SCALE = 0.92f;
    private const float FRAME_FLIGHT_SECONDS = 0.55f;

    [Stored] private GachaPane _Cap = null!;
    [Stored] private GachaPane _Foot = null!;

    private readonly List<GachaRaycastTrigger> panes = [];

    protected override void OnCreate() => GetAllInChildren(panes, inactive: true);

    // The lamp is whole again for every hero.
    protected override void OnEnable()
    {
        foreach (var pane in panes)
        {
            pane.hasPlayed = false;
            pane.Get<ClipPlayer>()?.Stop();
            pane.Get<GachaPane>()?.Flight = 0;
        }

        _Cap.Flight = _Foot.Flight = 0;
    }

    protected override void OnFrame()
    {
        int cracked = 0;
        foreach (var pane in panes)
            cracked += pane.hasPlayed ? 1 : 0;
        var scale = new Vector3(cracked > 0 ? CRACKED_SCALE : 1);
        foreach (var pane in panes)
            pane.Transform.LocalScale = scale;
        if (cracked == panes.Count)
            _Cap.Flight = _Foot.Flight = Math.Min(1, _Cap.Flight + Clock.Delta / FRAME_FLIGHT_SECONDS);
    }
}
