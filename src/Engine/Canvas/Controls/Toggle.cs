namespace Engine;

/// <summary>A button that is on or off.</summary>
public class Toggle : Button
{
    /// <summary>Raised with the new state, whether the player or code changed it.</summary>
    public Signal<bool> Changed = new();

    /// <summary>Shown while it is on.</summary>
    public SceneObject? Mark
    {
        get;
        set
        {
            field = value;
            ShowMark();
        }
    }

    public bool On
    {
        get;
        set
        {
            if (!Setting.Change(ref field, value))
                return;
            ShowMark();
            if (IsInScene)
                Changed.Raise(value);
        }
    }

    public override void OnPointerClick(PointerEvent e)
    {
        if (CanInteract)
            On = !On;
        base.OnPointerClick(e);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var toggle = (Toggle)copy;
        toggle.Mark = copier.Value(Mark);
        toggle.On = On;
    }

    private void ShowMark()
    {
        if (Mark.Live() is { } mark)
            mark.Active = On;
    }
}
