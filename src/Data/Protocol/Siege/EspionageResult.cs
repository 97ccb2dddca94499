using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class EspionageResult
{
    public Siege? UpdatedSiege { get; set; }

    /// <summary>All rooms of the opponent's castle that have been revealed so far.</summary>
    public List<string> Sections { get; set; } = [];
}
