using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// The states that an <see cref="Animator"/> can be in, the ways between them and the parameters that open those ways.
/// It never changes, so many animators share one.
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

    /// <summary>What its states play, each clip once. An override has its own in the same places.</summary>
    public IReadOnlyList<Clip> Clips => clips;

    /// <summary>The names of its states; the first is where animators begin.</summary>
    public IEnumerable<string> States => Graph.States.Select(state => state.Name);

    internal StateGraph Graph { get; }

    /// <summary>What plays where the controller means that clip.</summary>
    public virtual Clip? Find(string clip) => Array.Find(clips, one => one.Name == clip);

    /// <summary>A controller with the same states that plays another clip in that one's place; without one, its own again.</summary>
    public virtual ControllerOverride Replace(string clip, Clip? replacement) => new ControllerOverride(this, []).Replace(clip, replacement);

    /// <summary>The same with the figure's own moves; all animators of that figure share it.</summary>
    internal ControllerOverride For(Figure figure) => overridesByFigure.GetValue(figure, CreateOverride);

    /// <summary>The clip in that place, as states count them.</summary>
    internal Clip ClipAt(int place) => clips[place];

    private ControllerOverride CreateOverride(Figure figure)
    {
        var replacements = new Dictionary<string, Clip>();
        foreach (var clip in clips)
            if (StateGraph.FindSubstitute(clip.Name, Graph.Substitutes, figure.Moves) is { } own)
                replacements[clip.Name] = own;
        return new(this, replacements);
    }
}
