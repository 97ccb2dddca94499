namespace Brask;

/// <summary>What the mesh batcher did, for the level tool to show.</summary>
public static class MeshBatcherLog
{
    public static List<MeshBatcherLogItem> meshBatcherLog { get; } = [];

    public static void Log(string s, string id = "") => meshBatcherLog.Add(new(s, id));

    public static void Clear() => meshBatcherLog.Clear();

    public sealed record MeshBatcherLogItem(string logInfo, string id);
}
