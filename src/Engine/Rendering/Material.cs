namespace Engine;

/// <summary>A shader with its values: what a mesh is made of.</summary>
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

    /// <summary>Lower ones are drawn first, among what lets shine through and among what doesn't.</summary>
    public int Queue { get; set; }

    /// <summary>Painted wood in low sun with ink round it: what figures are made of.</summary>
    public static Material Figure { get; private set; } = Make("figure", "painted", isInked: true);

    /// <summary>The same without ink.</summary>
    public static Material Scenery { get; private set; } = Make("scenery", "painted", isInked: false);

    /// <summary>What graphics of the interface are drawn with.</summary>
    public static Material UI { get; private set; } = new("picture", Shader.BuiltIn("picture"));

    /// <summary>Flat colours without light: what effects are made of.</summary>
    public static Material Effect { get; private set; } = new("effect", Shader.BuiltIn("effect"));

    /// <summary>Refills the list with all materials that somebody still uses.</summary>
    public static void GetAll(List<Material> into)
    {
        into.Clear();
        foreach (var material in all)
            if (material.TryGetTarget(out var living))
                into.Add(living);
    }

    /// <summary>Another one with the same values.</summary>
    public Material Copy()
    {
        var copy = new Material(Name, Shader) { Queue = Queue };
        copy.CopyFrom(this);
        return copy;
    }

    public override string ToString() => Name;

    /// <summary>Whatever the game changed in the engine's own materials ends with it.</summary>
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
