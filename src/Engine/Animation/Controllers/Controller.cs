using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// An immutable state machine for an <see cref="Animator"/>: states, transitions and parameters. Many animators share one.
/// </summary>
public class Controller
{
    private readonly Clip[] clips;
    private readonly ConditionalWeakTable<Figure, ControllerOverride> overridesByFigure = [];

    internal Controller(StateGraph graph, Clip[] clips)
    {
        Graph = graph;
        this.clips = clips;
    }

    /// <summary>The distinct clips of its states. An override keeps its replacements at the same indices.</summary>
    public IReadOnlyList<Clip> Clips => clips;

    /// <summary>The state names. The first is the default state.</summary>
    public IEnumerable<string> States => Graph.States.Select(state => state.Name);

    internal StateGraph Graph { get; }

    /// <summary>The clip that plays for that base clip name, or null.</summary>
    public virtual Clip? Find(string clip) => Array.Find(clips, candidate => candidate.Name == clip);

    /// <summary>Returns an override that replaces one clip. A null replacement restores the original.</summary>
    public virtual ControllerOverride Replace(string clip, Clip? replacement) => new ControllerOverride(this, []).Replace(clip, replacement);

    /// <summary>Returns the cached override that uses the figure's own moves.</summary>
    internal ControllerOverride For(Figure figure) => overridesByFigure.GetValue(figure, CreateOverride);

    /// <summary>The clip at the index that states refer to.</summary>
    internal Clip ClipAt(int index) => clips[index];

    private ControllerOverride CreateOverride(Figure figure)
    {
        var replacements = new Dictionary<string, Clip>();
        foreach (var clip in clips)
            if (StateGraph.FindSubstitute(clip.Name, Graph.Substitutes, figure.Moves) is { } own)
                replacements[clip.Name] = own;
        return new(this, replacements);
    }
}
