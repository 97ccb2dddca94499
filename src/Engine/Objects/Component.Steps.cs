namespace Engine;

// Its step functions. They end with its object's activity, not with its own switch.
public abstract partial class Component
{
    private List<StepHandle>? steps;

    internal List<StepHandle> OwnSteps => steps ??= [];

    internal bool CanRunSteps => !condemned && Object.ActiveInTree;

    /// <summary>Starts a step function; its first stretch runs inside the call.</summary>
    public StepHandle Run(IEnumerator<Wait> steps, string? name = null) => StepFunctions.Run(this, steps, name);

    /// <summary>Calls the action once, so many seconds from now.</summary>
    public StepHandle Later(float seconds, Action action)
    {
        return Run(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(seconds);
            action();
        }
    }

    public void Stop(StepHandle handle) => handle.Stop(Ending.Stopped);

    /// <summary>Stops those that were started under that name.</summary>
    public void StopSteps(string name) => EndSteps(Ending.Stopped, name);

    public void StopAllSteps() => EndSteps(Ending.Stopped);

    internal void CollectSteps(List<StepHandle> into)
    {
        if (steps is not null)
            into.AddRange(steps);
    }

    private void EndSteps(Ending ending, string? name = null)
    {
        if (steps is null or { Count: 0 })
            return;
        var stopped = ListPool<StepHandle>.Take();
        foreach (var handle in steps)
            if (name is null || handle.Name == name)
                stopped.Add(handle);
        StepFunctions.EndAll(stopped, ending);
        ListPool<StepHandle>.Give(stopped);
    }
}
