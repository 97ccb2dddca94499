namespace Engine;

/// <summary>Sets opacity and interaction for its object tree. Nested groups combine.</summary>
[NeedsRect]
public sealed class OpacityGroup : Component
{
    public float Alpha { get; set => Change(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>Whether the controls below react.</summary>
    public bool Interactable { get; set => Change(ref field, value); } = true;

    /// <summary>If false, pointer events pass through the whole tree.</summary>
    public bool BlocksHits { get; set => Change(ref field, value); } = true;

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
    }

    private void Change<T>(ref T stored, T value)
    {
        if (Setting.Change(ref stored, value))
            Object?.Rect?.Tree?.Change(CanvasChanges.Hierarchy);
    }
}
