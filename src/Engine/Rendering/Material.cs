namespace Engine;

/// <summary>A shader with its uniform values.</summary>
public sealed class Material : ShaderValues
{
    private static readonly List<WeakReference<Material>> all = [];

    public Material(string name, Shader shader)
    {
        (Name, Shader) = (name, shader);
        all.RemoveAll(material => !material.TryGetTarget(out _));
        all.Add(new(this));
    }

    public string Name { get; }

    public Shader Shader { get; set; }

    /// <summary>Lower queues draw first, separately among opaque and transparent objects.</summary>
    public int Queue { get; set; }

    /// <summary>The default material of figures: painted wood with an ink outline.</summary>
    public static Material Figure { get; private set; } = Make("figure", "painted", isInked: true);

    /// <summary>Like the figure material, without the outline.</summary>
    public static Material Scenery { get; private set; } = Make("scenery", "painted", isInked: false);

    /// <summary>The default material of UI graphics.</summary>
    public static Material UI { get; private set; } = new("picture", Shader.BuiltIn("picture"));

    /// <summary>The unlit material of particle effects.</summary>
    public static Material Effect { get; private set; } = new("effect", Shader.BuiltIn("effect"));

    /// <summary>Refills the list with all live materials.</summary>
    public static void GetAll(List<Material> into)
    {
        into.Clear();
        foreach (var material in all)
            if (material.TryGetTarget(out var live))
                into.Add(live);
    }

    public Material Copy()
    {
        var copy = new Material(Name, Shader) { Queue = Queue };
        copy.CopyFrom(this);
        return copy;
    }

    public override string ToString() => Name;

    /// <summary>Resets the built-in materials with the host, since the game may have changed them.</summary>
    internal static void Start() => EngineHost.OnReset(() =>
    {
        (Figure, Scenery) = (Make("figure", "painted", isInked: true), Make("scenery", "painted", isInked: false));
        (UI, Effect) = (new("picture", Shader.BuiltIn("picture")), new("effect", Shader.BuiltIn("effect")));
    });

    private static Material Make(string name, string shader, bool isInked)
    {
        var material = new Material(name, Shader.BuiltIn(shader));
        material.Set("Inked", isInked);
        return material;
    }
}
