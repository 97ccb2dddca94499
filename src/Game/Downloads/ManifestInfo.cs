using Newtonsoft.Json;

namespace Brask;

/// <summary>The downloadable files of one build, as the content network lists them.</summary>
public sealed partial class ManifestInfo
{
    /// <summary>Required: a manifest read as empty would delete every stored file.</summary>
    [JsonProperty("asset_list", Required = Required.Always)] public List<ManifestAsset> assetList = [];

    /// <returns>Null if the text is no manifest, or names a file that can't be kept in the content folder.</returns>
    public static ManifestInfo? Parse(string json)
    {
        try
        {
            var manifest = JsonConvert.DeserializeObject<ManifestInfo>(json);
            return manifest?.assetList.TrueForAll(asset => asset is { IsSafe: true }) == true ? manifest : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
