using System.Text.Json;

namespace Engine;

/// <summary>Maps each figure name of a library to its moves files.</summary>
internal sealed record MoveCast(Dictionary<string, string[]> Files)
{
    public static MoveCast Read(AssetFile file) => new(JsonSerializer.Deserialize<Dictionary<string, string[]>>(file.ReadText())!);
}
