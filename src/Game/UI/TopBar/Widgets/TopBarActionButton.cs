using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A top bar button whose action the front screen sets.</summary>
public abstract class TopBarActionButton : UIComponentBase
{
    public ButtonBaseController? Button;

    protected Action? onClick;

    public void SetButtonState(ButtonState state) => Button?.SetState(state);

    [Handler]
    public virtual void OnClick() => onClick?.Invoke();
}
