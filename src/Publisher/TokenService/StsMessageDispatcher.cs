using System.Collections.Concurrent;
using System.Text;
using System.Text.RegularExpressions;

namespace ZorvSDK.Sts;

/// <summary>Cuts the received bytes into messages. Only the "l:" header says where a message ends, never its text.</summary>
public sealed partial class StsMessageDispatcher
{
    public const int MaxHeaderBytes = 16 * 1024;
    public const int MaxBodyBytes = 16 * 1024 * 1024;
    private const int BlankLineLength = 4;

    // What has arrived and isn't read yet.
    private byte[] savedBuffer = new byte[MaxHeaderBytes];
    private int startIndex;
    private int lastIndex;

    private ReadOnlySpan<byte> Saved => savedBuffer.AsSpan(startIndex..lastIndex);

    [GeneratedRegex($"{StsPattern.RequestUri}|{StsPattern.ReplyUri}")]
    private static partial Regex messageHeaderPattern { get; }

    /// <param name="requestedQueue">The types of the requests that wait for a reply. The last reply removes its request.</param>
    /// <param name="messageQueue">Every message that is complete now.</param>
    /// <exception cref="InvalidDataException">A message is too long. The rest of the stream can't be read.</exception>
    public void ProcessMessage(
        ReadOnlySpan<byte> input, ConcurrentDictionary<long, StsMessageType> requestedQueue, out Queue<IStsMessage> messageQueue)
    {
        messageQueue = [];
        Save(input);
        while (TakeMessage() is var (headers, body))
        {
            try
            {
                var message = StsMessage.Load(headers, body, requestedQueue);
                if (message is { isCompleted: true, TransactionId: { } id })
                    requestedQueue.TryRemove(id, out _);
                messageQueue.Enqueue(message);
            }
            catch (FormatException error)
            {
                // Its end is known, so the messages behind it can still be read.
                Core.Utils.DebugLog($"A message of the token service is skipped: {error.Message}");
            }
        }
    }

    private void Save(ReadOnlySpan<byte> input)
    {
        if (savedBuffer.Length - lastIndex < input.Length)
        {
            // Twice what is needed, so that a long message is copied only a few times on its way in.
            byte[] next = new byte[Math.Max(MaxHeaderBytes, 2 * (Saved.Length + input.Length))];
            Saved.CopyTo(next);
            savedBuffer = next;
            startIndex = 0;
            lastIndex = Saved.Length;
        }
        input.CopyTo(savedBuffer.AsSpan(lastIndex));
        lastIndex += input.Length;
    }

    /// <returns>Null until the whole message has arrived.</returns>
    private (string Headers, string Body)? TakeMessage()
    {
        while (Saved.IndexOf("\r\n\r\n"u8) is >= 0 and var headersLength)
        {
            string headers = Encoding.UTF8.GetString(Saved[..headersLength]);
            int bodyStart = headersLength + BlankLineLength;
            var startLine = messageHeaderPattern.Match(headers);
            headers = headers[startLine.Index..];
            int bodyLength = StsMessage.FindBodyLength(headers);
            if (bodyLength > MaxBodyBytes)
                throw new InvalidDataException($"The token service announces a message of {bodyLength} bytes");
            if (Saved.Length < bodyStart + bodyLength)
                return null;

            string body = Encoding.UTF8.GetString(Saved.Slice(bodyStart, bodyLength));
            startIndex += bodyStart + bodyLength;
            // Without a start line it is no message, but its body is still a body.
            if (startLine.Success)
                return (headers, body);
        }
        return Saved.Length <= MaxHeaderBytes ? null : throw new InvalidDataException("The headers of the token service don't end");
    }
}
