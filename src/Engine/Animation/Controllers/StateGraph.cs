namespace Engine;

/// <summary>What the overrides of a controller share: everything but the clips.</summary>
internal sealed class StateGraph
{
    private readonly Dictionary<int, int> stateByHash = [];
    private readonly Dictionary<int, int> parameterByHash = [];

    public StateGraph(
        AnimationParameter[] parameters, AnimationState[] states, Transition[] fromAnywhere,
        Dictionary<string, ClipEvent> calls, Dictionary<string, string> substitutes)
    {
        (Parameters, States, AnyStateTransitions, Calls, Substitutes) = (parameters, states, fromAnywhere, calls, substitutes);
        for (int i = 0; i < states.Length; i++)
            stateByHash.Add(states[i].Hash, i);
        for (int i = 0; i < parameters.Length; i++)
            parameterByHash.Add(Animator.Hash(parameters[i].Name), i);
    }

    public AnimationParameter[] Parameters { get; }

    /// <summary>The first is where animators begin.</summary>
    public AnimationState[] States { get; }

    public Transition[] AnyStateTransitions { get; }

    /// <summary>What the events of its clips call, by the clip's word for them.</summary>
    public Dictionary<string, ClipEvent> Calls { get; }

    /// <summary>By the name of a clip, that of another one for figures that lack it.</summary>
    public Dictionary<string, string> Substitutes { get; }

    /// <summary>What plays for that name: the clip itself, else the nearest of its substitutes.</summary>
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

    public AnimationState? FindState(int hash) => stateByHash.TryGetValue(hash, out int place) ? States[place] : null;

    /// <summary>The parameter's place; −1 if there is none of that name.</summary>
    public int FindParameter(int hash) => parameterByHash.GetValueOrDefault(hash, -1);
}
