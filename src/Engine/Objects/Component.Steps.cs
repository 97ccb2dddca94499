namespace Engine;

// Step functions (coroutines). They end when the object is deactivated, but not when the component is disabled.
public abstract partial class Component
{
    /// <summary>Starts a step function (a coroutine) and runs it to its first yield. Does nothing on an inactive object.</summary>
    public StepHandle Run(IEnumerator<Wait> steps, string? name = null) => StepFunctions.Run(this, steps, name);

    /// <summary>Calls the action once, after a delay.</summary>
    public StepHandle Later(float seconds, Action action)
    {
        return Run(WaitAndCall());

        IEnumerator<Wait> WaitAndCall()
        {
            yield return Wait.Seconds(seconds);
            action();
        }
    }

    /// <summary>Stops the step functions started with that name.</summary>
    public void StopSteps(string name) => Object.StopSteps(this, name);

    public void StopAllSteps() => Object.StopSteps(this, null);
}
