using Raylib_cs;
using SkiaSharp;

namespace Engine;

/// <summary>An RGBA8 texture with premultiplied alpha, top row first.</summary>
/// <remarks>The pixels are on the GPU if there is a window, and in managed memory otherwise.</remarks>
public class Texture : IDisposable
{
    private static int count;

    private byte[]? pixels;
    private int freed;

    public Texture(int width, int height)
    {
        Width = width;
        Height = height;
        Interlocked.Increment(ref count);
    }

    ~Texture() => Dispose(false);

    /// <summary>The number of live textures, for leak checks.</summary>
    public static int Count => count;

    public int Width { get; }
    public int Height { get; }

    /// <summary>The OpenGL id; 0 before the first upload, and always when headless.</summary>
    internal uint GpuId => Handle.Id;

    private protected GpuHandle Handle { get; set; }

    /// <summary>Reads an SVG, PNG or JPEG at its own size.</summary>
    /// <exception cref="InvalidDataException">The bytes are not a supported image.</exception>
    public static Texture Read(byte[] file, string name = "picture") => FromBitmap(Rasterize(file, name));

    /// <summary>Reads an image from outside the game: only PNG and JPEG, and only up to 4096 pixels a side.</summary>
    /// <exception cref="InvalidDataException">The bytes are not a supported image.</exception>
    public static Texture ReadUntrusted(byte[] file, string name) => Read(UntrustedImage.Check(file, name), name);

    /// <summary>As <see cref="ReadUntrusted"/>, decoding on a worker.</summary>
    public static async Task<Texture> ReadUntrustedAsync(byte[] file, string name) =>
        FromBitmap(await Task.Run(() => Rasterize(UntrustedImage.Check(file, name), name)));

    /// <summary>Replaces all pixels.</summary>
    public void Write(ReadOnlySpan<byte> pixels)
    {
        if (pixels.Length != Width * Height * 4)
            throw new ArgumentException($"{Width}x{Height} pixels take {Width * Height * 4} bytes, not {pixels.Length}");
        if (GameWindow.IsOpen)
            Upload(0, 0, Width, Height, pixels);
        else
            pixels.CopyTo(this.pixels ??= new byte[pixels.Length]);
    }

    /// <summary>A copy of all pixels.</summary>
    public unsafe byte[] ReadPixels()
    {
        var copy = new byte[Width * Height * 4];
        if (GpuId != 0)
        {
            void* read = Rlgl.ReadTexturePixels(GpuId, Width, Height, PixelFormat.UncompressedR8G8B8A8);
            new ReadOnlySpan<byte>(read, copy.Length).CopyTo(copy);
            Raylib.MemFree(read);
        }
        else
        {
            pixels?.CopyTo(copy, 0);
        }
        return copy;
    }

    /// <summary>Encodes the pixels as a PNG.</summary>
    public byte[] ToPng() => Png.Write(ReadPixels(), Width, Height);

    /// <summary>Frees the pixels. Otherwise the finalizer does.</summary>
    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected virtual void Dispose(bool disposing)
    {
        Handle.Release();
        Handle = default;
        pixels = null;
        if (Interlocked.Exchange(ref freed, 1) == 0)
            Interlocked.Decrement(ref count);
    }

    internal unsafe void Upload(int x, int y, int width, int height, ReadOnlySpan<byte> part)
    {
        if (GpuId == 0)
            Create();
        fixed (byte* data = part)
            Rlgl.UpdateTexture(GpuId, x, y, width, height, PixelFormat.UncompressedR8G8B8A8, data);
    }

    private static SKBitmap Rasterize(byte[] file, string name)
    {
        var image = ImageFile.Read(file, name);
        return image.Rasterize(
            new(0, 0, image.Size.X, image.Size.Y), (int)MathF.Ceiling(image.Size.X), (int)MathF.Ceiling(image.Size.Y));
    }

    private static Texture FromBitmap(SKBitmap bitmap)
    {
        using (bitmap)
        {
            var texture = new Texture(bitmap.Width, bitmap.Height);
            texture.Write(bitmap.GetPixelSpan());
            return texture;
        }
    }

    // Allocates uninitialized storage; only uploaded regions may be sampled.
    private protected unsafe void Create()
    {
        Handle = new(GpuResourceKind.Texture, Rlgl.LoadTexture(null, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1));
        Rlgl.TextureParameters(GpuId, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(GpuId, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(GpuId, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(GpuId, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
    }
}
