namespace Brask.Client.Service;

/// <summary>Coliseum battles have no support hero.</summary>
public sealed class StartColiseumPayload(List<string> party, string cId, string opponentId) : StartBattlePayload(party, "")
{
    public string CId { get; set; } = cId;
    public string OpponentId { get; set; } = opponentId;
}
