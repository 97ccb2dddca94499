namespace Brask.Pellam.ExecutorSystem;

public sealed class FXExecutorDataInstance : ExecutableDataInstance
{
    /// <summary>The local time, in seconds, of the timeline clip that made the request.</summary>
    public float time;
}
