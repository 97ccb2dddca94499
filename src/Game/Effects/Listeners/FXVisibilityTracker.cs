/*
 * Copies the master's Enabled flag to the other renderers every frame, so a value set directly on
 * a follower lasts only until the next copy.
 */
using Engine;

/// <summary>Shows and hides renderers together with a master renderer.</summary>
public class FXVisibilityTracker : Component
{
    public Renderer? masterRenderer;
    public Renderer? renderer;
    public List<Renderer> childRenderers = [];

    public virtual void SetupRenderer(SceneObject? parent)
    {
    }

    protected override void OnFrame()
    {
        // Without a live master the followers keep their last state.
        if (masterRenderer.Live() is not { } master)
            return;
        renderer?.Enabled = master.Enabled;
        foreach (var child in childRenderers)
            child.Enabled = master.Enabled;
    }
}
