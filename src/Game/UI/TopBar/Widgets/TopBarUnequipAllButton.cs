namespace Brask.Sarvik.UI;

/// <summary>Takes everything off a hero or out of a room.</summary>
public sealed class TopBarUnequipAllButton : TopBarActionButton
{
    public void RegisterOnClickListener(Action? onClick) => this.onClick = onClick;
}
