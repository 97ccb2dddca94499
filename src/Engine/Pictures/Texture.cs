namespace Engine;

/// <summary>Pixels for drawing. The graphics chip holds them; without a window only the size is real.</summary>
public class Texture
{
    public Texture(int width, int height)
    {
        Width = width;
        Height = height;
    }

    public int Width { get; protected set; }
    public int Height { get; protected set; }

    /// <summary>The driver's number; 0 until it is uploaded, and always when headless.</summary>
    internal uint GpuId { get; set; }
}
