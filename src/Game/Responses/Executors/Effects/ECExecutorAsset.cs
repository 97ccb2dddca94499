/*
 * Stores an effect action as an asset. Create wraps a bare effect name and leaves the rest at its
 * defaults, so that action plays once on the target agent.
 */
namespace Brask.Pellam.ExecutorSystem;

public sealed class ECExecutorAsset : ExecutableDataAsset
{
    public ECExecutorData data = new();

    public static ECExecutorAsset Create(string ecId) => new() { data = { ecName = ecId } };

    public override string GetAssetSuffix() => "EC";

    public override ExecutableData GetData() => data;

    public override string ToString() => $"[ECExecutorData ecName={data.ecName}]";
}
