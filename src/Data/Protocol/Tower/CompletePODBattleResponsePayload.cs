namespace Brask.Client.Service;

public sealed class CompletePODBattleResponsePayload : CompleteBattleResponsePayload
{
    /// <summary>Remaining health by hero id.</summary>
    public List<Dictionary<string, int>> MercHealth { get; set; } = [];
}
