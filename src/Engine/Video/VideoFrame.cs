namespace Engine;

internal sealed class VideoFrame(byte[] pixels)
{
    public byte[] Pixels { get; } = pixels;

    /// <summary>Its presentation time in seconds.</summary>
    public float At { get; set; }
}
