namespace Engine;

internal sealed class VideoFrame(byte[] pixels)
{
    public byte[] Pixels { get; } = pixels;

    /// <summary>The second in which it is shown first.</summary>
    public float At { get; set; }
}
