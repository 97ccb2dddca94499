/*
 * Stores transform data as an asset, told apart by the suffix TR.
 */
namespace Brask.Pellam.ExecutorSystem;

public sealed class TransformExecutorAsset : ExecutableDataAsset
{
    public TransformExecutorData data = new();

    public override string GetAssetSuffix() => "TR";

    public override ExecutableData GetData() => data;
}
