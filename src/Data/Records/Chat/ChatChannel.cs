namespace Brask.ChatClient;

/// <param name="FullChannelId">Prefix, type and short id: "vimo-global-1".</param>
/// <param name="ShortId">The channel's number, or the clan's id.</param>
public sealed record ChatChannel(ChatType ChatType, string FullChannelId, string ShortId)
{
    public static string GetId(string prefix, ChatType type, string shortId) => $"{prefix}-{type.ToString().ToLowerInvariant()}-{shortId}";

    /// <returns>Null unless the id begins with this prefix and type.</returns>
    public static ChatChannel? Parse(string prefix, ChatType type, string fullId) =>
        GetId(prefix, type, "") is var start && fullId.StartsWith(start, StringComparison.Ordinal) ? new(type, fullId, fullId[start.Length..]) : null;
}
