using Engine;

/// <summary>Gives material tracks a ready list of a character's mixers.</summary>
public sealed class FXRendererCollector : Component
{
    public List<MaterialOverrideMixer> MaterialOverrideMixers { get; private set; } = [];

    /// <summary>The renderers at and below the object, except particles.</summary>
    internal static List<Renderer> FindBodyRenderers(SceneObject root, bool inactive = false)
    {
        List<Renderer> renderers = [];
        root.GetAllInChildren(renderers, inactive);
        renderers.RemoveAll(static renderer => renderer.Get<Particles>() != null);
        return renderers;
    }

    internal static List<MaterialOverrideMixer> GetMixers(SceneObject root) =>
        FindBodyRenderers(root).ConvertAll(static renderer => renderer.GetOrAdd<MaterialOverrideMixer>());

    protected override void OnCreate() => MaterialOverrideMixers = GetMixers(Object);
}
