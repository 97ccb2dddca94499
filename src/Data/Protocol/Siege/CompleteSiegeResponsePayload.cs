/*
 * Adds the siege's outcome to the common answer for a completed battle.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class CompleteSiegeResponsePayload : CompleteBattleResponsePayload
{
    /// <summary>
    /// The change alone; Influences already includes it, so don't add the two.
    /// </summary>
    public int DeltaInfluences { get; set; }

    /// <summary>The player's influence after the battle.</summary>
    public int Influences { get; set; }

    public Battle<SiegeBattlePayload> SiegeMatch { get; set; } = new();
}
