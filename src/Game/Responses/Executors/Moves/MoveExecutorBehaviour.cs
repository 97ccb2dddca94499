/*
 * Holds move data on a scene object for callers of GetData.
 */
using Engine;

namespace Brask.Pellam.ExecutorSystem;

public sealed class MoveExecutorBehaviour : Component, IExecutableDataProvider
{
    public MoveExecutorData data = new();

    public ExecutableData GetData() => data;
}
