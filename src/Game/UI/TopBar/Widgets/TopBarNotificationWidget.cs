using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A claim button that turns into a "done" marker.</summary>
public sealed class TopBarNotificationWidget : TopBarActionButton
{
    public SceneObject? Complete;
    public Label? CompleteText;

    public void Init(Action? onClick, string label)
    {
        this.onClick = onClick;
        SetComplete(false);
        SetButtonText(label);
    }

    public void SetComplete(bool isShown) => Complete.SafeSetActive(isShown);

    public void SetButtonText(string text)
    {
        if (Complete is { Active: true })
            CompleteText.SafeSetText(text);
        else
            Button?.SetText(text);
    }
}
