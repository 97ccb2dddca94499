using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

/// <summary>The inventory of a player with 500 talismans, without a window.</summary>
public static class InventoryBenchmark
{
    /// <summary>The goal is a 99th percentile of 8 ms.</summary>
    [Measure]
    public static string FlungTalismans()
    {
        using var host = HubRun.Open();
        WindowsManager.Open(Const.INVENTORY_SCREEN_PREFAB, UILayer.POPUP);
        HubRun.Settle(host, 200);
        var area = WindowsManager.GetLayerComponent<InventoryTabsController>(UILayer.POPUP)!.GetInChildren<ScrollArea>()!;
        // Once for the compiler.
        CanvasBenchmark.Fling(host, area);
        return CanvasBenchmark.Fling(host, area);
    }
}
