using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The siege that the player prepares or fights.</summary>
public sealed class SiegeManager
{
    public Siege? Siege { get; set; }
}
