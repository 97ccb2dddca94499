using System.Globalization;
using System.Text;
using ZorvSDK.Core;

namespace ZorvSDK.Sts;

/// <summary>A request, a reply or a notification: a start line, headers, a blank line and a body.</summary>
public sealed partial class StsMessage : IStsMessage, IDisposable
{
    private const string LineEnd = "\r\n";

    /// <summary>The type of the request, also in the reply that answers it.</summary>
    public StsMessageType MessageType { get; set; }

    /// <summary>Null in notifications, and in requests that expect no reply.</summary>
    public long? TransactionId { get; set; }

    // The start line of a request. Received messages keep the defaults.
    public string method { get; private init; } = "POST";
    public string protocol { get; private init; } = "";
    public string command { get; private init; } = "";
    public string version { get; private init; } = "STS/1.0";

    public string? body { get; private set; }

    /// <summary>The start line and the headers.</summary>
    public string? headers { get; private set; }

    public string? statusDescription { get; private set; }

    public StsStatusCode statusCode { get; private set; }

    /// <summary>The number of a partial reply.</summary>
    public int transactionPhase { get; private set; }

    public int bodyLength { get; private set; }

    /// <summary>No further reply to the request will come.</summary>
    public bool isCompleted { get; private set; }

    /// <param name="protocol">Letters only, as <paramref name="command"/>: they become a part of the start line.</param>
    public static StsMessage Build(
        string protocol, string command, long? transactionId, string? body, StsMessageType messageType = StsMessageType.None)
    {
        if (!$"{protocol}{command}".All(char.IsAsciiLetter))
            throw new ArgumentException($"'{protocol}/{command}' has other characters than letters");

        var message = new StsMessage
        {
            protocol = protocol,
            command = command,
            TransactionId = transactionId,
            body = body,
            MessageType = messageType,
        };
        message.SetHeader(body);
        return message;
    }

    public static StsMessage Build(StsMessage message) =>
        Build(message.protocol, message.command, message.TransactionId, message.body, message.MessageType);

    /// <summary>A failure of this side or of the login, in the form of a message. <see cref="Error.FromMessage"/> reads it.</summary>
    /// <param name="messageType">Null keeps the type of the request.</param>
    public static StsMessage BuildForError(
        StsMessage requestMessage, int errorCode, string? errorMessage, StsMessageType? messageType = null)
    {
        var message = Build(requestMessage);
        if (errorMessage != null)
            message.body = StsMessageBodyFactory.ForError(errorCode, errorMessage);
        message.MessageType = messageType ?? message.MessageType;
        return message;
    }

    public void SetHeader(string? body)
    {
        headers += $"{method} /{protocol}/{command} {version}{LineEnd}";
        if (TransactionId is { } id)
            headers += string.Create(CultureInfo.InvariantCulture, $"s:{id}{LineEnd}");
        headers += string.Create(CultureInfo.InvariantCulture, $"l:{Encoding.UTF8.GetByteCount(body ?? "")}{LineEnd}");
    }

    public string ToSerialize() => headers + LineEnd + body;

    /// <summary>Does nothing.</summary>
    public void LoadHeader(string requestUri)
    {
    }

    /// <summary>Does nothing.</summary>
    public void Dispose()
    {
    }
}
