/*
 * Turns the text of a received message into a StsMessage, telling replies from notifications by
 * their start line. The public Load splits and checks one whole message, then calls the internal
 * overload; StsMessageDispatcher calls that overload directly, because it has already cut the
 * bytes by length. A reply takes its type from the pending request with the same transaction id, a
 * notification from the table of addresses. The request table is only read here, and the
 * dispatcher removes an entry after the last reply. Malformed input surfaces as FormatException.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace ZorvSDK.Sts;

// Reading received messages.
public sealed partial class StsMessage
{
    private static readonly Dictionary<string, StsMessageType> NotificationTypes = new()
    {
        [StsNotificationUri.OnUserInfo] = StsMessageType.NotificationUserInfo,
        [StsNotificationUri.OnChannelInfo] = StsMessageType.NotificationChannelInfo,
        [StsNotificationUri.OnTalk] = StsMessageType.NotificationTalk,
        [StsNotificationUri.OnWhisper] = StsMessageType.NotificationWhisper,
        [StsNotificationUri.OnInvited] = StsMessageType.NotificationInvited,
        [StsNotificationUri.OnPresenceUserInfo] = StsMessageType.NotificationPresenceUserInfo,
        [StsNotificationUri.OnPresenceNoticeMessage] = StsMessageType.NotificationPresenceNoticeMessage,
        [StsNotificationUri.OnGeneralWhisper] = StsMessageType.NotificationGeneralWhisper,
        [StsNotificationUri.OnAnnounce] = StsMessageType.NotificationAnnounceMessage,
    };

    /// <param name="receiveData">One whole message.</param>
    /// <param name="requestedQueue">The types of the requests that wait for a reply.</param>
    /// <exception cref="FormatException">The message is incomplete, or answers nothing that was asked.</exception>
    public static StsMessage Load(string receiveData, IReadOnlyDictionary<long, StsMessageType> requestedQueue)
    {
        // Only the first blank line ends the headers: a body may have some of its own.
        if (receiveData.Split(LineEnd + LineEnd, 2) is not [var headers, var body])
            throw new FormatException("The headers don't end");

        // The header counts UTF-8 bytes, not characters: a body of the single letter é has a
        // string length of 1 but needs "l:2".
        return Encoding.UTF8.GetByteCount(body) == FindBodyLength(headers)
            ? Load(headers, body, requestedQueue)
            : throw new FormatException("The body has another length than its header says");
    }

    /// <summary>
    /// When neither start line matches, the message keeps type None. A notification's TransactionId
    /// stays null even if its headers hold an "s:" line, since only LoadReply reads that.
    /// </summary>
    internal static StsMessage Load(string headers, string body, IReadOnlyDictionary<long, StsMessageType> requestedQueue)
    {
        var message = new StsMessage { headers = headers, body = body, bodyLength = FindBodyLength(headers) };
        if (Find(headers, StsPattern.ReplyUri) is { } status)
            message.LoadReply(status, requestedQueue);
        else if (Find(headers, StsPattern.RequestUri) is { } uri)
            message.MessageType = Require(NotificationTypes, $"{uri[1]}/{uri[2]}");
        return message;
    }

    /// <returns>0 if there is no such header.</returns>
    internal static int FindBodyLength(string headers) => Find(headers, StsPattern.ReplyLength) is { } length ? Read<int>(length[1]) : 0;

    private void LoadReply(GroupCollection status, IReadOnlyDictionary<long, StsMessageType> requestedQueue)
    {
        statusCode = (StsStatusCode)Read<int>(status[1]);
        statusDescription = status[2].Value;
        // A reply without a transaction id keeps its status but has type None and isn't completed,
        // so the dispatcher removes no request for it.
        if (Find(headers!, StsPattern.ReplyTransactionId) is not { } transaction)
            return;

        // "s:7R" is the final reply to request 7. "s:7r2" is partial reply number 2, and request 7
        // goes on waiting. An "r" without a digit leaves the third group empty, which Read
        // refuses.
        long id = Read<long>(transaction[1]);
        TransactionId = id;
        MessageType = Require(requestedQueue, id);
        isCompleted = transaction[2].Value == StsReplyType.Single;
        if (!isCompleted)
            transactionPhase = Read<int>(transaction[3]);
    }

    /// <summary>Finds the line that starts with the pattern.</summary>
    private static GroupCollection? Find(string headers, string pattern) =>
        Regex.Match(headers, "^" + pattern, RegexOptions.Multiline | RegexOptions.CultureInvariant) is { Success: true } match ? match.Groups : null;

    /// <summary>
    /// The patterns accept any count of digits, so 3000000000 can match where an int is wanted.
    /// TryParse turns that overflow into the FormatException that callers expect from Load.
    /// </summary>
    private static T Read<T>(Group digits) where T : ISpanParsable<T> => T.TryParse(digits.ValueSpan, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw new FormatException($"'{digits.Value}' is no {typeof(T).Name}");

    private static StsMessageType Require<TKey>(IReadOnlyDictionary<TKey, StsMessageType> types, TKey key) =>
        types.TryGetValue(key, out var type) ? type : throw new FormatException($"No message is known as '{key}'");
}
