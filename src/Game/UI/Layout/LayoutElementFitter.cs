using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Tells the layout above it the side that its aspect fitter computes from the other one.</summary>
public sealed class LayoutElementFitter : LayoutItem
{
    private AspectFitter? _fitter;

    protected override void OnCreate()
    {
        _fitter = Get<AspectFitter>();
        if (_fitter == null)
            LogManager.LogError($"The aspect fitter is missing: {Object.Path}");
    }

    protected override void OnFrame()
    {
        if (_fitter.Live() is not { } fitter)
            return;
        var size = Object.Rect!.Size;
        Preferred = fitter.Mode switch
        {
            AspectMode.HeightControlsWidth => new(size.Y * fitter.Ratio, Preferred.Y),
            AspectMode.WidthControlsHeight => new(Preferred.X, size.X / fitter.Ratio),
            _ => Preferred,
        };
    }
}
