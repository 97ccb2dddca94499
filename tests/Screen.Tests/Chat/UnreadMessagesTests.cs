using Brask.ChatClient;
using Brask.Client.Model;
using Brask.Sarvik.UI;

namespace Brask.Tests.Chat;

public sealed class UnreadMessagesTests
{
    // Each sender stands for a message that is as many seconds old as there are messages before it: "m" is the player himself.
    [Theory]
    [InlineData("abab", -1, -1, 4, 3)]
    [InlineData("abab", 10, -1, 4, 3)]
    [InlineData("abab", 0, 1, 5, 2)]
    [InlineData("abab", 2, 3, 5, 2)]
    [InlineData("abma", 1, 3, 5, 2)]
    [InlineData("abmm", 1, -1, 4, 3)]
    public void The_divider_stands_before_the_first_unread_message_of_somebody_else(
        string senders, double lastSeen, int first, int cells, int messageOfLastButOneCell)
    {
        var messages = senders.Select((sender, second) => new BaseMessage(new ChatMessage("", $"{sender}", new TextPayload())
        {
            Timestamp = DateTime.UnixEpoch.AddSeconds(second),
        })).ToList();

        Assert.Equal(first, UnreadMessages.FindFirst(messages, lastSeen, "m"));
        Assert.Equal(cells, UnreadMessages.CountCells(senders.Length, first));
        Assert.Equal(messageOfLastButOneCell, UnreadMessages.GetMessageIndex(3, first));
    }
}
