namespace Engine;

/// <summary>The base class of interactive UI components.</summary>
[NeedsRect]
public abstract class Control : Component
{
    /// <summary>The control's own flag. An ancestor <c>OpacityGroup</c> can still disable or hide it.</summary>
    public bool Interactable
    {
        get;
        set
        {
            if (Setting.Change(ref field, value))
                InteractableChanged();
        }
    } = true;

    /// <summary>Whether it currently accepts input.</summary>
    public bool CanInteract
    {
        get
        {
            if (!Interactable || !IsActive)
                return false;
            for (var at = Rect; at is not null; at = at.ParentRect)
                if (at.Opacity is { Interactable: false } or { IsHidden: true })
                    return false;
            return true;
        }
    }

    /// <summary>False in a template and during copying, when change signals are not raised.</summary>
    protected bool IsInScene => Object?.Scene is not null;

    protected override void OnCreate()
    {
        // It needs a hit target on its own object to receive pointer events.
        foreach (var component in Object.Components)
            if (component is Graphic { HitTarget: true })
                return;
        Object.Add<HitArea>();
    }

    /// <summary>Called when it becomes or stops being interactable.</summary>
    protected virtual void InteractableChanged()
    {
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        ((Control)copy).Interactable = Interactable;
    }
}
