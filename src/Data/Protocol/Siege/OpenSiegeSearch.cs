using Brask.Client.Model;

namespace Brask.Client.Service;

/// <summary>A paid search whose opponent has not been attacked yet.</summary>
public sealed class OpenSiegeSearch
{
    public Siege Siege { get; set; } = new();

    /// <summary>The rooms that espionage has revealed.</summary>
    public List<string> Sections { get; set; } = [];

    /// <summary>How many further opponents the player has asked for.</summary>
    public int Rerolls { get; set; }
}
