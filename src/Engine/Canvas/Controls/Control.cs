namespace Engine;

/// <summary>Something that the player operates.</summary>
[NeedsRect]
public abstract class Control : Component
{
    /// <summary>Its own switch; the groups above may still forbid it.</summary>
    public bool Interactable
    {
        get;
        set
        {
            if (Setting.Change(ref field, value))
                InteractableChanged();
        }
    } = true;

    /// <summary>Whether it reacts now.</summary>
    public bool CanInteract
    {
        get
        {
            if (!Interactable || !IsActive)
                return false;
            for (var at = Rect; at is not null; at = at.ParentRect)
                if (at.Opacity is { Interactable: false })
                    return false;
            return true;
        }
    }

    /// <summary>In a template, and while it is being copied, nobody is told of changes.</summary>
    protected bool IsInScene => Object?.Scene is not null;

    protected override void OnCreate()
    {
        // Without a hit target of its own no pointer would ever find it.
        foreach (var component in Object.Components)
            if (component is Graphic { HitTarget: true })
                return;
        Object.Add<HitArea>();
    }

    /// <summary>For looks that show it.</summary>
    protected virtual void InteractableChanged()
    {
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        ((Control)copy).Interactable = Interactable;
    }
}
