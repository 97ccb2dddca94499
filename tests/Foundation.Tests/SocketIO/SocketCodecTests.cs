using Brask.SocketIO;

namespace Brask.Tests.SocketIO;

public class SocketCodecTests
{
    [Theory]
    [InlineData("2", FrameKind.Ping, "/", null, null, 0)]
    [InlineData("40", FrameKind.Connect, "/", null, null, 0)]
    [InlineData("40/chat,{\"sid\":\"a\"}", FrameKind.Connect, "/chat", null, null, 0)]
    [InlineData("41/chat,", FrameKind.Disconnect, "/chat", null, null, 0)]
    [InlineData("4217[\"/user/heartbeat\",\"{}\"]", FrameKind.Event, "/", 17, "/user/heartbeat", 1)]
    [InlineData("42/chat,[\"chatMessage\",\"2026-01-01T00:00:00.000Z\"]", FrameKind.Event, "/chat", null, "chatMessage", 1)]
    [InlineData("430[null,{\"ts\":1}]", FrameKind.Ack, "/", 0, null, 2)]
    public void A_frame_is_read_and_written_back_unchanged(string text, FrameKind kind, string nameSpace, int? ackId, string? name, int arguments)
    {
        var frame = SocketCodec.Decode(text);

        Assert.Equal((kind, nameSpace, ackId, name, arguments), (frame.Kind, frame.Namespace, frame.AckId, frame.EventName, frame.Arguments.Count));
        Assert.Equal(text, SocketCodec.Encode(frame));
    }

    [Theory]
    [InlineData("")]
    [InlineData("hello")]
    [InlineData("42")]
    [InlineData("42[]")]
    [InlineData("42[7]")]
    [InlineData("421[\"half")]
    [InlineData("42[\"a\"][]")]
    [InlineData("43[null]")]
    [InlineData("4299999999999[\"a\"]")]
    public void Text_that_is_not_a_frame_is_refused(string text) => Assert.Throws<FormatException>(() => SocketCodec.Decode(text));
}
