namespace Brask.Sarvik.UI;

/// <summary>A page of a contest's window.</summary>
public abstract class QuestInfoTab : SarvikTabViewCell
{
    public override void Init(SarvikWindowController parent, object? tabConfig)
    {
        base.Init(parent, tabConfig);
        if (tabConfig is QuestInfoWindowController.Config contest)
            Show(contest);
    }

    /// <summary>Another screen has used the top bar meanwhile.</summary>
    public virtual void OnWindowReturn()
    {
    }

    protected abstract void Show(QuestInfoWindowController.Config config);
}
