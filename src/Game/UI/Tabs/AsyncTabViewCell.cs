namespace Brask.Sarvik.UI;

/// <summary>A page that is loaded on first use and then kept. It gets no will-show callback that first time.</summary>
public class AsyncTabViewCell : TabViewCell
{
    private bool inView;

    public int TabIndex { get; set; }

    public bool InView => inView;

    public override void OnTabDidBecomeActive() => inView = true;

    public override void OnTabDidBecomeInactive() => inView = false;
}
