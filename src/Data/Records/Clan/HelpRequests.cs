/*
 * Looks up a help request by message id; IsOpen and Find both go through FindMessage, which gives
 * null for a null or empty id.
 */
namespace Brask.Client.Model;

/// <summary>The player's own requests for help to the clan.</summary>
internal static class HelpRequests
{
    /// <summary>
    /// A message that isn't found counts as closed, because comparing null with a time is false. At
    /// the exact expiry it is closed too.
    /// </summary>
    public static bool IsOpen(string messageId, DateTime now) => FindMessage(messageId)?.ExpiresAt > now;

    /// <summary>
    /// Null unless the request has one of the given types, so a call without types finds nothing.
    /// </summary>
    public static HelpPayload? Find(string messageId, params ReadOnlySpan<GuildFeedItemPayloadType> types) =>
        FindMessage(messageId)?.Payload is HelpPayload request && types.Contains(request.Type) ? request : null;

    private static BaseMessage? FindMessage(string messageId) => string.IsNullOrEmpty(messageId)
        ? null
        : RecordContext.Current.FindHelpMessage(messageId);
}
