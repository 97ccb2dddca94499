/*
 * Holds a version, hash and URL, each empty until set.
 */
namespace Brask.Client.Model;

public sealed class GameDataVersion
{
    public string Version { get; set; } = "";
    public string Hash { get; set; } = "";
    public string Url { get; set; } = "";
}
