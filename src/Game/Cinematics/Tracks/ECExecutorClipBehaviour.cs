/*
 * Supplies the effect data that a clip hands to the executor.
 */
namespace Brask.Pellam.ExecutorSystem;

public sealed class ECExecutorClipBehaviour : ExecutorClipBehaviour
{
    public ECExecutorData data = new();

    public override ExecutableData GetData() => data;
}
