using Engine;

/// <summary>One hit target of a move.</summary>
public sealed class FXHitData(SceneObject? target = null)
{
    public SceneObject? target = target;
    public List<SceneObject> secondaryTargetList = [];
}
