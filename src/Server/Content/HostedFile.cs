using System.Text;

namespace Brask.Server;

/// <param name="Open">Is called for each client who gets the file, so that none of them needs it in memory.</param>
internal sealed record HostedFile(long Length, Func<Stream> Open, string ContentType)
{
    public HostedFile(byte[] bytes, string contentType = "application/octet-stream")
        : this(bytes.Length, () => new MemoryStream(bytes, writable: false), contentType)
    {
    }

    public static HostedFile Json(object? value) => new(Encoding.UTF8.GetBytes(ServerJson.Write(value)), "application/json");
}
