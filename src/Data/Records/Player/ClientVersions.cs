namespace Brask.Client.Model;

/// <summary>The versions of the client that may play.</summary>
public sealed class ClientVersions
{
    public List<string> Ios { get; set; } = [];
    public List<string> Android { get; set; } = [];
}
