using Newtonsoft.Json;

namespace Brask.Client.Model;

// Custom hero names.
public sealed partial class UserMercenary
{
    private (string Name, bool HasChanged)? beforeRename;

    /// <summary>Empty while the hero has its own name.</summary>
    [JsonProperty("name")] public string CustomName { get; set; } = "";

    public string LocalizedCustomName =>
        !string.IsNullOrEmpty(CustomName) ? CustomName : RecordContext.Current.Localize(GetGameData()?.LocalizationName ?? "");

    public void Rename(string name)
    {
        beforeRename = (CustomName, HasChanged);
        CustomName = name;
        HasChanged = true;
    }

    /// <summary>The server refused the name. Other changes still wait to be sent.</summary>
    public void UndoRename()
    {
        if (beforeRename is { } before)
            (CustomName, HasChanged) = before;
        beforeRename = null;
    }
}
