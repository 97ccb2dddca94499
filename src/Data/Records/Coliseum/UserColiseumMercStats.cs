namespace Brask.Client.Model;

/// <summary>The answer when heroes are refreshed in the arena.</summary>
public sealed class UserColiseumMercStats
{
    public MercStatsDict MercStats { get; set; } = [];
}
