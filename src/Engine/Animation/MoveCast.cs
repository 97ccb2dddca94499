using System.Text.Json;

namespace Engine;

/// <summary>Which moves files each figure of a library has, by its name.</summary>
internal sealed record MoveCast(Dictionary<string, string[]> Files)
{
    public static MoveCast Read(AssetFile file) => new(JsonSerializer.Deserialize<Dictionary<string, string[]>>(file.ReadText())!);
}
