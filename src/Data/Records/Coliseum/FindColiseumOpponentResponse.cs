/*
 * Answer to an opponent search, with the arena progress that includes the opponents.
 */
namespace Brask.Client.Model;

public sealed class FindColiseumOpponentResponse
{
    public UserColiseumProgress? Coliseum { get; set; }
    public MercStatsDict MercStats { get; set; } = [];
}
