/*
 * Keeps the active responses in a flat list and in a map from event uid to responses. LoadData
 * empties both, refills them from the subclass's LoadResponses and calls the two callbacks around
 * that work, so lookups find nothing before the first load.
 */
namespace Brask.Pellam.FirstResponder;

/// <summary>Indexes the active responses by event.</summary>
public abstract class DataLoaderBase : IDataLoadable
{
    private readonly Dictionary<int, List<ResponseData>> dataByEventIdMap = [];
    private readonly List<ResponseData> dataList = [];

    public Action? OnDataLoadStart { get; set; }

    public Action<int>? OnDataLoadEnd { get; set; }

    public int LoadedAssetCount => dataList.Count;

    public void LoadData()
    {
        OnDataLoadStart?.Invoke();
        dataByEventIdMap.Clear();
        dataList.Clear();
        foreach (var response in LoadResponses().Where(static response => response.isActive))
            AddData(response);
        OnDataLoadEnd?.Invoke(dataList.Count);
    }

    /// <summary>
    /// Returns the stored list itself, not a copy, so a caller must not sort or change it.
    /// </summary>
    public List<ResponseData>? GetByEventId(int uid) => dataByEventIdMap.GetValueOrDefault(uid);

    public List<ResponseData> GetAll() => dataList;

    protected abstract IEnumerable<ResponseData> LoadResponses();

    private void AddData(ResponseData response)
    {
        // TryAdd keeps an existing list, so two responses with uid 7 end up together in one list,
        // in load order.
        dataByEventIdMap.TryAdd(response.Uid, []);
        dataByEventIdMap[response.Uid].Add(response);
        dataList.Add(response);
    }
}
