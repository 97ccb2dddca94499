namespace Engine;

/// <summary>
/// A clickable control. <see cref="Face"/> shows its state and <see cref="Body"/> moves when pressed, while the button's
/// own rectangle stays in place as the hit area.
/// </summary>
public partial class Button : Control, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    public Signal Click = new();

    private bool isDown, isOver;

    /// <summary>Shows the selected appearance.</summary>
    public bool Selected
    {
        get;
        set
        {
            if (Setting.Change(ref field, value))
                ShowState();
        }
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        isDown = CanInteract;
        // If it was disabled and enabled under a resting pointer, it got no Enter event.
        isOver = true;
    }

    public virtual void OnPointerUp(PointerEvent e) => isDown = false;

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (CanInteract)
            Click.Raise();
    }

    public virtual void OnPointerEnter(PointerEvent e) => isOver = true;

    public virtual void OnPointerExit(PointerEvent e) => isOver = false;

    /// <summary>Shows the button as released while it is still held, for subclasses that cancel a press.</summary>
    protected void ShowReleased() => isDown = false;

    protected override void OnEnable() => ShowState();

    protected override void OnDisable()
    {
        isDown = isOver = false;
        Settle();
    }

    protected override void InteractableChanged() => ShowState();

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var button = (Button)copy;
        button.Selected = Selected;
        CopyLooks(button, copier);
    }
}
