using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Tests.GameData;

/// <summary>Reads pieces of game data as the game does.</summary>
internal static class Json
{
    static Json() => JsonConfig.Initialize();

    public static T Read<T>(string text) => JsonConvert.DeserializeObject<T>(text)!;

    /// <summary>A table whose records have the key "id".</summary>
    public static T Table<T>(string items, string pk = "id") => Read<T>($$"""{"pk":"{{pk}}","items":[{{items}}]}""");
}
