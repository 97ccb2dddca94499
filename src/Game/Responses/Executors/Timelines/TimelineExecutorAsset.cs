/*
 * Stores timeline data as an asset, told apart by the suffix TL.
 */
namespace Brask.Pellam.ExecutorSystem;

public sealed class TimelineExecutorAsset : ExecutableDataAsset
{
    public TimelineExecutorData data = new();

    public override string GetAssetSuffix() => "TL";

    public override ExecutableData GetData() => data;
}
