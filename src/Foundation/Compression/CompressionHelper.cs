using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;
using Newtonsoft.Json;

namespace Brask.Pellam;

/// <summary>Compresses texts, records and files with gzip.</summary>
public static class CompressionHelper
{
    /// <summary>The size limit of a document, compressed or not. It is far above any real one.</summary>
    public const int MaxDocumentBytes = 256 * 1024 * 1024;

    private const int FileChunkSize = 1024 * 1024;

    // The max compression ratio of the format. A larger claimed length means a damaged file and must not be allocated.
    private const long MaxRatio = 1032;

    // References are preserved, so cycles and shared objects survive. The caller names the type, so stored data never
    // decides what is instantiated.
    private static readonly JsonSerializerSettings wholeGraph = new()
    {
        PreserveReferencesHandling = PreserveReferencesHandling.Objects,
        ReferenceLoopHandling = ReferenceLoopHandling.Serialize,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        NullValueHandling = NullValueHandling.Include,
    };

    public static string BytesToString(byte[] bytes) => Encoding.UTF8.GetString(bytes);

    public static byte[] StringToBytes(string text) => Encoding.UTF8.GetBytes(text);

    public static T? DeepCopy<T>(T source) => Read<T>(Write(source));

    public static byte[] CompressObject<T>(T source) => CompressString(Write(source));

    public static T? DecompressObject<T>(byte[] compressed) => Read<T>(DecompressString(compressed));

    public static byte[] CompressString(string text)
    {
        using var output = new MemoryStream();
        using (var compressor = new GZipStream(output, CompressionLevel.Optimal))
            compressor.Write(StringToBytes(text));
        return output.ToArray();
    }

    public static string DecompressString(byte[] compressed) => BytesToString(Decompress(compressed));

    /// <exception cref="InvalidDataException">The bytes are damaged, cut off or unpack to too much.</exception>
    public static byte[] Decompress(byte[] compressed)
    {
        // GZipStream writes nothing for empty input.
        if (compressed.Length == 0)
            return [];

        // The last four bytes hold the uncompressed length, which sizes the array and reveals truncation.
        long length = compressed.Length < 4 ? -1 : BinaryPrimitives.ReadUInt32LittleEndian(compressed.AsSpan(^4..));
        if (length < 0 || length > MaxRatio * compressed.Length)
            throw new InvalidDataException("The compressed text is incomplete");

        if (length > MaxDocumentBytes)
            throw new InvalidDataException($"The compressed text unpacks to {length} bytes, more than {MaxDocumentBytes}");

        byte[] whole = GC.AllocateUninitializedArray<byte>((int)length);
        using var decompressor = new GZipStream(new MemoryStream(compressed), CompressionMode.Decompress);
        if (decompressor.ReadAtLeast(whole, whole.Length, throwOnEndOfStream: false) < whole.Length
            || decompressor.ReadByte() >= 0)
        {
            throw new InvalidDataException("The compressed text is incomplete");
        }

        return whole;
    }

    /// <summary>Replaces a file by its compressed form. The source stays when anything fails.</summary>
    public static bool Compress(string sourcePath, string destinationPath)
    {
        try
        {
            using (var source = File.OpenRead(sourcePath))
            using (var compressor = new GZipStream(File.Create(destinationPath), CompressionLevel.Optimal))
                source.CopyTo(compressor, FileChunkSize);
            File.Delete(sourcePath);
            return true;
        }
        catch (Exception)
        {
            return false;
        }
    }

    private static string Write<T>(T source) => JsonConvert.SerializeObject(source, wholeGraph);

    private static T? Read<T>(string text) => JsonConvert.DeserializeObject<T>(text, wholeGraph);
}
