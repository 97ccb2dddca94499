namespace Engine;

/// <summary>A controller with some of its clips replaced.</summary>
public sealed class ControllerOverride : Controller
{
    /// <param name="controller">If this is itself an override, its base and replacements are inherited.</param>
    /// <param name="replacements">Keyed by the base clip's name; later entries win.</param>
    public ControllerOverride(Controller controller, IEnumerable<KeyValuePair<string, Clip>> replacements)
        : this(BaseOf(controller), Merge(controller, replacements))
    {
    }

    private ControllerOverride(Controller controller, Clip?[] replacements)
        : base(controller.Graph, [.. controller.Clips.Select((clip, index) => replacements[index] ?? clip)])
    {
        Base = controller;
        Replacements = [.. controller.Clips.Select((clip, index) => (clip, replacements[index]))];
    }

    /// <summary>Never an override itself.</summary>
    public Controller Base { get; }

    /// <summary>Each clip of the base with its replacement, in the base's order.</summary>
    public IReadOnlyList<(Clip Base, Clip? Replacement)> Replacements { get; }

    public override Clip? Find(string clip)
    {
        for (int i = 0; i < Replacements.Count; i++)
            if (Replacements[i].Base.Name == clip)
                return Clips[i];
        return null;
    }

    public override ControllerOverride Replace(string clip, Clip? replacement) =>
        new(Base, [.. Replacements.Select(pair => pair.Base.Name == clip ? replacement : pair.Replacement)]);

    private static Controller BaseOf(Controller controller) => controller is ControllerOverride other ? other.Base : controller;

    private static Clip?[] Merge(Controller controller, IEnumerable<KeyValuePair<string, Clip>> replacements)
    {
        Clip?[] merged = controller is ControllerOverride other
            ? [.. other.Replacements.Select(pair => pair.Replacement)]
            : new Clip?[controller.Clips.Count];
        var baseClips = BaseOf(controller).Clips;
        foreach (var (name, clip) in replacements)
            for (int i = 0; i < merged.Length; i++)
                if (baseClips[i].Name == name)
                    merged[i] = clip;
        return merged;
    }
}
