using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>Why a request failed. The server sends it, or the client makes it when the transport fails.</summary>
public sealed class ResponseError
{
    /// <summary>The server could not save. Nothing was changed.</summary>
    public const string DISK_FULL = "ID_ERROR_DISK_FULL";

    /// <summary>The server has too much to do. Nothing was changed.</summary>
    public const string TRY_LATER = "ID_ERROR_TRY_LATER";

    private const string UNREADABLE = "ID_ERROR_PARSING_RESPONSE";

    private const int MAX_MESSAGE_LENGTH = 300;

    public const int DEFAULT_DELAY_RETRY_SECONDS = 5;

    public ResponseError()
    {
    }

    public ResponseError(string message) => this.message = message;

    /// <summary>A text id, or the server's own words, of which a player reads one short paragraph.</summary>
    public string message
    {
        get;
        set => field = Shorten(value ?? "");
    } = "";

    /// <summary>0 for failures that the client found.</summary>
    public int statusCode { get; set; }

    /// <summary>The server won't do what was asked, however often it is asked again.</summary>
    [JsonIgnore] public bool IsRefusal => statusCode is 400 or ClientErrorCodes.FORBIDDEN or 404 or ClientErrorCodes.CONFLICT;

    public bool retriable { get; set; }

    /// <summary>The server was not reached, or its answer was lost or unreadable. It may have done what was asked.</summary>
    [JsonIgnore] public bool IsConnectionLost => retriable && (fatal || message == UNREADABLE);

    /// <summary>The player gets an alert, and the game restarts.</summary>
    public bool fatal { get; set; }

    /// <summary>The wait before a resend is this times the number of attempts made.</summary>
    public int retryDelaySeconds { get; set; } = DEFAULT_DELAY_RETRY_SECONDS;

    /// <summary>The player gets no popup.</summary>
    public bool silent { get; set; }

    /// <summary>The answer is dropped: no retry, no middleware, no callback.</summary>
    public bool ignore { get; set; }

    public static ResponseError ParsingError() => new(UNREADABLE) { retriable = true };

    public static ResponseError TimedOut() => new("ID_ERROR_CANNOT_CONNECT") { retriable = true, fatal = true };

    public static ResponseError NoConnection() => new("ID_ERROR_CONNECTION_NOT_AVAIL") { retriable = true, fatal = true };

    public static ResponseError SilentSocketIOError() => new("ID_ERROR_CONNECTION_NOT_AVAIL") { retriable = true, silent = true };

    public static ResponseError ServerUnavailable(int status) =>
        new("ID_ERROR_SERVER_UNAVAIL") { statusCode = status, retriable = true, fatal = true };

    public static ResponseError Aborted() => new("ID_ERROR_ABORTED") { silent = true };

    public override string ToString() => JsonConvert.SerializeObject(this);

    private static string Shorten(string text) =>
        (text.Length <= MAX_MESSAGE_LENGTH ? text : text[..MAX_MESSAGE_LENGTH] + "…").ReplaceLineEndings(" ");
}
