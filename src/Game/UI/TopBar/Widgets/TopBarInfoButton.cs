namespace Brask.Sarvik.UI;

/// <summary>Opens the front screen's own explanation.</summary>
public sealed class TopBarInfoButton : TopBarActionButton
{
    public void Init(Action? onClick) => this.onClick = onClick;
}
