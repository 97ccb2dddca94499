/*
 * Pairs a siege battle's id with its payload, null when absent.
 */
namespace Brask.Client.Service;

public sealed class StartSiegeResponse
{
    public string BattleId { get; set; } = "";
    public StartSiegeResponsePayload? Payload { get; set; }
}
