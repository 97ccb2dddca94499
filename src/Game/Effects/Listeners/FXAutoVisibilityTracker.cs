using Engine;

/// <summary>Lets the renderers of an unattached instance follow its root renderer.</summary>
public sealed class FXAutoVisibilityTracker : FXVisibilityTracker
{
    public override void SetupRenderer(SceneObject? parent)
    {
        if (parent != null)
            return;
        masterRenderer = renderer = Get<Renderer>();
        GetAllInChildren(childRenderers);
    }
}
