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
    public static Material Figure => BuiltIns.Figure;

    /// <summary>The same without ink.</summary>
    public static Material Scenery => BuiltIns.Scenery;

    /// <summary>Flat colours without light: what effects are made of.</summary>
    public static Material Effect => BuiltIns.Effect;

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
        copy.TakeAll(this);
        return copy;
    }

    public override string ToString() => Name;

    private static class BuiltIns
    {
        private static readonly Shader painted = Shader.BuiltIn("painted");

        public static readonly Material Figure = Make("figure", isInked: true);
        public static readonly Material Scenery = Make("scenery", isInked: false);
        public static readonly Material Effect = new("effect", Shader.BuiltIn("effect"));

        private static Material Make(string name, bool isInked)
        {
            var material = new Material(name, painted);
            material.Set("Inked", isInked);
            return material;
        }
    }
}
