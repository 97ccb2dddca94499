/*
 * Holds timeline data on a scene object for callers of GetData.
 */
using Engine;

namespace Brask.Pellam.ExecutorSystem;

public sealed class TimelineExecutorBehaviour : Component, IExecutableDataProvider
{
    public TimelineExecutorData data = new();

    public ExecutableData GetData() => data;
}
