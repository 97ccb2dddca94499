namespace Brask.Sarvik.UI;

/// <summary>A page that is loaded when it is first shown, and then kept. That first time it doesn't hear that it will be shown.</summary>
public class AsyncTabViewCell : TabViewCell
{
    private bool inView;

    public int TabIndex { get; set; }

    public bool InView => inView;

    public override void OnTabDidBecomeActive() => inView = true;

    public override void OnTabDidBecomeInactive() => inView = false;
}
