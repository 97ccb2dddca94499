namespace Brask.SocketIO;

public sealed class MessageTooLongException(int maxBytes, string beginning) : IOException($"The socket message is longer than {maxBytes} bytes.")
{
    /// <summary>The first part of the message, for <see cref="SocketCodec.DecodeHead"/>.</summary>
    public string Beginning => beginning;
}
