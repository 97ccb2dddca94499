namespace Brask.Sarvik.UI;

/// <summary>A page of a screen.</summary>
public class SarvikTabViewCell : AsyncTabViewCell
{
    protected SarvikWindowController? _parent;

    /// <param name="tabConfig">What the page shows; each page knows its own kind.</param>
    public virtual void Init(SarvikWindowController parent, object? tabConfig) => _parent = parent;
}
