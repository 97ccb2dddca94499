namespace Brask.Sarvik.UI;

/// <summary>A button with a text.</summary>
public sealed class TopBarGenericButtonWidget : TopBarActionButton
{
    public void Init(Action? onClick, string label)
    {
        this.onClick = onClick;
        SetButtonText(label);
        // The screen before may have left it disabled.
        SetButtonState(ButtonState.ACTIVE);
    }

    public void SetButtonText(string text) => Button?.SetText(text);
}
