namespace Engine;

/// <summary>A queued scene load or unload. They run one after another.</summary>
public sealed class SceneLoad : Operation
{
    internal SceneLoad(string id, bool additive)
    {
        Id = id;
        Additive = additive;
    }

    public string Id { get; }

    public bool Additive { get; }

    /// <summary>The scene, once loaded. It is empty if its file couldn't be loaded.</summary>
    public Scene? Scene { get; private set; }

    internal void End(Scene scene)
    {
        Scene = scene;
        End(Ending.Finished);
    }
}
