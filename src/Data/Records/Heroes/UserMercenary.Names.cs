using Newtonsoft.Json;

namespace Brask.Client.Model;

// Custom hero names.
public sealed partial class UserMercenary
{
    private string? nameBefore;

    /// <summary>Empty while the hero has its own name.</summary>
    [JsonProperty("name")] public string CustomName { get; set; } = "";

    public string LocalizedCustomName =>
        !string.IsNullOrEmpty(CustomName) ? CustomName : RecordContext.Current.Localize(GetGameData()?.LocalizationName ?? "");

    public void Rename(string name)
    {
        nameBefore = CustomName;
        CustomName = name;
        HasChanged = true;
    }

    /// <summary>The server refused the name.</summary>
    public void UndoRename()
    {
        CustomName = nameBefore ?? CustomName;
        nameBefore = null;
        HasChanged = false;
    }
}
