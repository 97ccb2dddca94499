using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Sarvik.Packer;

/// <summary>Reads authored JSON, reporting errors with their position.</summary>
internal static class SourceFile
{
    /// <summary>In the same order everywhere, so that equal sources give equal documents.</summary>
    public static IEnumerable<string> List(string folder) => Directory.Exists(folder)
        ? Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        : [];

    public static JObject Read(string file)
    {
        try
        {
            using var reader = new JsonTextReader(new StreamReader(file)) { DateParseHandling = DateParseHandling.None };
            return JObject.Load(reader, new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error });
        }
        catch (JsonException failure)
        {
            throw new FormatException($"{file}: {failure.Message}", failure);
        }
    }
}
