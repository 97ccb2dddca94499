namespace Brask.Client.Model;

/// <summary>The response when heroes are refreshed in the arena.</summary>
public sealed class UserColiseumMercStats
{
    public MercStatsDict MercStats { get; set; } = [];
}
