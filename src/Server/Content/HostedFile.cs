/*
 * Carries the bytes of an answer with their content type; Json writes a value as UTF-8 text.
 */
using System.Text;

namespace Brask.Server;

internal sealed record HostedFile(byte[] Bytes, string ContentType = "application/octet-stream")
{
    public static HostedFile Json(object? value) => new(Encoding.UTF8.GetBytes(ServerJson.Write(value)), "application/json");
}
