namespace Brask.Pellam.ExecutorSystem;

/// <summary>The stored form of one action.</summary>
public abstract class ExecutableDataAsset : IExecutableDataProvider
{
    public string name = "";

    /// <returns>Null when the type is no such asset.</returns>
    public static ExecutableDataAsset? Create(Type type) =>
        type.IsSubclassOf(typeof(ExecutableDataAsset)) ? (ExecutableDataAsset?)Activator.CreateInstance(type) : null;

    public abstract string GetAssetSuffix();

    public abstract ExecutableData GetData();
}
