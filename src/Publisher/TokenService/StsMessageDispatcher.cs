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
        while (TakeMessage() is { } text)
        {
            try
            {
                var message = StsMessage.Load(text, requestedQueue);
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
        int length = lastIndex - startIndex;
        if (savedBuffer.Length - lastIndex < input.Length)
        {
            // The size doubles, so that a long message is copied only a few times on its way in.
            byte[] larger = new byte[Math.Max(savedBuffer.Length, 2 * (length + input.Length))];
            Saved.CopyTo(larger);
            (savedBuffer, startIndex, lastIndex) = (larger, 0, length);
        }
        input.CopyTo(savedBuffer.AsSpan(lastIndex));
        lastIndex += input.Length;
    }

    /// <returns>Null until the whole message has arrived.</returns>
    private string? TakeMessage()
    {
        while (Saved.IndexOf("\r\n\r\n"u8) is >= 0 and var headersLength)
        {
            // Latin-1 has one character for each byte.
            string headers = Encoding.Latin1.GetString(Saved[..headersLength]);
            if (messageHeaderPattern.Match(headers) is not { Success: true, Index: var unknownLength })
            {
                startIndex += headersLength + BlankLineLength;
                continue;
            }

            int bodyLength = StsMessage.FindBodyLength(headers[unknownLength..]);
            if (bodyLength > MaxBodyBytes)
                throw new InvalidDataException($"The token service announces a message of {bodyLength} bytes");
            startIndex += unknownLength;
            int messageLength = headersLength - unknownLength + BlankLineLength + bodyLength;
            if (Saved.Length < messageLength)
                return null;

            string text = Encoding.UTF8.GetString(Saved[..messageLength]);
            startIndex += messageLength;
            return text;
        }
        return Saved.Length <= MaxHeaderBytes ? null : throw new InvalidDataException("The headers of the token service don't end");
    }
}
