namespace Engine;

/// <summary>What the overrides of a controller share: everything but the clips.</summary>
internal sealed class StateGraph
{
    private readonly Dictionary<int, int> stateByHash = [];
    private readonly Dictionary<int, int> parameterByHash = [];

    public StateGraph(AnimationParameter[] parameters, AnimationState[] states, Transition[] fromAnywhere, Dictionary<string, ClipEvent> calls)
    {
        (Parameters, States, FromAnywhere, Calls) = (parameters, states, fromAnywhere, calls);
        for (int i = 0; i < states.Length; i++)
            stateByHash.Add(states[i].Hash, i);
        for (int i = 0; i < parameters.Length; i++)
            parameterByHash.Add(Animator.Hash(parameters[i].Name), i);
    }

    public AnimationParameter[] Parameters { get; }

    /// <summary>The first is where animators begin.</summary>
    public AnimationState[] States { get; }

    public Transition[] FromAnywhere { get; }

    /// <summary>What the events of its clips call, by the clip's word for them.</summary>
    public Dictionary<string, ClipEvent> Calls { get; }

    public AnimationState? FindState(int hash) => stateByHash.TryGetValue(hash, out int place) ? States[place] : null;

    /// <summary>The parameter's place; −1 if there is none of that name.</summary>
    public int FindParameter(int hash) => parameterByHash.GetValueOrDefault(hash, -1);
}
