using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Asks whether to attack although that ends the shield of the player's own castle.</summary>
public sealed class ShieldConfirmPopup : SarvikWindowController
{
    [Stored] private TimerWidgetController _Timer = null!;

    private Action? _OnAttackClicked;

    /// <param name="expireTime">The shield's end as a Unix timestamp in seconds.</param>
    public void Init(double expireTime, Action? onAttackClicked)
    {
        _OnAttackClicked = onAttackClicked;
        _Timer.Init(expireTime);
    }

    [Handler]
    public void OnAttackClicked()
    {
        if (IsClosing)
            return;
        _OnAttackClicked?.Invoke();
        Close();
    }
}
