namespace Brask.Pellam.FirstResponder;

/// <summary>Supplies the first responder with its responses.</summary>
public interface IDataLoadable
{
    Action? OnDataLoadStart { get; set; }

    /// <summary>Called with the number of responses loaded.</summary>
    Action<int>? OnDataLoadEnd { get; set; }

    void LoadData();

    /// <returns>Null when the event has no responses.</returns>
    List<ResponseData>? GetByEventId(int uid);

    List<ResponseData> GetAll();
}
