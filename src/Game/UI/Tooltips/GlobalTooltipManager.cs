using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Owns the tooltip's frame. Frame and content load asynchronously, and outdated results are dropped.</summary>
public sealed partial class GlobalTooltipManager : ITooltipProvider
{
    private const float OffScreenOffset = 99999;

    private GlobalTooltipController? frame;

    // Incremented on every open and close, to recognize outdated loads.
    private int newestRequest;

    public void OpenTooltip(
        GlobalTooltipController.TooltipContent content, Vector3 target, UILayer layer = UILayer.DIALOGUE, TooltipPivot pivot = TooltipPivot.CENTER)
    {
        CloseTooltip();
        if (frame.Live() is { } loaded)
        {
            Fill(loaded, content, target, layer, pivot);
            return;
        }
        int request = newestRequest;
        UIPrefabsManager.LoadAsync<GlobalTooltipController>(Const.GLOBAL_TOOLTIP_PREFAB, instantiate: true, arrived =>
        {
            if (request != newestRequest)
                arrived?.Object.Destroy();
            else if (arrived != null)
                Fill(frame = arrived, content, target, layer, pivot);
        });
    }

    public void CloseTooltip()
    {
        newestRequest++;
        frame.Live()?.HideTooltip();
    }

    public GlobalTooltipController? GetTooltip() => frame.Live();

    /// <summary>The frame waits out of sight, so that its content can find its size.</summary>
    private void Fill(
        GlobalTooltipController tooltip, GlobalTooltipController.TooltipContent content, Vector3 target, UILayer layer, TooltipPivot pivot)
    {
        WindowsManager.AddToCanvas(tooltip.Object, layer);
        tooltip.ShowTooltip();
        tooltip.Transform.WorldPosition += Vector3.UnitX * OffScreenOffset;
        tooltip.Init(content, () => Place(tooltip, target, pivot));
    }
}
