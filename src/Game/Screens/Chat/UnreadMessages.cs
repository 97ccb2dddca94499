using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>Where the unread messages of a list begin, and which of its cells is the divider before them.</summary>
public static class UnreadMessages
{
    public const int NONE = -1;

    /// <summary>The first message of somebody else that is newer than what the player has seen.</summary>
    /// <param name="messages">Oldest first.</param>
    /// <param name="lastSeen">A Unix timestamp in seconds; negative if nothing was seen yet, and then nothing is unread.</param>
    public static int FindFirst(IReadOnlyList<BaseMessage>? messages, double lastSeen, string? playerId)
    {
        if (messages == null || lastSeen < 0 || string.IsNullOrEmpty(playerId))
            return NONE;
        // The newest are at the end, and all before an older one have been seen.
        int first = NONE;
        for (int i = messages.Count - 1; i >= 0 && Math.Floor(UITimeUtility.ConvertToUnixTimestamp(messages[i].Timestamp)) > lastSeen; i--)
            if (!string.IsNullOrEmpty(messages[i].From) && messages[i].From != playerId)
                first = i;
        return first;
    }

    /// <summary>A divider above the first cell, or none, adds no cell.</summary>
    public static int CountCells(int messageCount, int divider) => divider > 0 ? messageCount + 1 : messageCount;

    /// <summary>The message that a cell shows: from the divider on, all have moved down by one.</summary>
    public static int GetMessageIndex(int cell, int divider) => divider > 0 && cell >= divider ? cell - 1 : cell;
}
