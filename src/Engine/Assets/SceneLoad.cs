namespace Engine;

/// <summary>A scene load or unload that was asked for. They run one after another.</summary>
public sealed class SceneLoad : Operation
{
    internal SceneLoad(string id, bool additive)
    {
        Id = id;
        Additive = additive;
    }

    public string Id { get; }

    public bool Additive { get; }

    /// <summary>The scene, once it is there. An empty one when its file can't be had.</summary>
    public Scene? Scene { get; private set; }

    internal void End(Scene scene)
    {
        Scene = scene;
        End(Ending.Finished);
    }
}
