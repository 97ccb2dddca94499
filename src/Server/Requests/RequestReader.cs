using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>
/// Reads the JSON of a request. A battle's replay in it stays text, a <see cref="JRaw"/>: as a tree of tokens it would take
/// fifty times its length.
/// </summary>
internal sealed class RequestReader(string json, int maxTokens) : JsonTextReader(new StringReader(json))
{
    /// <summary>More than the longest request without a replay can have.</summary>
    private const int MaxTokens = 1 << 16;

    /// <summary>Of a client who isn't known yet: far more than a sign-in has. Others who sign in wait while it is read.</summary>
    private const int MaxTokensOfUnknown = 1 << 13;

    private int tokenCount;
    private bool isInReplay;

    /// <exception cref="JsonException">It is no JSON, or has too many members.</exception>
    public static JToken ReadTree(string json, bool isSignedIn = true)
    {
        using var reader = new RequestReader(json, isSignedIn ? MaxTokens : MaxTokensOfUnknown) { DateParseHandling = DateParseHandling.None };
        using var tree = new JTokenWriter();
        tree.WriteToken(reader);
        return tree.Token ?? throw new JsonReaderException("The text is empty.");
    }

    public override bool Read()
    {
        bool beginsReplay = !isInReplay && TokenType == JsonToken.PropertyName && Value is "replayData" or "replay";
        if (!base.Read())
            return false;
        if (beginsReplay && TokenType != JsonToken.Null)
            ReadReplay();
        if (!isInReplay && ++tokenCount > maxTokens)
            throw new JsonReaderException("The request has too many members.");
        return true;
    }

    private void ReadReplay()
    {
        if (TokenType != JsonToken.StartObject)
            throw new JsonReaderException("A replay is an object.");
        isInReplay = true;
        var replay = JRaw.Create(this);
        isInReplay = false;
        SetToken(JsonToken.Raw, replay.Value);
    }
}
