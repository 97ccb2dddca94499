/*
 * Shows statuses in a fixed set of icon widgets: adding one takes the first free widget, and
 * removing one clears the widget that matches. With more than three statuses and at least two
 * groups, CycleOpacity fades the groups in turn and closes gaps while a group is faded out. It
 * ends by itself once three or fewer are left.
 */
using Engine;

namespace Brask.Sarvik.UI;

// The status icons. They stand in groups of three, which take turns when there are more.
public sealed partial class HealthBarBaseController
{
    private const int WIDGETS_PER_CANVAS = 3;

    public List<StatusEffectInfoWidget> StatusEffectWidgets = [];

    [Stored] private List<OpacityGroup> _CanvasGroups = [];
    [Stored] private float _TimeBetweenFades = 1;
    [Stored] private float _FadeTime = 0.25f;

    /// <summary>Also counts the statuses for which no widget was free.</summary>
    private int _statusCount;
    /// <summary>
    /// Keeps a second cycle from starting and fading the same groups.
    /// </summary>
    private bool isCycling;

    /// <param name="tickDuration">0 for a status that lasts until it is removed.</param>
    public void AddStatus(string inlineIcon, float tickDuration, int startTick) =>
        AddStatus(new(inlineIcon, Duration: tickDuration, startTick, TimeRemaining: tickDuration));

    public void RemoveStatus(string inlineIcon, int startTick)
    {
        // Falls even when no widget matches, because a status without a widget was counted too.
        _statusCount = Math.Max(0, _statusCount - 1);
        // The start tick tells apart statuses that share an icon.
        StatusEffectWidgets.Find(widget => widget.IsShown() && widget.StartTick == startTick && widget.Icon.Contains(inlineIcon))?.Clear();
    }

    public void CopyStatusesFrom(HealthBarBaseController other) => other.GetStatuses().ForEach(AddStatus);

    public void OnSimTick()
    {
        // A missing agent also stops here, since null differs from false.
        if (_statusCount == 0 || _actor?.Agent?.Registers.IsWaiting() != false)
            return;
        foreach (var widget in StatusEffectWidgets)
            widget.OnSimTick();
    }

    private void AddStatus(StatusEffectInfoWidget.Config status)
    {
        _statusCount++;
        StatusEffectWidgets.Find(widget => !widget.IsShown())?.Init(status);
        UpdateContainer();
        // An inactive bar starts no cycle; the next status added tries again.
        if (_statusCount <= WIDGETS_PER_CANVAS || _CanvasGroups.Count < 2 || isCycling || !Object.ActiveInTree)
            return;
        isCycling = true;
        Run(CycleOpacity());
    }

    private List<StatusEffectInfoWidget.Config> GetStatuses() =>
        [.. StatusEffectWidgets.Where(widget => widget.IsShown()).Select(widget => widget.GetConfig())];

    private void ClearStatuses()
    {
        _statusCount = 0;
        StatusEffectWidgets.ForEach(widget => widget.Clear());
        StopOpacityCycle();
    }

    /// <summary>Closes the gaps that ended statuses have left.</summary>
    private void ConsolidateStatuses()
    {
        // The list is taken before any widget is rewritten. A, empty, B becomes A, B, empty.
        var statuses = GetStatuses();
        foreach (var (index, widget) in StatusEffectWidgets.Index())
        {
            if (index < statuses.Count)
                widget.Init(statuses[index]);
            else
                widget.Clear();
        }
    }

    private IEnumerator<Wait> CycleOpacity()
    {
        for (int selected = 0; ;)
        {
            yield return Wait.For(Fade(_CanvasGroups[selected], 1, 0));
            ConsolidateStatuses();
            if (_statusCount <= WIDGETS_PER_CANVAS)
                break;
            selected = (selected + 1) % _CanvasGroups.Count;
            yield return Wait.For(Fade(_CanvasGroups[selected], 0, 1));
            yield return Wait.Seconds(_TimeBetweenFades);
        }

        // The remaining statuses have just moved to the first widgets, so the first group is made
        // visible again.
        StopOpacityCycle();
    }

    private IEnumerator<Wait> Fade(OpacityGroup group, float from, float to)
    {
        for (float part = 0; part < 1; part += Clock.Delta / _FadeTime)
        {
            group.Alpha = Ease.Lerp(from, to, part);
            yield return Wait.Frame;
        }

        // The loop ends before part reaches 1, so the exact end value is set here.
        group.Alpha = to;
    }

    private void StopOpacityCycle()
    {
        // Stops every step running on this component, not just the cycle.
        StopAllSteps();
        isCycling = false;
        for (int i = 0; i < _CanvasGroups.Count; i++)
            _CanvasGroups[i].Alpha = i == 0 ? 1 : 0;
    }
}
