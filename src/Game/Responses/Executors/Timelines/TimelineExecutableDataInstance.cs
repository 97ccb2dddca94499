/*
 * A request whose flag TimelineExecutor passes on as keepsLastCamera; other requests count as
 * false.
 */
namespace Brask.Pellam.ExecutorSystem;

public sealed class TimelineExecutableDataInstance : ExecutableDataInstance
{
    public bool IsLastCameraPrioritized;
}
