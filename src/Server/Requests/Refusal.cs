using System.Diagnostics.CodeAnalysis;

namespace Brask.Server;

/// <summary>Ends a request with an error for the client. Nothing that the request changed is saved.</summary>
/// <param name="textId">What the player reads.</param>
public sealed class Refusal(string textId, int statusCode = ClientErrorCodes.CONFLICT) : Exception(textId)
{
    public const int BadRequestCode = 400;
    public const int NotSignedInCode = 401;
    public const int NotFoundCode = 404;
    public const int TooLargeCode = 413;
    public const int TryLaterCode = 429;

    /// <summary>The client shows its fatal alert and restarts.</summary>
    public bool Fatal { get; init; }

    /// <summary>When the client sends the same request once more by itself.</summary>
    public TimeSpan? RetryAfter { get; private init; }

    /// <summary>For what the game itself never sends: a missing member, a wrong type, a negative amount.</summary>
    public static Refusal BadRequest() => new("ID_ERROR_BAD_REQUEST", BadRequestCode);

    /// <summary>For an id that doesn't exist or isn't the player's.</summary>
    public static Refusal NotFound() => new("ID_ERROR_NOT_FOUND", NotFoundCode);

    /// <summary>For what is locked, already claimed, or beyond the player's rights.</summary>
    public static Refusal NotAllowed() => new("ID_ERROR_NOT_ALLOWED", ClientErrorCodes.FORBIDDEN);

    internal static Refusal TooLarge() => new("ID_ERROR_REQUEST_TOO_LARGE", TooLargeCode);

    /// <summary>For what would be allowed a little later. The player hears of it only when some more attempts have failed.</summary>
    internal static Refusal TryLater(TimeSpan wait) => new(ResponseError.TRY_LATER, TryLaterCode) { RetryAfter = wait };

    public static void Unless([DoesNotReturnIf(false)] bool condition, string textId = "ID_ERROR_NOT_ALLOWED")
    {
        if (!condition)
            throw new Refusal(textId);
    }

    internal ResponseError ToError() => new(Message)
    {
        statusCode = statusCode,
        fatal = Fatal,
        retriable = RetryAfter != null,
        retryDelaySeconds = (int)Math.Ceiling(RetryAfter?.TotalSeconds ?? ResponseError.DEFAULT_DELAY_RETRY_SECONDS),
    };
}
