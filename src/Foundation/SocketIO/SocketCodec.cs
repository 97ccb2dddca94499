using System.Globalization;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.SocketIO;

/// <summary>Converts between <see cref="SocketFrame"/> and the text of a WebSocket message. Binary attachments are not supported.</summary>
public static class SocketCodec
{
    /// <summary>Path and query that follow the server's base address.</summary>
    public const string PathAndQuery = "/socket.io/?EIO=4&transport=websocket";

    /// <summary>Indexed by <see cref="FrameKind"/>.</summary>
    private static readonly string[] prefixes = ["0", "1", "2", "3", "40", "41", "42", "43", "44"];

    public static string Encode(SocketFrame frame)
    {
        var text = new StringBuilder(prefixes[(int)frame.Kind]);
        if (frame.Namespace != SocketFrame.DefaultNamespace)
            text.Append(frame.Namespace).Append(',');
        text.Append(frame.AckId?.ToString(CultureInfo.InvariantCulture));
        using (var writer = new JsonTextWriter(new StringWriter(text, CultureInfo.InvariantCulture)))
            frame.Data?.WriteTo(writer);
        return text.ToString();
    }

    /// <param name="readJson">Reads the frame's data, if not as any JSON. It fails with a <see cref="JsonException"/>.</param>
    /// <exception cref="FormatException">The text is not a frame. The message never quotes it, since frames carry tokens.</exception>
    public static SocketFrame Decode(string text, Func<string, JToken>? readJson = null)
    {
        int kindIndex = Array.FindIndex(prefixes, prefix => text.StartsWith(prefix, StringComparison.Ordinal));
        if (kindIndex < 0)
            throw new FormatException("The socket frame has an unknown packet type.");
        var kind = (FrameKind)kindIndex;
        if (kind is FrameKind.Close or FrameKind.Ping or FrameKind.Pong)
            return new(kind);

        int position = prefixes[kindIndex].Length;
        var frame = new SocketFrame(kind, ReadNamespace(text, ref position), ReadAckId(text, ref position), ReadData(text[position..], readJson ?? ReadJson));
        return IsComplete(frame) ? frame : throw new FormatException($"The socket frame of kind {kind} is incomplete.");
    }

    /// <summary>Reads only the kind, namespace and acknowledgement id, so that a damaged frame can still be answered.</summary>
    public static SocketFrame? DecodeHead(string text)
    {
        int dataStart = text.AsSpan().IndexOfAny('[', '{');
        try
        {
            return Decode((dataStart < 0 ? text : text[..dataStart]) + "[\"\"]") with { Data = null };
        }
        catch (FormatException)
        {
            return null;
        }
    }

    private static bool IsComplete(SocketFrame frame) => frame.Kind switch
    {
        FrameKind.Open => frame.Data is JObject,
        FrameKind.Event => frame.Data is JArray and [{ Type: JTokenType.String }, ..],
        FrameKind.Ack => frame is { AckId: not null, Data: JArray },
        _ => true,
    };

    private static string ReadNamespace(string text, ref int position)
    {
        if (position == text.Length || text[position] != '/')
            return SocketFrame.DefaultNamespace;
        int start = position;
        int comma = text.IndexOf(',', start);
        position = comma < 0 ? text.Length : comma + 1;
        return comma < 0 ? text[start..] : text[start..comma];
    }

    private static int? ReadAckId(string text, ref int position)
    {
        int start = position;
        while (position < text.Length && char.IsAsciiDigit(text[position]))
            position++;
        if (position == start)
            return null;
        return int.TryParse(text.AsSpan(start..position), CultureInfo.InvariantCulture, out int id)
            ? id
            : throw new FormatException("The socket frame's acknowledgement id is too large.");
    }

    private static JToken? ReadData(string json, Func<string, JToken> readJson)
    {
        try
        {
            return json == "" ? null : readJson(json);
        }
        catch (JsonException)
        {
            throw new FormatException("The socket frame's data is not JSON.");
        }
    }

    private static JToken ReadJson(string json)
    {
        // Texts that look like dates must stay texts.
        using var reader = new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None };
        var data = JToken.Load(reader);
        return reader.Read() ? throw new JsonReaderException() : data;
    }
}
