namespace Engine;

// Its step functions. They end with its object's activity, not with its own switch.
public abstract partial class Component
{
    /// <summary>Starts a step function; its first stretch runs inside the call. On an inactive object it does not start.</summary>
    public StepHandle Run(IEnumerator<Wait> steps, string? name = null) => StepFunctions.Run(this, steps, name);

    /// <summary>Calls the action once, so many seconds from now.</summary>
    public StepHandle Later(float seconds, Action action)
    {
        return Run(WaitAndCall());

        IEnumerator<Wait> WaitAndCall()
        {
            yield return Wait.Seconds(seconds);
            action();
        }
    }

    public void Stop(StepHandle handle) => handle.Stop();

    /// <summary>Stops those that were started under that name.</summary>
    public void StopSteps(string name) => Object.StopSteps(this, name);

    public void StopAllSteps() => Object.StopSteps(this, null);
}
