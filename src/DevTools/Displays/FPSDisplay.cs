using System.Globalization;
using System.Numerics;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Shows the time that frames and simulation ticks take.</summary>
public sealed class FPSDisplay : RateDisplay
{
    // The smoothed length of a frame, for as long as nobody measures.
    private float deltaTime;

    protected override void OnFrame()
    {
        deltaTime += (Clock.RealDelta - deltaTime) * 0.1f;
        base.OnFrame();
    }

    protected override void Draw(Vector2 size)
    {
        if (PerformanceStats.Instance is not { } stats)
            DevGui.Label(string.Create(CultureInfo.InvariantCulture, $"{deltaTime * 1000:0.0} ms ({1 / deltaTime:0.} fps)"), size);
        else if (DevGui.Button(string.Create(
            CultureInfo.InvariantCulture,
            $"{stats.MS_Frame:0.0} ms ({stats.FPS:0.00} fps)\n{stats.MS_Tick:0.0} ms ({stats.TPS:0.00} tps)"), size))
            Toggle();
    }
}
