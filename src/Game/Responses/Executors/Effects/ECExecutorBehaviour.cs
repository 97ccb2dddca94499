/*
 * Lets a scene object supply an effect action, handing out its own data instance.
 */
using Engine;

namespace Brask.Pellam.ExecutorSystem;

public sealed class ECExecutorBehaviour : Component, IExecutableDataProvider
{
    public ECExecutorData data = new();

    public ExecutableData GetData() => data;
}
