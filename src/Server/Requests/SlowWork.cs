using System.Threading.RateLimiting;

namespace Brask.Server;

/// <summary>Leaves a handler for work that takes long and needs no stored state. Other requests go on meanwhile; then the handler starts anew.</summary>
/// <param name="playerId">Empty for a client who isn't signed in.</param>
/// <param name="lane">How much such work runs at once. What finds no place in its queue is refused.</param>
internal sealed class SlowWork(string playerId, ConcurrencyLimiter lane, Func<object> run) : Exception
{
    public string PlayerId => playerId;
    public ConcurrencyLimiter Lane => lane;

    public object Run() => run();
}
