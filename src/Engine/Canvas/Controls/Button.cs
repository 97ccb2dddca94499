namespace Engine;

/// <summary>
/// Something to press. Styles and templates give it its looks: <see cref="Face"/> shows the state, <see cref="Body"/>
/// gives way under the finger while the button's own rectangle, which takes the pointer, stays.
/// </summary>
public partial class Button : Control, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    public Signal Click = new();

    private bool isDown, isOver;

    /// <summary>Shown as chosen.</summary>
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
        // Switched off and on again beneath a resting pointer, it wasn't told that the pointer is there.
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

    /// <summary>For subclasses that take a press back and keep its click from counting: it looks let go while still held.</summary>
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
