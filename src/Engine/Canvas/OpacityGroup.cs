namespace Engine;

/// <summary>Sets opacity and interaction for its object tree. Nested groups combine.</summary>
[NeedsRect]
public sealed class OpacityGroup : Component
{
    // Whatever is fainter can't be seen.
    private const float MIN_VISIBLE_ALPHA = 0.01f;

    public float Alpha { get; set => Change(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>Whether the controls below react.</summary>
    public bool Interactable { get; set => Change(ref field, value); } = true;

    /// <summary>If false, pointer events pass through the whole tree.</summary>
    public bool BlocksHits { get; set => Change(ref field, value); } = true;

    /// <summary>Takes pointer events even while it is invisible, such as a dimmer that has yet to fade in.</summary>
    public bool BlocksHitsUnseen { get; set => Change(ref field, value); }

    /// <summary>What can't be seen can't be pressed.</summary>
    public bool IsHidden => Alpha < MIN_VISIBLE_ALPHA && !BlocksHitsUnseen;

    /// <summary>Whether pointers reach the tree.</summary>
    public bool TakesHits => BlocksHits && !IsHidden;

    protected override void OnEnable()
    {
        Rect.Opacity = this;
        Rect.Tree?.Change(CanvasChanges.Hierarchy);
    }

    protected override void OnDisable()
    {
        Rect.Opacity = null;
        Rect.Tree?.Change(CanvasChanges.Hierarchy);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var group = (OpacityGroup)copy;
        group.Alpha = Alpha;
        group.Interactable = Interactable;
        group.BlocksHits = BlocksHits;
        group.BlocksHitsUnseen = BlocksHitsUnseen;
    }

    private void Change<T>(ref T stored, T value)
    {
        if (Setting.Change(ref stored, value))
            Object?.Rect?.Tree?.Change(CanvasChanges.Hierarchy);
    }
}
