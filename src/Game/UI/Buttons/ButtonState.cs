namespace Brask.Sarvik.UI;

public enum ButtonState
{
    /// <summary>The button is switched off.</summary>
    NONE = 0,

    ACTIVE = 1,
    DISABLED = 2,
    SELECTED = 3,
}
