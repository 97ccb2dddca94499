/*
 * Supplies the move data that a clip hands to the executor.
 */
namespace Brask.Pellam.ExecutorSystem;

public sealed class MoveExecutorClipBehaviour : ExecutorClipBehaviour
{
    public MoveExecutorData data = new();

    public override ExecutableData GetData() => data;
}
