namespace Engine;

/// <summary>The part of a controller that its overrides share: everything but the clips.</summary>
internal sealed class StateGraph
{
    private readonly Dictionary<int, int> stateByHash = [];
    private readonly Dictionary<int, int> parameterByHash = [];

    public StateGraph(
        AnimationParameter[] parameters, AnimationState[] states, Transition[] fromAnywhere, AnimationOverlay[] overlays,
        Dictionary<string, ClipEvent> calls, Dictionary<string, string> substitutes)
    {
        Parameters = parameters;
        States = states;
        AnyStateTransitions = fromAnywhere;
        Overlays = overlays;
        Calls = calls;
        Substitutes = substitutes;
        for (int i = 0; i < states.Length; i++)
            stateByHash.Add(states[i].Hash, i);
        for (int i = 0; i < parameters.Length; i++)
            parameterByHash.Add(Animator.Hash(parameters[i].Name), i);
    }

    public AnimationParameter[] Parameters { get; }

    /// <summary>The first is the default state.</summary>
    public AnimationState[] States { get; }

    public Transition[] AnyStateTransitions { get; }

    public AnimationOverlay[] Overlays { get; }

    /// <summary>Maps clip event names to handler calls.</summary>
    public Dictionary<string, ClipEvent> Calls { get; }

    /// <summary>Maps a clip name to the clip that figures without it play instead.</summary>
    public Dictionary<string, string> Substitutes { get; }

    /// <summary>Finds the named clip, or else the first available clip in its chain of substitutes.</summary>
    public static Clip? FindSubstitute(string name, Dictionary<string, string> substitutes, IReadOnlyDictionary<string, Clip> clips)
    {
        string? at = name;
        for (int steps = 0; steps <= substitutes.Count && at is not null; steps++)
        {
            if (clips.TryGetValue(at, out var clip))
                return clip;
            at = substitutes.GetValueOrDefault(at);
        }
        return null;
    }

    public AnimationState? FindState(int hash) => stateByHash.TryGetValue(hash, out int index) ? States[index] : null;

    /// <summary>The parameter's index, or -1.</summary>
    public int FindParameter(int hash) => parameterByHash.GetValueOrDefault(hash, -1);
}
