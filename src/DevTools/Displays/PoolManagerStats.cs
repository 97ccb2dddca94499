using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Counts the pooled objects in use, beside their <see cref="ScenePoolManager"/>. P with both shift keys writes the counts to the log.</summary>
public sealed class PoolManagerStats : Component
{
    // By template path, in the order in which they were first taken.
    private readonly OrderedDictionary<string, int> fxActiveCount = [];
    private readonly OrderedDictionary<string, int> fxMaxActiveCount = [];
    private ScenePoolManager? pools;

    /// <summary>Writes the counts in the next frame.</summary>
    [Stored] public bool PrintNow { get; set; }

    protected override void OnStart()
    {
        pools = Get<ScenePoolManager>();
        pools?.OnGetObject += CountTaken;
        pools?.OnReleaseObject += CountReleased;
    }

    protected override void OnDestroy()
    {
        pools?.OnGetObject -= CountTaken;
        pools?.OnReleaseObject -= CountReleased;
    }

    protected override void OnFrame()
    {
        if (!PrintNow && !(Input.IsHeld(Key.LeftShift) && Input.IsHeld(Key.RightShift) && DeveloperPanel.IsPressed(Key.P)))
            return;
        PrintNow = false;
        Log.Info("<color=yellow>[[[ Pool Manager Stats ]]]</color>");
        foreach (var (path, max) in fxMaxActiveCount.OrderByDescending(static pool => pool.Value))
            Log.Info($"{path} - max active={max}, current active={fxActiveCount[path]}");
    }

    private void CountTaken(string path)
    {
        int count = fxActiveCount[path] = fxActiveCount.GetValueOrDefault(path) + 1;
        fxMaxActiveCount[path] = Math.Max(count, fxMaxActiveCount.GetValueOrDefault(path));
    }

    private void CountReleased(string path) => fxActiveCount[path] = fxActiveCount.GetValueOrDefault(path) - 1;
}
