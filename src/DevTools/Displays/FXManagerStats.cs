/*
 * Keeps running counts per effect name and move id by listening to the events of FXManager from
 * OnStart until OnDestroy. The handlers only update dictionaries, and StatsToString turns them
 * into text when a report is requested by the keys or by PrintNow.
 */
using System.Text;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Counts spawned effects and moves. F with both shift keys writes the counts to the log.</summary>
public sealed class FXManagerStats : Component
{
    public bool PrintNow;

    private readonly OrderedDictionary<string, int> fxLoadCount = [];
    private readonly OrderedDictionary<string, int> moveCount = [];
    private readonly Dictionary<string, int> fxActiveCount = [];
    private readonly Dictionary<string, int> fxMaxActiveCount = [];

    public string StatsToString()
    {
        var report = new StringBuilder("<color=yellow>[[[ FX Manager Stats ]]]</color>\n");
        // OnFxStart writes all three effect dictionaries, so each name found here also has an
        // entry in the other two. Equal totals keep the order of their first start, because the
        // sort is stable.
        foreach (var (name, total) in fxLoadCount.OrderByDescending(static entry => entry.Value))
            report.Append($"{name} - total={total}, max active={fxMaxActiveCount[name]}, current active={fxActiveCount[name]}\n");
        report.Append("\nMoves:\n");
        foreach (var (id, total) in moveCount.OrderByDescending(static entry => entry.Value))
            report.Append($"{id} - total={total}\n");
        return report.Append($"Total={moveCount.Values.Sum()}").ToString();
    }

    protected override void OnStart()
    {
        FXManager.Instance.OnFxStart += OnFxStart;
        FXManager.Instance.OnFxFinish += OnFxFinish;
        FXManager.Instance.OnMoveLoad += OnMoveLoad;
    }

    protected override void OnFrame()
    {
        if (!PrintNow && !(Input.IsHeld(Key.LeftShift) && Input.IsHeld(Key.RightShift) && DeveloperPanel.IsPressed(Key.F)))
            return;
        // Cleared before the report, so one request writes one report.
        PrintNow = false;
        Log.Info(StatsToString());
    }

    protected override void OnDestroy()
    {
        // Existing may be null here, and then there is nothing to unsubscribe from.
        FXManager.Existing?.OnFxStart -= OnFxStart;
        FXManager.Existing?.OnFxFinish -= OnFxFinish;
        FXManager.Existing?.OnMoveLoad -= OnMoveLoad;
    }

    private void OnFxStart(SceneObject effect)
    {
        fxLoadCount[effect.Name] = fxLoadCount.GetValueOrDefault(effect.Name) + 1;
        // Effects that share a name share their counts. Two starts, a finish and another start
        // give total 3, active 2 and maximum 2.
        int active = fxActiveCount[effect.Name] = fxActiveCount.GetValueOrDefault(effect.Name) + 1;
        fxMaxActiveCount[effect.Name] = Math.Max(active, fxMaxActiveCount.GetValueOrDefault(effect.Name));
    }

    private void OnFxFinish(SceneObject effect) => fxActiveCount[effect.Name] = fxActiveCount.GetValueOrDefault(effect.Name) - 1;

    private void OnMoveLoad(string id) => moveCount[id] = moveCount.GetValueOrDefault(id) + 1;
}
