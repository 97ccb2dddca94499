namespace Brask.Pellam.FirstResponder;

/// <summary>Picks and orders the responses to an event.</summary>
public sealed class Resolver(IDataLoadable database, IResolvable resolvable)
{
    private readonly List<ResponseData> runnables = [];

    /// <summary>Called with the number of candidates.</summary>
    public Action<int>? OnResolveStart { get; set; }

    /// <summary>Called with the number of responses to run.</summary>
    public Action<int>? OnResolveEnd { get; set; }

    /// <returns>Null when the event has no responses at all. The list is reused by the next call.</returns>
    public List<ResponseData>? Resolve(EventInput input)
    {
        if (database.GetByEventId(input.id) is not { } candidates)
            return null;
        OnResolveStart?.Invoke(candidates.Count);
        var passing = resolvable.Resolve(input, candidates);
        passing.Sort(static (a, b) => b.order.CompareTo(a.order));

        runnables.Clear();
        bool hasExclusive = false;
        foreach (var response in passing)
        {
            if (!(response.isExclusive && hasExclusive))
                runnables.Add(response);
            hasExclusive |= response.isExclusive;
        }
        OnResolveEnd?.Invoke(runnables.Count);
        return runnables;
    }
}
